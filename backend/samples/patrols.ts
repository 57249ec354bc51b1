/** In the task service's words. */
export type PatrolStatus =
  | 'WAITING_CONFIRM_ARRIVE'
  | 'WAITING_START'
  | 'RUNNING'
  | 'AUDITING'
  | 'TRANSFER_AUDIT'
  | 'COMPLETED'
  | 'CANCELED'
  | 'AUDIT_EXPIRED'
  | 'EXPIRED'
  | 'EXPIRED_RUNNING';

export type SignType = 'SYSTEM' | 'SIGN_NEITHER' | 'SIGN_IN' | 'SIGN_IN_OUT';

export interface PatrolSample {
  taskName: string;
  shopId: string;
  /** "NORMAL", "DIAGNOSTIC" and the other sub-types of a patrol. */
  taskSubType?: string;
  taskStatus?: PatrolStatus;
  signType?: SignType;
  alarmLevel?: string;
  diagnosticWeightScore?: number;
  /** Somebody else has carried it out; the inspector reviews it. */
  hasNeedReview?: boolean;
  /** Tasks of a shop that lists show together. */
  group?: string;
  hasTransfer?: boolean;
  supportChooseTransfer?: boolean;
  /** How many of the free worksheets are to be chosen; 0 again once they are. */
  mustCount?: number;
  /** How many of its kind there are. */
  count?: number;
  /** The inspector has signed in; of a submitted report that goes without saying. */
  begun?: boolean;
}

const signTypes: Record<SignType, string> = {
  SYSTEM: '跟随系统',
  SIGN_NEITHER: '免签到',
  SIGN_IN: '需签到',
  SIGN_IN_OUT: '需签到签离',
};

/** The way of signing matters as long as a patrol can be carried out. */
const open = (Object.entries(signTypes) as [SignType, string][]).flatMap(
  ([signType, name], index): PatrolSample[] => [
    { taskName: `到店巡检（${name}）`, shopId: String(1001 + index), signType },
    {
      taskName: `进行中巡检（${name}）`,
      shopId: String(1005 + index),
      signType,
      taskStatus: 'RUNNING',
      begun: signType !== 'SIGN_NEITHER',
    },
  ],
);

const over = (
  [
    ['AUDITING', '已提交'],
    ['COMPLETED', '已完成'],
    ['CANCELED', '已作废'],
    ['EXPIRED', '已逾期'],
    ['EXPIRED_RUNNING', '逾期进行中'],
    ['AUDIT_EXPIRED', '审核逾期'],
    ['TRANSFER_AUDIT', '转办审核中'],
    ['WAITING_CONFIRM_ARRIVE', '待确认到店'],
  ] as const
).map(
  ([taskStatus, name], index): PatrolSample => ({
    taskName: `${name}的巡检`,
    shopId: String(1001 + (index % 8)),
    taskStatus,
  }),
);

const supervisor: PatrolSample[] = [
  ...open,
  { taskName: '选表巡检', shopId: '1002', mustCount: 2 },
  { taskName: '门店点评', shopId: '1003', hasNeedReview: true, taskStatus: 'RUNNING', begun: true },
  {
    taskName: '诊断巡检',
    shopId: '1004',
    taskSubType: 'DIAGNOSTIC',
    alarmLevel: 'ORANGE',
    diagnosticWeightScore: 7.5,
  },
  { taskName: '视频云巡检', shopId: '1005', taskSubType: 'VIDEO', taskStatus: 'AUDITING' },
  { taskName: '食安线下稽核', shopId: '1006', taskSubType: 'FOOD_SAFETY_NORMAL' },
  {
    taskName: '食安稽核到店辅导',
    shopId: '1001',
    taskSubType: 'FOOD_SAFETY_ARRIVE_SHOP',
    taskStatus: 'RUNNING',
    signType: 'SIGN_NEITHER',
  },
  // Three tasks of one shop on one card.
  { taskName: '月度巡检', shopId: '1002', group: 'A', hasTransfer: true },
  {
    taskName: '诊断复查',
    shopId: '1002',
    group: 'A',
    hasTransfer: true,
    supportChooseTransfer: true,
    taskSubType: 'DIAGNOSTIC',
    alarmLevel: 'RED',
  },
  { taskName: '新品检查', shopId: '1002', group: 'A', hasTransfer: true, supportChooseTransfer: true },
  ...over,
];

/** By the account of who carries them out. */
export const patrols: Record<string, PatrolSample[]> = {
  20001: supervisor,
  20011: supervisor,
  30002: [
    { taskName: '二方稽核', shopId: '1001', count: 3, signType: 'SIGN_IN_OUT' },
    { taskName: '二方复查', shopId: '1003', count: 3 },
    { taskName: '月度稽核', shopId: '1004' },
    { taskName: '免签稽核', shopId: '1007', taskStatus: 'RUNNING', signType: 'SIGN_NEITHER', begun: true },
    { taskName: '季度稽核', shopId: '1005', taskStatus: 'AUDITING' },
    { taskName: '年度稽核', shopId: '1008', taskStatus: 'COMPLETED' },
    { taskName: '专项稽核', shopId: '1002', taskStatus: 'EXPIRED' },
    { taskName: '往期稽核', shopId: '1006', count: 9, taskStatus: 'COMPLETED' },
  ],
};
