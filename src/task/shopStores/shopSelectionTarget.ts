/** The features that filter by a shop of their own. */
export const ShopSelectionTarget = {
  问题整改追踪: 'rect',
  消杀模块任务: 'task',
  消杀模块报告: 'report',
  诊断告警: 'alarm',
  周任务: 'weekTask',
} as const;
export type ShopSelectionTarget = (typeof ShopSelectionTarget)[keyof typeof ShopSelectionTarget];
