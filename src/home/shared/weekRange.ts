import dayjs from 'dayjs';

/** A diagnosed week, "2024/05/06 - 05/12"; a day that is not known yet is today. */
export const weekRange = (begin: string | undefined, end: string | undefined, separator = ' - ') =>
  dayjs(begin || undefined).format('YYYY/MM/DD') + separator + dayjs(end || undefined).format('MM/DD');
