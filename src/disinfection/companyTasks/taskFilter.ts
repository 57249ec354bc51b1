/*
 * Defines what the chips may set and where they start; page number and shops are left out of the
 * filter, because TaskList adds them when it asks.
 */
import dayjs from 'dayjs';
import { formatUtc } from '@/task/formatUtc';
import type { CompanyTaskFilter } from '../disinfectionApi';

export type ArrivalDays = Pick<CompanyTaskFilter, 'arriveStart' | 'arriveTimeEnd'>;

export type TaskFilter = Omit<CompanyTaskFilter, 'pageNo' | 'shopIds'>;

/**
 * Neither status nor type is set, so a tab begins unnarrowed.
 */
export const initialTaskFilter: TaskFilter = { hasCount: true, pageSize: 10 };

/** Whoever is expected from a week ago until in a week. */
export const nearDays = (): ArrivalDays => ({
  arriveStart: formatUtc(dayjs().subtract(7, 'day').startOf('day')),
  arriveTimeEnd: formatUtc(dayjs().add(7, 'day').endOf('day')),
});
