import dayjs from 'dayjs';
import type { DisinfectionType } from '@/disinfection/disinfectionEnums';
import { formatUtc } from '@/task/formatUtc';
import type { ServiceId } from '@/task/types';

/** What narrows a shop's reports; the two days are "YYYY-MM-DD", both included. */
export interface ShopReportFilters {
  reportCreateTimeStart: string;
  reportCreateTimeEnd: string;
  pageSize: number;
  disinfectionType?: DisinfectionType;
  disinfectionCompanyId?: ServiceId;
  workSheetId?: ServiceId;
}

/** The last seven days. */
export const initialFilters = (): ShopReportFilters => ({
  reportCreateTimeStart: dayjs().subtract(6, 'day').format('YYYY-MM-DD'),
  reportCreateTimeEnd: dayjs().format('YYYY-MM-DD'),
  pageSize: 10,
});

/** The filters as the service takes them. */
export const bodyOf = ({ reportCreateTimeStart, reportCreateTimeEnd, ...filters }: ShopReportFilters) => ({
  ...filters,
  reportCreateTimeStart: formatUtc(dayjs(reportCreateTimeStart).startOf('day')),
  reportCreateTimeEnd: formatUtc(dayjs(reportCreateTimeEnd).endOf('day')),
});
