import { timeText } from '@/task/clock';
import type { OperateAction } from './disinfectionEnums';
import type { DisinfectionProcess, DisinfectionTask } from './types';

/** What an entry of a task's history tells beside its action; which members there are depends on that. */
interface ProcessRemark {
  isOverdue?: boolean;
  reason?: string;
  otherReason?: string;
  remark?: string;
  before?: string;
  after?: string;
}

/** The details of an entry; none when its remark is missing or holds no record. */
export const readRemark = ({ remark }: DisinfectionProcess = {}): ProcessRemark | undefined => {
  try {
    const details: unknown = JSON.parse(remark ?? '');
    return typeof details === 'object' && details && !Array.isArray(details) ? details : undefined;
  } catch {
    return undefined;
  }
};

/** The first entry of an action. */
export const processOf = (action: OperateAction, processes?: DisinfectionProcess[]) =>
  processes?.find(({ operateAction }) => operateAction === action);

/** The photo of a sign-in or sign-out, or the picture of a signature. */
export const processPicture = (process?: DisinfectionProcess) => process?.resourceImages?.[0]?.url;

/** A time of the service as the screens show it; `missing` when there is none. */
export const formatTime = (time?: string, format = 'YYYY-MM-DD HH:mm:ss', missing = '') =>
  timeText(time, format) || missing;

/** When the company's staff came to the shop. */
export const signInTime = ({ disinfectionSignProcess, disinfectionSignProcessList }: DisinfectionTask) =>
  formatTime(
    disinfectionSignProcess?.createTime ?? disinfectionSignProcessList?.[0]?.createTime,
    undefined,
    '-',
  );
