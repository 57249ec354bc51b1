/*
 * Turns the codes of disinfection into labels, colours and lines of text. The names of types and
 * actions come from inverting the enums, so a code added there gets its label here by itself,
 * while the list of statuses is kept by hand. The lists of facts describe cards line by line: each
 * fact brings the function that draws its text from the task, so whoever shows a list need not
 * know the fields behind it.
 */
import { invert } from 'es-toolkit';
import {
  type DisinfectionType,
  DisinfectionTypeEnum,
  type OperateAction,
  OperateActionEnum,
  ShopStatusEnum,
  type TaskStatus,
} from './disinfectionEnums';
import { formatTime, signInTime } from './processes';
import type { DisinfectionTask } from './types';

/** How the screens name and colour the codes of disinfection. */

export const disinfectionStatusList: { label: string; color: string; value: TaskStatus }[] = [
  { label: '待开始', color: '#FF7B29', value: 'WAIT' },
  { label: '中止', color: '#EA0000', value: 'SUSPEND' },
  { label: '待分配', color: '#FF7B29', value: 'NEW' },
  { label: '进行中', color: '#6CCD5F', value: 'RUNNING' },
  { label: '已关闭', color: '#858585', value: 'CLOSE' },
  { label: '已完成', color: '#378BFF', value: 'COMPLETE' },
  { label: '已驳回', color: '#EA0000', value: 'REJECT' },
];

/**
 * ALL is no type that a task can have, so it is taken out before the table is turned round;
 * 'DAILY' then gives '日常消杀'.
 */
const { 全部, ...types } = DisinfectionTypeEnum;
export const disinfectionTypeMap = invert(types) as Record<DisinfectionType, string>;

/**
 * The entry after the spread wins. Without it the arrival change would read 修改任务到店时间, as the enum
 * has it.
 */
export const operateInfoMap = {
  ...invert(OperateActionEnum),
  UPDATE_TASK_ARRIVE_TIME: '修改任务期望到店时间',
} as Record<OperateAction, string>;

/**
 * Indexed by its number, a status gives back its label. The undefined in the type makes readers
 * provide for a number the enum does not have.
 */
export const ShopStatusCN: Record<number, string | undefined> = ShopStatusEnum;

/**
 * A status without an entry gets the fallback colour of dailyDisinfectionInfo.
 */
const shopStatusColors: Record<number, string | undefined> = {
  [ShopStatusEnum.营业中]: '#6CCD5F',
  [ShopStatusEnum.停业中]: '#EA0000',
};

/** The status of a task's shop, with the days of a closure. */
const shopStatusText = ({ shopStatus, shopCloseTimeStart, shopCloseTimeEnd }: DisinfectionTask) => {
  const day = (time: string) => formatTime(time, 'YYYY-MM-DD');
  // Both ends of the closure must be known, and the shop must be closed now; one end alone shows
  // no days.
  const isClosed = shopStatus === ShopStatusEnum.停业中 && shopCloseTimeStart && shopCloseTimeEnd;
  const closure = isClosed ? `${day(shopCloseTimeStart)}~${day(shopCloseTimeEnd)}` : '';
  // Gives for example "停业中 2026-05-01~2026-05-10". A missing status is looked up as 0, and one
  // without a label leaves that part empty.
  return `${ShopStatusCN[shopStatus ?? 0] ?? ''} ${closure}`;
};

/** A line of the facts on a task's card. */
export interface TaskFact {
  label: string;
  /**
   * 'signTime' is no field to be read from the task: signInTime works it out. The value of a line
   * therefore has to come from text, not from the key.
   */
  key: keyof DisinfectionTask | 'signTime';
  text: (task: DisinfectionTask) => string;
  color?: (task: DisinfectionTask) => string;
}

/**
 * Limited to fields that hold text, so that name can return them as they are.
 */
type TextKey = 'createUserName' | 'managerUserName' | 'disinfectionCompanyName';

const name = (label: string, key: TextKey): TaskFact => ({ label, key, text: (task) => task[key] ?? '' });
/**
 * The format is optional: the schedule of a daily task asks for the day alone, the others take the
 * default of formatTime.
 */
const arrival = (label: string, format?: string): TaskFact => ({
  label,
  key: 'arriveTime',
  text: ({ arriveTime }) => formatTime(arriveTime, format),
});
const signIn: TaskFact = { label: '打卡时间', key: 'signTime', text: signInTime };
const company = name('消杀公司', 'disinfectionCompanyName');

/** Of a structural disinfection. */
export const disinfectionInfo: TaskFact[] = [
  name('项目经理', 'managerUserName'),
  company,
  arrival('期望到店时间'),
];

export const dailyDisinfectionInfo: TaskFact[] = [
  {
    label: '门店状态',
    key: 'shopStatus',
    text: shopStatusText,
    // The default of 0 matches the lookup in shopStatusText, so text and colour speak of the same
    // status.
    color: ({ shopStatus = 0 }) => shopStatusColors[shopStatus] ?? '#FF7B29',
  },
  arrival('排班时间', 'YYYY-MM-DD'),
  signIn,
  company,
];

export const exigencyDisinfectionInfo: TaskFact[] = [name('创建人', 'createUserName'), signIn, company];

/** The counts on the card of a completed task; the last one only when there are issues. */
export const checkItemInfoList = [
  { label: '检查项', key: 'reportCheckCount', isBad: false },
  { label: '问题项', key: 'reportIssueCount', isBad: false },
  { label: '未整改问题', key: 'reportNoReformCount', isBad: true },
] as const;
