import dayjs from 'dayjs';
import { isAhead } from '@/task/clock';
import type { ServiceId } from '@/task/types';

/** A shop's self-check as the task service lists it; anything but the id may be missing. */
export interface SelfCheckTask {
  id: ServiceId;
  status?: string;
  taskCycleType?: string;
  taskName?: string;
  beginTime?: string;
  expiredTime?: string;
  submitTime?: string;
  /** How many worksheets the shop has to choose before it begins. */
  mustCount?: number;
  noFinishWorksheetCount?: number;
  worksheetList?: { worksheetId: ServiceId; worksheetName?: string }[];
}

export const selfCheckStates: Record<string, { text: string; className: string }> = {
  WAITING_START: { text: '待开始', className: 'text-primary' },
  RUNNING: { text: '进行中', className: 'text-grass' },
  AUDITING: { text: '审核中', className: 'text-primary' },
  TRANSFER_AUDIT: { text: '任务转办审核中', className: 'text-primary' },
  COMPLETED: { text: '已完成', className: 'text-primary' },
  CANCELED: { text: '已作废', className: 'text-placeholder' },
  AUDIT_EXPIRED: { text: '审核逾期', className: 'text-primary' },
  EXPIRED: { text: '已逾期', className: 'text-primary' },
  EXPIRED_RUNNING: { text: '逾期进行中', className: 'text-brick' },
};

export const isRunning = ({ status }: SelfCheckTask) => status === 'RUNNING' || status === 'EXPIRED_RUNNING';

/** In whole hours. */
const longestWait = 24;

/** A submitted self-check can be taken back until its time is over. */
export const canWithdraw = ({ status, submitTime, expiredTime }: SelfCheckTask) =>
  status === 'COMPLETED' &&
  !!submitTime &&
  dayjs(submitTime).add(longestWait, 'hour').diff(expiredTime, 'hour') <= longestWait &&
  isAhead(expiredTime);
