import dayjs from 'dayjs';
import { formatUtc } from '@/task/formatUtc';
import type { SearchValue } from '@/task/search/Search';
import { CheckWayCNToEnEnum } from '@/task/vocabulary/taskCommonEnums';
import { SelfTaskStatus } from '@/task/vocabulary/taskVocabulary';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import type { FilterTypeOption } from '@/ui/components/dropdown/tagChoice';
import { wholeDays } from '../../daySpan';

/** What the bar above the list holds. */
export interface IssueFilters extends SearchValue {
  time?: DateRange | null;
  groupId?: string;
  shopIds?: string | null;
  custom?: { taskStatus?: string; taskSubType?: string };
}

/** Issues that are copied to the user, or that the user has raised. */
export type IssueFlag = 'onlyLookCopyMe' | 'onlyMeSubmitted';

const group = (title: string, titleKey: string, codes: Record<string, string>): FilterTypeOption => ({
  title,
  titleKey,
  items: [{ label: '全部' }, ...Object.entries(codes).map(([label, value]) => ({ label, value }))],
});

const { 到店巡检, 食安线下稽核, 食安线上稽核, 诊断巡检, 食安稽核到店辅导 } = CheckWayCNToEnEnum;

export const statusGroup = group('整改状态', 'taskStatus', SelfTaskStatus);
export const subTypeGroup = group('整改类型', 'taskSubType', {
  到店巡检,
  食安线下稽核,
  食安线上稽核,
  诊断巡检,
  食安稽核到店辅导,
});

/** The month up to now, which the list covers until a range is picked. */
export const lastMonth = (): [Date, Date] => [dayjs().subtract(1, 'month').toDate(), new Date()];

/** The filters as the service takes them; `span` is null while no range was picked. */
export const toIssueQuery = (
  { groupId, shopIds, custom }: IssueFilters,
  span: DateRange | null | undefined,
  { taskSubType, flag }: { taskSubType?: string; flag?: IssueFlag } = {},
) => {
  const [beginDate, endDate] = span === null ? lastMonth() : wholeDays(span);
  return {
    groupId,
    taskStatus: custom?.taskStatus,
    taskSubType: taskSubType ?? custom?.taskSubType,
    shopIds: shopIds ? [shopIds] : undefined,
    beginDate: formatUtc(beginDate),
    endDate: formatUtc(endDate),
    ...(flag && { [flag]: true }),
  };
};
