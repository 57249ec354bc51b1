/*
 * Defines the choices in the filter panels of both report kinds and turns what was chosen into the
 * body of a list request. The same default week serves as the standard span of the search bar and
 * fills in for days missing from a request.
 */
import dayjs from 'dayjs';
import { toDaySpan } from '@/task/daySpan';
import { diagnosisGroup, filterGroup } from '@/task/search/filterGroups';
import type { SearchValue } from '@/task/search/Search';
import { CheckWayCNToEnEnum } from '@/task/vocabulary/taskCommonEnums';
import type { FilterTypeOptions } from '@/ui/components/dropdown/tags/tagChoice';
import type { ReportListQuery } from './reportListApi';
import { ReportStatusEnum, ReviewStatusEnum } from './reportTables';

const reviews = filterGroup('点评状态', 'reviewStatus', ReviewStatusEnum);
/**
 * Takes the unsubmitted state out of the patrol panel; ReportStatusEnum itself still has it.
 */
const { 待提交: _open, ...reportStates } = ReportStatusEnum;
/**
 * These keys double as labels in the panel. The video patrol is labelled differently from its key
 * and is therefore mapped by hand.
 */
const { 到店巡检, 食安线下稽核, 食安线上稽核, 诊断巡检, 食安稽核到店辅导 } = CheckWayCNToEnEnum;

/** What the panel behind "筛选" offers. */
export const filterPanels: Record<'patrol' | 'self', FilterTypeOptions> = {
  patrol: [
    filterGroup('巡检状态', 'reportStatus', reportStates),
    filterGroup('巡检类型', 'taskSubType', {
      到店巡检,
      视频云巡检: CheckWayCNToEnEnum.视频巡检,
      食安线下稽核,
      食安线上稽核,
      诊断巡检,
      食安稽核到店辅导,
    }),
    diagnosisGroup,
    reviews,
  ],
  self: [
    filterGroup('周期频次', 'taskCycleType', {
      日任务: 'DAILY',
      周任务: 'WEEKLY',
      月任务: 'MONTHLY',
      季任务: 'QUARTERLY',
    }),
    reviews,
  ],
};

/** The last seven days with today. */
export const lastWeek = (): [Date, Date] => [
  dayjs().subtract(6, 'day').startOf('day').toDate(),
  dayjs().endOf('day').toDate(),
];

/** The filters as the service takes them. A day that was not chosen stays as it was; whole days count. */
export const toListQuery = (filters: SearchValue): ReportListQuery => {
  const { time, filter, groupId, shopIds } = filters;
  // Anything but an array counts as no choice, which leaves both ends undefined.
  const [start, end] = Array.isArray(time) ? time : [];
  // Worked out on each call, so the default moves along with the current day.
  const [first, last] = lastWeek();
  // The panel's choices are spread first, so the fields below win over equal names. A shop 1001
  // becomes ['1001'], while an empty choice becomes undefined and drops out of the JSON.
  return {
    ...(filter as object | undefined),
    ...toDaySpan([start ?? first, end ?? last]),
    isSubmitTime: true,
    groupId: groupId ? String(groupId) : undefined,
    shopIds: shopIds ? [String(shopIds)] : undefined,
  };
};
