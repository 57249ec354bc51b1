import dayjs from 'dayjs';
import { formatUtc } from '@/task/formatUtc';
import type { CompanyTaskFilter } from '../disinfectionApi';

export type TaskFilter = Omit<CompanyTaskFilter, 'pageNo' | 'shopIds'>;

/** Whoever is expected from a week ago until in a week. */
export const initialTaskFilter = (): TaskFilter => ({
  hasCount: true,
  pageSize: 10,
  arriveStart: formatUtc(dayjs().subtract(7, 'day').startOf('day')),
  arriveTimeEnd: formatUtc(dayjs().add(7, 'day').endOf('day')),
});
