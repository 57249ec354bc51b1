/*
 * Holds the queries and changes for a shop's facilities. Lists by category are cached per screen
 * and shop, and details per facility under `facilityDetailKey`, which the change of photos names
 * as the data it affects. The repair form reads its data through `repairInfo`, and the order is
 * sent through `useOrderAdd`.
 */
import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { useChange } from '../http/useChange';
import { useGet, useGetAgain } from '../http/useGet';
import { vortaPaths } from '../http/vortaPaths';
import { useAuth } from '../login/useAuth';
import { useOrderAdd } from '../orders/orderApi';
import { type RepairTarget, repairInfo } from './repairInfo';
import type { FacilityDetail, MaterialCategory, MaterialPic, ShopFacility } from './types';

/** The shop's facilities by category; each screen keeps a list of its own. */
export const useShopFacility = (queryKey: unknown[], params: { shopId?: Id }) =>
  useQuery({
    queryKey,
    queryFn: () => orNull(http.get<MaterialCategory[] | undefined>(vortaPaths.FACILITY_LIST, { params })),
  });

export const useCategoryFacilities = (screenName: 'shop-facility' | 'select-facility') => {
  const shopId = useAuth((state) => state.shopId);
  // The shop is part of the key, so another shop gets an entry of its own and doesn't show the
  // previous shop's list.
  const { data, isLoading, isRefetching, refetch } = useShopFacility([screenName, shopId], { shopId });
  // `isLoading` is true just while there is no data yet. A later reload shows in `isRefetching`,
  // so the list can stay visible meanwhile.
  return { loading: isLoading, onRefresh: refetch, isRefetching, categoryWithFacilityList: data ?? [] };
};

export const useFacilitySearch = (params: { shopId?: Id }) =>
  useGet<ShopFacility[]>('facility_device_all', vortaPaths.FACILITY_SEARCH, params);

const facilityDetailKey = 'facility_detail';

/** Loads a facility anew for each screen that shows it, and again on `refresh` and after a change of its photos. */
export const useFacilityDetail = (params: { id: Id }) => {
  const refresh = useGetAgain<FacilityDetail>(facilityDetailKey, vortaPaths.FACILITY_DETAIL, params);
  // With `gcTime: 0` the entry goes as soon as no screen uses it, so a facility that is opened
  // again starts without old data. A connection that comes back doesn't trigger a reload either.
  const { data, isFetching, isError } = useQuery({
    queryKey: [facilityDetailKey, params],
    queryFn: () => orNull(http.get<FacilityDetail | undefined>(vortaPaths.FACILITY_DETAIL, { params })),
    gcTime: 0,
    refetchOnReconnect: false,
  });
  // `loading` is true during a reload too, unlike in `useCategoryFacilities`, so a screen that
  // must keep its content meanwhile has to see to that itself.
  return { data, loading: isFetching, isError, refresh };
};

export const useFacilityRepairInfo = (target: RepairTarget) =>
  useQuery(repairInfo('repair_facility_detail', 'facilityDetail', vortaPaths.FACILITY_DETAIL, target));

export const useFacilityRepairAdd = () => useOrderAdd<{ facilityId: Id }>(vortaPaths.FACILITY_REPAIR);

export const useFacilityPic = () =>
  useChange<{ facilityMainPic?: MaterialPic; facilityOtherPic?: MaterialPic; facilityId: Id }>(
    vortaPaths.FACILITY_PIC,
    [facilityDetailKey],
  );
