import type { CodeOf } from '@/task/vocabulary/taskConfigEnums';

/** The codes of the weekly diagnosis. */

/** From the lowest tier to the highest. */
export const AlarmLevelEnum = {
  橙色告警: 'ORANGE',
  红色告警: 'RED',
  黄色告警: 'YELLOW',
  绿色告警: 'GREEN',
  白色告警: 'WHITE',
} as const;
export type AlarmLevel = CodeOf<typeof AlarmLevelEnum>;

export const CategoryEnum = {
  客户满意度: 'CUSTOMER_SATISFACTION',
  人事管理: 'PERSONNEL_MANAGEMENT',
  战略落地: 'STRATEGY_WORKS',
  /** For reference: it doesn't count in a shop's score. */
  成本: 'COST',
} as const;
export type Category = CodeOf<typeof CategoryEnum>;

export const DiagnosticTypeEnum = {
  食安稽核: 'FOOD_SAFETY',
  自检执行率: 'SELF_CHECK_RATE',
  报告合格率: 'REPORT_QUALIFIED_RATE',
  整改完成率: 'ISSUE_COMPLETE_RATE',
  整改通过率: 'ISSUE_PASS_RATE',
  星级评分: 'STAR_SCORE',
  店长合格分: 'SHOP_LEADER_QUALIFIED_SCORE',
  人员管理: 'PERSONNEL_MANAGEMENT_SCORE',
  人员梯队: 'PERSONNEL_TRAINING_SCORE',
  以考代学: 'EXAM_INSTEAD_OF_STUDY',
  礼品卡: 'T_GIFT_CARD',
  千次: 'THOUSAND_TIMES',
  材料成本: 'MATERIAL_COST',
  人员效率: 'STAFF_EFFICIENCY',
  千元用电: 'ELECTRICITY',
} as const;
export type DiagnosticType = CodeOf<typeof DiagnosticTypeEnum>;
