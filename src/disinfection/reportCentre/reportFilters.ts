import dayjs from 'dayjs';
import { formatDateToUTC } from '@/shell/formatDateToUTC';
import type { ServiceId } from '@/task/types';
import type { DisinfectionType } from '../disinfectionEnums';

export interface ReportFilters {
  days: { start: dayjs.Dayjs; end: dayjs.Dayjs };
  disinfectionType?: DisinfectionType;
  worksheetId?: ServiceId;
  /** "1" for positive reports, "0" for the others. */
  positive?: '1' | '0';
}

/** The last seven days with today. */
export const standardWeek = () => ({
  start: dayjs().subtract(6, 'day').startOf('day'),
  end: dayjs().endOf('day'),
});

/** The days that the calendar gave; a bound that was not chosen is today. */
export const daysUntilNow = (first?: dayjs.ConfigType, last?: dayjs.ConfigType) => {
  const start = dayjs(first ?? undefined);
  const end = dayjs(last ?? undefined);
  return { start, end: end.isBefore(start) ? start : end };
};

/** The filters as the service takes them. */
export const reportQueryOf = (
  { days, disinfectionType, worksheetId, positive }: ReportFilters,
  shopId?: string,
) => ({
  pageSize: 10,
  reportCreateTimeStart: formatDateToUTC(days.start.startOf('day')),
  reportCreateTimeEnd: formatDateToUTC(days.end.endOf('day')),
  disinfectionType,
  shopIds: shopId ? [shopId] : undefined,
  workSheetIds: worksheetId ? [worksheetId] : undefined,
  reportPositive: positive && positive === '1',
});
