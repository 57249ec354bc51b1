import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { untilFewerThan } from '@/components/listEnds';
import { orNull } from '@/http/orNull';
import { soundNumber } from '@/http/sound';
import { http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import type { Page, ServiceId } from '@/task/types';
import type { KeyedOptions, ParamsOptions, QueryOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

/** A task of the shop as the lists show it: a periodic self-check, or a routine task with `taskFlag` "ROUTINE". */
export interface SelfTaskCenterDetail {
  id?: ServiceId;
  taskFlag?: string;
  taskName?: string;
  /** The state in words. */
  statusDesc?: string;
  deadlinedFlag?: boolean;
  beginTime?: string;
  expiredTime?: string;
  worksheetCount?: number;
  finishWorksheetCount?: number;
  noFinishWorksheetCount?: number;
  workSheetId?: ServiceId;
  taskWorksheetItemDtoList?: {
    id: ServiceId;
    taskId: ServiceId;
    workSheetId: ServiceId;
    name: string;
    isSubmit: boolean;
  }[];
  /** The same in the history, under other names. */
  worksheetList?: { id?: ServiceId; taskId?: ServiceId; worksheetId?: ServiceId; worksheetName?: string }[];

  /** The user's assignment of a routine task. */
  taskUserId?: ServiceId;
  taskTitle?: string;
  taskInfo?: string;
  /** Its category in words. */
  taskType?: string;
  taskStatus?: number;
  taskDeadline?: string;
  taskUpdateTime?: string;
  taskCreatorName?: string;
  /** "FLOW" for a plan of paid traffic. */
  tripartiteTaskType?: string;
  /** 0 to 100. */
  scheduleValue?: number;
  /** `RequiredStatusEnum`: whether a report of progress, or the last one, must carry a file. */
  updateAttachRequired?: number;
  finishAttachRequired?: number;
}

/** Of the shop that the user acts for. */
type ShopQuery = { shopId?: string };

/** They begin the keys of the shop's open tasks and of its task centre. */
export const userTaskListKey = 'queryUserTaskList';
export const dutyTaskListKey = 'queryTaskCenterDutyTaskList';

/** The shop's open self-check and routine tasks. */
export const useQueryTaskList = (
  options?: QueryOptions<{ selfTaskCenterDetailDtoList?: SelfTaskCenterDetail[] } | null>,
) => {
  const shopId = useShopId();
  return useQuery({
    queryKey: [userTaskListKey, shopId],
    queryFn: () => orNull(http.post(taskApiPaths.taskInfoList, { shopId })),
    ...options,
  });
};

/** The shop's tasks by cycle and state. The key names no filters: ask again when they change. */
export const useQueryDutyTaskList = ({
  params: { shopId, status, cyclicalPatterns },
  ...options
}: ParamsOptions<
  SelfTaskCenterDetail[] | null,
  ShopQuery & { status?: string; cyclicalPatterns?: string }
>) =>
  useQuery({
    queryKey: [dutyTaskListKey],
    queryFn: () =>
      orNull(
        http.post<SelfTaskCenterDetail[]>(taskApiPaths.queryDutyTaskList, {
          shopId,
          status,
          cyclicalPatterns,
        }),
      ),
    ...options,
  });

export const getSelfHistoryTaskList = (body: object) =>
  http.post<Page<SelfTaskCenterDetail>>(taskApiPaths.queryHistorySelfTask, body);

const disinfectionPageSize = 5;

export const useQueryDisinfectionInfoList = <Task>(
  queryKey: unknown[],
  filters: object,
  options?: { enabled?: boolean },
) =>
  useInfiniteQuery({
    ...options,
    queryKey,
    queryFn: async ({ pageParam }) => {
      const body = { ...filters, pageNo: pageParam, pageSize: disinfectionPageSize };
      return (await http.post<Page<Task>>(taskApiPaths.queryDisinfectionTaskList, body))?.data ?? [];
    },
    initialPageParam: 1,
    getNextPageParam: untilFewerThan(disinfectionPageSize),
  });

/** Begins the key of the count that stands above the shop's open tasks. */
export const selfTaskCountKey = 'queryTaskList$$SelfTaskCount';

/** How many self-checks the shop still has to do. */
export const useQueryTodaySelfTaskCount = ({
  params,
  queryKey,
  ...options
}: KeyedOptions<number, ShopQuery, unknown>) =>
  useQuery({
    ...options,
    queryKey: [queryKey],
    queryFn: async () => soundNumber(await http.get<number>(taskApiPaths.querySelfTaskTodoCount, { params })),
  });
