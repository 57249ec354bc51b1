import dayjs from 'dayjs';
import { NormalTaskStatusEnum } from '@/task/vocabulary/taskCenterEnums';

type Time = string | undefined;

/** From the deadline to now, or to when the task was completed, in the unit that says it best. */
const measure = (deadline: Time, end?: Time | null) => {
  const reference = dayjs(end);
  // An absent deadline gives no number, which is neither late nor near.
  const by = (unit: 'minute' | 'hour' | 'day') => reference.diff(deadline ?? null, unit);
  if (Math.abs(by('minute')) < 60) return { time: by('minute'), unit: '分钟', shortUnit: '分钟' };
  if (Math.abs(by('hour')) < 24) return { time: by('hour'), unit: '小时', shortUnit: '小时' };
  return { time: by('day'), unit: '天数', shortUnit: '天' };
};

const judge = (status: number | undefined, deadline: Time, updateTime: Time) => {
  const isCompleted = status === NormalTaskStatusEnum.Completed;
  const { time, ...units } = measure(deadline, isCompleted ? (updateTime ?? null) : undefined);
  const amount = { time: Math.abs(time), ...units };
  if (time > 0) return { state: 'late', ...amount } as const;
  if (isCompleted) return { state: 'done', ...amount } as const;
  if (units.unit === '天数' && !(amount.time <= 7)) return { state: 'far', ...amount } as const;
  return { state: status === NormalTaskStatusEnum.Terminated ? 'ended' : 'left', ...amount } as const;
};

/** How a routine task stands to its deadline: a word, a unit and a number. */
export const getDateStatusNode = (status: number | undefined, deadline: Time, updateTime?: Time) => {
  const { state, unit, time } = judge(status, deadline, updateTime);
  if (state === 'done') return { label: '如期完成' };
  if (state === 'far') return { label: '', unit: '', time: 0 };
  return { label: { late: '延期', left: '剩余', ended: '' }[state], unit, time };
};

/** The same as one coloured text. */
export const getDateOldStatusNode = (status: number | undefined, deadline: Time, updateTime?: Time) => {
  const { state, shortUnit, time } = judge(status, deadline, updateTime);
  const label = {
    late: `(延期${time}${shortUnit})`,
    done: '(如期完成)',
    left: `(剩余${time}${shortUnit})`,
    far: '',
    ended: '',
  }[state];
  const color = { late: '#FF7B29', done: '#CCCCCC', left: '#378BFF', far: '#CCCCCC', ended: '#378BFF' }[
    state
  ];
  return { color, label };
};
