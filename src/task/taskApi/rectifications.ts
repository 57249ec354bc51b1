import { useQuery } from '@tanstack/react-query';
import type { AxiosResponse } from 'axios';
import type { Envelope } from '@/http/envelope';
import { soundNumber } from '@/http/sound';
import { formatDateToUTC } from '@/shell/formatDateToUTC';
import { http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import { monthUntilNow } from '../daySpan';
import type { KeyedOptions, QueryOptions } from './options';
import { taskApiPaths } from './taskApiPaths';

/** The whole reply; its `data` counts the open rectifications by kind. */
type KindCounts = AxiosResponse<Envelope<Record<string, number>>>;

const raw = { rawRes: true } as const;

/** Begins the key of what the shop has to put right. */
export const rectTodayListKey = 'rectTodayList';

/** What the shop has to put right. */
export const useQueryTodayRectList = <Issue>(options?: QueryOptions<Issue[]>) => {
  const shopId = useShopId();
  return useQuery({
    queryKey: [rectTodayListKey, shopId],
    queryFn: async () => (await http.post<Issue[]>(taskApiPaths.rectificationTodayList, { shopId })) ?? [],
    ...options,
  });
};

/** Begins the key of the count that stands above the shop's open rectifications; the shop follows. */
export const rectTaskCountKey = 'queryTaskList$$RectTaskCount';

/** Of the count in the task centre, which takes in all shops of the user. */
export const rectTabCountKey = 'queryTaskCenter$$RectCount';

/** Of the task service's counts by kind. */
export const strategyRectificationCountsKey = 'newTaskRectification';

export const useQueryTodayRectTaskCount = ({
  params: { shopId },
  ...options
}: KeyedOptions<number, { shopId?: string }>) =>
  useQuery({
    queryFn: async () =>
      soundNumber(await http.post<number>(taskApiPaths.queryRectTaskTodoCount, { shopId })),
    ...options,
  });

/** Of the shop for shop roles ("SHOP"), else of all that the user is responsible for. */
export const useQueryReactTaskCount = ({
  params: { shopId, roleCategory },
  ...options
}: KeyedOptions<KindCounts, { shopId?: string; roleCategory?: string }>) =>
  useQuery({
    queryFn: () =>
      roleCategory === 'SHOP'
        ? http.post<Record<string, number>>(taskApiPaths.queryReactTotalCount, { shopId }, raw)
        : http.post<Record<string, number>>(taskApiPaths.queryReactCompanyTotalCount, {}, raw),
    ...options,
  });

type TimeSpan = { beginDate: string; endDate: string };

/** The time whose issues are counted. */
export const countedTime = (): TimeSpan => {
  const [first, last] = monthUntilNow();
  return { beginDate: formatDateToUTC(first), endDate: formatDateToUTC(last) };
};

/** The same at the task service, in a span of time; one that ends now is measured anew for each request. */
export const useNewQueryReactTaskCount = ({
  params,
  ...options
}: KeyedOptions<KindCounts, TimeSpan | (() => TimeSpan)>) =>
  useQuery({
    queryFn: () => {
      const span = typeof params === 'function' ? params() : params;
      return http.post<Record<string, number>>('/jx-api/corp/app/rectification/task', span, raw);
    },
    ...options,
  });
