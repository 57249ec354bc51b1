import type { SelfTaskDetail } from '@/task/types';
import { isAhead, isPast } from '../clock';
import { type Tag, TaskStatus } from './taskConfigEnums';

/** What the self-check and expiry screens show for the service's codes. */

type TaskPeriod = Partial<Pick<SelfTaskDetail, 'taskStatus' | 'end' | 'end2'>>;

/** The state of a self-check task in words; empty while the task has not begun. */
export const taskStatusText = ({ taskStatus, end, end2 }: TaskPeriod) => {
  if (taskStatus === TaskStatus.Overdue) return '已关闭';
  if (taskStatus === TaskStatus.Expired) return '逾期进行中';
  if (taskStatus === TaskStatus.Completed) return '已提交';
  if (taskStatus !== TaskStatus.InProgress) return '';
  if (isAhead(end)) return '进行中';
  if (isAhead(end2)) return '逾期进行中';
  return isPast(end2) ? '已关闭' : '';
};

/** Leads from the status of a recorded expiry time to the code of the tables below. */
export const statusMap: Record<string, string> = {
  VALID: 'NORMAL',
  PAST_DUE: 'OUTDATED',
  TODAY_PAST_DUE: 'TODAYOUTDATE',
};

export const detailLabelText: Record<string, string> = {
  NORMAL: '效期正常',
  OUTDATED: '已过期',
  TODAYOUTDATE: '今日过期',
};

export const detailLabelColor: Record<string, string> = {
  NORMAL: '#3DB86D',
  OUTDATED: '#EA0000',
  TODAYOUTDATE: '#FBA238',
};

export const detailBackColor: Record<string, string> = {
  NORMAL: '#F5F5F5',
  OUTDATED: '#fef2f2',
  TODAYOUTDATE: '#fff8ef',
};

interface TagChip {
  value: Tag;
  label: string;
  bg: string;
  color: string;
  border: string;
}

const grey = { bg: '#F6F6F7', color: '#4E5969', border: '#C9CDD4' };

/** The chips of a check item's tags; a tag that is not listed has none. */
export const taskTagList: TagChip[] = [
  { value: 'RED_LINE', label: 'S项', bg: '#FEF5F5', color: '#F53F3F', border: '#FCC4BE' },
  { value: 'NECESSARY', label: '必检项', ...grey },
  { value: 'YELLOW', label: 'M项', ...grey },
  { value: 'KEY', label: '关键项', ...grey },
  { value: 'PENALTY', label: '罚款项', ...grey },
  { value: 'POSITIVE', label: '阳性指标项', ...grey },
];

/** Where a photo may come from, as rows of the bottom menu. */
export const takePhotoEnum = [
  { value: 'CAMERA', name: '拍照' },
  { value: 'PHOTO', name: '任务相册' },
];

/** Why a product has no expiry date; the `id` is sent. */
export const radioButtons = [
  { id: 'STOCKOUT', label: '缺货', value: '1' },
  { id: 'UNSOLD', label: '未售', value: '2' },
];
