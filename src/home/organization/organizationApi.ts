/*
 * Fetches the managers of a shop and the people of a department as queries. The caller gives the
 * key and the options, while the request itself is fixed here. An absent answer becomes an empty
 * list or object, because a query must not resolve to undefined.
 */
import { type QueryKey, type UseQueryOptions, useQuery } from '@tanstack/react-query';
import { http } from '@/shell/http/HTTPClient';
import type { ServiceId } from '@/task/types';

export interface ShopManager {
  userId: ServiceId;
  nickName?: string;
  phone?: string;
  postName?: string;
}

/** A member of the user's department. */
export interface OrganizationMember {
  name?: string;
  mobile?: string;
  postName?: string;
  isHead?: boolean;
  /** Set on some member, it asks for the heads to stand first. */
  isUserType?: boolean;
  deptId?: ServiceId;
}

/**
 * `params` are sent but not added to the key, so the caller has to put into `queryKey` whatever
 * changes the answer.
 */
type Options<Data, Params> = Omit<UseQueryOptions<Data>, 'queryFn'> & { queryKey: QueryKey; params: Params };

export const useManagerList = ({ params, ...options }: Options<ShopManager[], { shopId?: string }>) =>
  useQuery({
    ...options,
    queryFn: async () => (await http.post<ShopManager[]>('/qv-api/shop/getManagerList', params)) ?? [],
  });

export const useQueryOrganization = ({
  params,
  ...options
}: Options<{ userInfos?: OrganizationMember[] }, { userId: number }>) =>
  useQuery({
    ...options,
    // The people stand under `result`, so the raw response is asked for and unpacked here.
    queryFn: async () => {
      const path = '/zk-api/pvx/user/dept/getDeptUserTree';
      const { data } = await http.post<{ userInfos?: OrganizationMember[] }>(path, params, {
        rawRes: true,
      });
      return data.result ?? {};
    },
  });
