import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '@/shell/http/HTTPClient';
import { useShopId } from '@/shell/stores/useShopId';
import type { ParamsOptions, QueryOptions } from '@/task/taskApi/options';
import type { ServiceId } from '@/task/types';
import { homeApiPaths } from './homeApiPaths';

/** One of the newest announcements. */
export interface HomeNotice {
  id: ServiceId;
  title?: string;
  startTime?: string;
  /** False until the user has opened it. */
  read?: boolean;
}

/** The newest announcements to a shop. */
export const useNotice = ({ params, ...options }: ParamsOptions<HomeNotice[], { shopId?: string }>) =>
  useQuery({
    queryKey: ['notices', params],
    queryFn: async () => (await http.get<HomeNotice[]>(homeApiPaths.notice, { params })) ?? [],
    ...options,
  });

/** Begins the key of the count of unread announcements; the shop follows. */
export const unReadNumKey = 'unReadNum';

/** How many announcements to the current shop the user has not read. */
export const useUnReadNum = (options?: QueryOptions<{ unreadTotal?: number } | null>) => {
  const shopId = useShopId();
  return useQuery({
    queryKey: [unReadNumKey, shopId ?? ''],
    queryFn: () => orNull(http.get<{ unreadTotal?: number }>(homeApiPaths.unReadNum, { params: { shopId } })),
    ...options,
  });
};
