/** What the brand has asked every shop's staff, and its own, to do once. */
export interface RoutineSample {
  taskTitle: string;
  taskInfo: string;
  /** Its category in words. */
  taskType?: string;
  status: 'Waiting' | 'InProgress' | 'Rejected' | 'Completed' | 'Terminated';
  /** Until the deadline; less than 0 when it is over. */
  minutesLeft: number;
  /** 0 to 100. */
  progress?: number;
  /** A report of progress, or the last one, must carry a file. */
  needsFile?: boolean;
  needsLastFile?: boolean;
  /** Asks for the shop's budget in a promotion; null when nobody has planned one. */
  promotion?: { estimatedCost: number; actualCost: number; roi: number; accountBalance: number } | null;
}

const hour = 60;
const day = 24 * hour;

export const routineTasks: RoutineSample[] = [
  {
    taskTitle: '更换门头灯箱海报',
    taskInfo: '新海报已随货送到，请在营业前更换并拍照。',
    taskType: '市场活动',
    status: 'Waiting',
    minutesLeft: 30,
  },
  {
    taskTitle: '下月抖音投流计划',
    taskInfo:
      '品牌将为参与的门店统一投放团购广告。请确认本店下月的推广费用，并在截止时间之前保证账户余额充足；不参与的门店请点击拒绝。',
    status: 'Waiting',
    minutesLeft: 5 * day,
    promotion: { estimatedCost: 1200, actualCost: 1000, roi: 3.25, accountBalance: 800 },
  },
  {
    taskTitle: '下月外卖推广计划',
    taskInfo: '推广计划由平台生成后可确认。',
    status: 'Waiting',
    minutesLeft: 10 * day,
    promotion: null,
  },
  {
    taskTitle: '清点夏季工服',
    taskInfo: '按尺码清点并填写附件中的表格。',
    taskType: '物资',
    status: 'InProgress',
    minutesLeft: 3 * day,
    progress: 40,
    needsFile: true,
  },
  {
    taskTitle: '收银系统升级确认',
    taskInfo: '',
    status: 'InProgress',
    minutesLeft: 10 * day,
  },
  {
    taskTitle: '上传消防演练照片',
    taskInfo: '全体当班员工参加，照片需包含集合点。',
    taskType: '安全',
    status: 'InProgress',
    minutesLeft: -3 * hour,
    progress: 60,
    needsLastFile: true,
  },
  {
    taskTitle: '回收旧版菜单',
    taskInfo: '旧版菜单统一装箱，随下次送货带回。',
    status: 'Completed',
    minutesLeft: -day,
    progress: 100,
  },
  {
    taskTitle: '参加新品品鉴会',
    taskInfo: '每店一人。',
    status: 'Rejected',
    minutesLeft: 2 * day,
  },
  {
    taskTitle: '试用自助点餐机',
    taskInfo: '试点已结束。',
    status: 'Terminated',
    minutesLeft: -2 * day,
    progress: 20,
  },
];
