/** The codes of the task service's records, most with the labels that screens show for them. */

type CodesOf<Names extends string> = { readonly [Name in Names]: Name };

/**
 * Makes each name both key and value: `codes('SCORE', 'JUDGE')` gives `{ SCORE: 'SCORE', JUDGE:
 * 'JUDGE' }`. `Object.fromEntries` forgets the literal names, so the cast restores them; without
 * it the types derived by `keyof` below would widen to `string`.
 */
const codes = <Name extends string>(...names: Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as CodesOf<Name>;

/** A code set and its labels, in the order in which screens list them. */
const labelled = <Name extends string>(
  labels: Record<Name, string>,
): [CodesOf<Name>, Readonly<Record<string, string>>] => [codes(...(Object.keys(labels) as Name[])), labels];

export const StrategyTaskType = codes('SELF', 'PATROL', 'VALIDITY');
/**
 * `keyof` yields the union of the codes themselves only because every key equals its value. A set
 * whose keys differ from its codes needs `CodeOf` instead.
 */
export type StrategyTaskType = keyof typeof StrategyTaskType;

/**
 * The first name receives the codes, the second the label object itself:
 * `StrategyTaskStatus.RUNNING` is 'RUNNING' and `StrategyTaskStatusCN.RUNNING` is '进行中'. The order
 * of the entries is what screens list, so moving a line here moves it there.
 */
export const [StrategyTaskStatus, StrategyTaskStatusCN] = labelled({
  WAITING_START: '待开始',
  RUNNING: '进行中',
  AUDITING: '待确认',
  TRANSFER_AUDIT: '任务转办审核中',
  COMPLETED: '已完成',
  CANCELED: '已作废',
  AUDIT_EXPIRED: '审核逾期',
  EXPIRED: '已逾期',
  EXPIRED_RUNNING: '逾期进行中',
});
export type StrategyTaskStatus = keyof typeof StrategyTaskStatus;

export const SelfCheckItemActionType = codes('GAP_FILLING', 'PHOTOGRAPH', 'JUDGE');
export type SelfCheckItemActionType = keyof typeof SelfCheckItemActionType;

export const PatrolCheckItemType = codes('SCORE', 'JUDGE');
export type PatrolCheckItemType = keyof typeof PatrolCheckItemType;

/** After which judgement the follow-up of an item applies. */
export const SelfCheckItemAfterActionMethod = codes('ALL', 'WHEN_NORMAL', 'WHEN_ABNORMAL');
export type SelfCheckItemAfterActionMethod = keyof typeof SelfCheckItemAfterActionMethod;

/**
 * `NO_REVIEWS_NEEDED` is how a review is made; the state of a report that needs none is spelled
 * `NO_NEEDED_REVIEWS` below. The two are different strings and cannot stand for each other.
 */
export const StrategyReviewType = codes('MANUAL_JUDGMENT', 'MANUAL_SCORING', 'NO_REVIEWS_NEEDED');
export type StrategyReviewType = keyof typeof StrategyReviewType;

export const [StrategyTaskReportStatus, StrategyTaskReportStatusCN] = labelled({
  WAITING_SUBMIT: '待提交',
  WAITING_CONFIRM: '待确认',
  CONFIRMED: '已确认',
  CANCELED: '已作废',
});
export type StrategyTaskReportStatus = keyof typeof StrategyTaskReportStatus;

export const [StrategyTaskReportReviewStatus, StrategyTaskReportReviewStatusCN] = labelled({
  REVIEWED: '已点评',
  NOT_REVIEWED: '未点评',
  NO_NEEDED_REVIEWS: '无需点评',
  REVIEWED_EXPIRE: '点评超时',
});
export type StrategyTaskReportReviewStatus = keyof typeof StrategyTaskReportReviewStatus;

/**
 * The same four codes as `ValidityDtoStatus`, here with labels. `UNSOLD` and `STOCKOUT` are also
 * the ids of `radioButtons`, so a change to either code has to be made in all three places.
 */
export const [StrategyValidityStatus, StrategyValidityStatusCN] = labelled({
  NOT_FILLED: '待识别',
  FILLED: '已识别',
  UNSOLD: '未售',
  STOCKOUT: '缺货',
});
export type StrategyValidityStatus = keyof typeof StrategyValidityStatus;

/** What happened to a report. */
export const [StrategyOperationAction, StrategyOperationActionCN] = labelled({
  CREATED: '创建',
  CANCELED: '作废',
  SUBMITTED: '提交',
  REVOCATION: '撤回',
  REVIEWS: '点评',
  REVOCATION_REVIEWS: '撤回点评',
  CONFIRMED: '确认报告',
  REVOCATION_WORKSHEET: '撤回自检检查表',
  FEED_BACK: '提交反馈',
  REJECTED: '驳回',
  AUDITED: '审核通过',
  EXPIRED: '任务超时',
  CONFIRM_EXE_PERIOD: '执行时段确认',
  FOOD_SAFETY_ARRIVE_SHOP_CONFIRM_EXAM_PASS: '确认考试通过',
  FOOD_SAFETY_ARRIVE_SHOP_CANCEL_CONFIRM_EXAM_PASS: '取消确认考试通过',
  CONFIRM_ARRIVE: '确认按时到店',
  TRANSFER_REJECT: '驳回转办',
  TRANSFER_CANCEL: '转办取消',
  TRANSFER_APPROVED: '转办审核通过',
  TRANSFER_OVERDUE: '工单超时流转',
});
/**
 * Contains every code of `OperateAction` and more, so a value of that type fits here but not the
 * other way round.
 */
export type StrategyOperationAction = keyof typeof StrategyOperationAction;

export const [StrategyStudyStatus, StrategyStudyStatusCN] = labelled({
  NO_STUDY: '无需学习',
  WAITING_COMPLETE: '未学习',
  COMPLETED: '已学习',
});
export type StrategyStudyStatus = keyof typeof StrategyStudyStatus;

/** How an unqualified patrol item is put right. */
export const [StrategyRectificationMethod, StrategyRectificationMethodCN] = labelled({
  SHOP_ISSUE: '门店整改',
  AT_ONCE_ISSUE: '当场整改',
  SELECT_ISSUE: '巡检人选择整改方式',
});
export type StrategyRectificationMethod = keyof typeof StrategyRectificationMethod;

/**
 * These codes differ from the `DAILY` and `WEEKLY` of `TaskCycleType`, so the two sets do not
 * compare equal.
 */
export const [StrategyRectificationLoopType, StrategyRectificationLoopTypeCN] = labelled({
  ONCE_OF_DAY: '每日一次',
  ONCE_OF_WEEK: '每周一次',
});
export type StrategyRectificationLoopType = keyof typeof StrategyRectificationLoopType;
