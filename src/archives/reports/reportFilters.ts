/*
 * Describes the filters of a report list and builds its request body. Days stay local calendar
 * dates until bodyOf widens them to the first and last moment of the day and formats them with
 * formatUtc.
 */
import dayjs from 'dayjs';
import type { DisinfectionType } from '@/disinfection/disinfectionEnums';
import { formatUtc } from '@/task/formatUtc';
import type { ServiceId } from '@/task/types';

/** "YYYY-MM-DD", both included. */
export interface ReportDays {
  reportCreateTimeStart: string;
  reportCreateTimeEnd: string;
}

/** What narrows a shop's reports beside the days. */
export interface ShopReportFilters {
  disinfectionType?: DisinfectionType;
  disinfectionCompanyId?: ServiceId;
  workSheetId?: ServiceId;
}

/**
 * Six days back plus today make seven: on 10 May this gives 4 to 10 May.
 */
export const lastSevenDays = (): ReportDays => ({
  reportCreateTimeStart: dayjs().subtract(6, 'day').format('YYYY-MM-DD'),
  reportCreateTimeEnd: dayjs().format('YYYY-MM-DD'),
});

/** The filters as the service takes them. */
export const bodyOf = ({
  reportCreateTimeStart,
  reportCreateTimeEnd,
  ...filters
}: ShopReportFilters & ReportDays) => ({
  ...filters,
  pageSize: 10,
  reportCreateTimeStart: formatUtc(dayjs(reportCreateTimeStart).startOf('day')),
  reportCreateTimeEnd: formatUtc(dayjs(reportCreateTimeEnd).endOf('day')),
});
