/** The privilege codes of disinfection companies, by the name of what they open. The service sends exactly these texts. */

export const TaskPermissionEnum = {
  分配: '$app$disinfectionAllotFirm',
  驳回: '$app$disinfection$reject',
} as const;
