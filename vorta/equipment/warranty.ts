import dayjs from 'dayjs';

const dateText = (date: dayjs.Dayjs) => date.format('YYYY-MM-DD');

/** How long a warranty lasts, as the detail screens say it. */
export const warrantyTexts = (start?: string, days?: number) => ({
  start: start ? dateText(dayjs(start)) : '-',
  period: typeof days === 'number' ? `${days}天` : '-',
  end: start ? dateText(dayjs(start).add(days ?? 0, 'day')) : '-',
});
