import {
  useCheckCompanyMember,
  useDisinfectionPermission,
  useSecondAuditPermission,
} from '../roles/permissionHooks';

/** What the current role is; a role that is none of these has the look of shop staff. */
export const useRoleChecks = () => ({
  isBrandStaff: useCheckCompanyMember(),
  isDisinfection: useDisinfectionPermission(),
  isAuditor: useSecondAuditPermission(),
});

export type RoleChecks = ReturnType<typeof useRoleChecks>;
