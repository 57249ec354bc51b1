import { monthUntilNow } from '@/task/daySpan';
import { formatUtc } from '@/task/formatUtc';
import { filterGroup, patrolKinds } from '@/task/search/filterGroups';
import type { SearchValue } from '@/task/search/Search';
import { SelfTaskStatus } from '@/task/vocabulary/taskVocabulary';
import type { DateRange } from '@/ui/components/datePicker/RangeView';
import { wholeDays } from '../../wholeDays';

/** What the bar above the list holds. */
export interface IssueFilters extends SearchValue {
  groupId?: string;
  shopIds?: string | null;
  custom?: { taskStatus?: string; taskSubType?: string };
}

/** Issues that are copied to the user, or that the user has raised. */
export type IssueFlag = 'onlyLookCopyMe' | 'onlyMeSubmitted';

export const statusGroup = filterGroup('整改状态', 'taskStatus', SelfTaskStatus);
export const subTypeGroup = filterGroup('整改类型', 'taskSubType', patrolKinds);

/** The filters as the service takes them; `span` is null while no range was picked. */
export const toIssueQuery = (
  { groupId, shopIds, custom }: IssueFilters,
  span: DateRange | null | undefined,
  { taskSubType, flag }: { taskSubType?: string; flag?: IssueFlag } = {},
) => {
  const [beginDate, endDate] = span === null ? monthUntilNow() : wholeDays(span);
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
