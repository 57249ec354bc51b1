/*
 * Holds the queries and changes for a shop's devices, along with a dictionary query and the change
 * records of devices and facilities. Reads run under a query key, and changes are given the keys
 * of the reads that they affect, which is why those keys are constants. Binding and unbinding also
 * pass a `findMade` function, which looks for the effect of the change in a freshly requested
 * device list.
 */
import { useQuery } from '@tanstack/react-query';
import { orNull } from '@/http/orNull';
import { shopHomeKey } from '../home/homeApi';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { useChange } from '../http/useChange';
import { useGet, useGetAgain } from '../http/useGet';
import { vortaPaths } from '../http/vortaPaths';
import { useAuth } from '../login/useAuth';
import { useOrderAdd } from '../orders/orderApi';
import { type RepairTarget, repairInfo } from './repairInfo';
import type {
  DeviceDetail,
  DictEntry,
  LibraryDevice,
  MaterialCategory,
  MaterialChangeRecord,
  MaterialPic,
  ShopDevice,
  WarrantyCheck,
  WarrantyQueryType,
} from './types';

const deviceListKey = 'device_list';
const deviceSearchKey = 'shop_device_all';
/**
 * Shared by the detail query, its reload and the change of photos; they have to use one key to
 * mean the same cached detail.
 */
const deviceDetailKey = 'device_detail';

/** The shop's devices by category. */
export const useShopDevice = (params: { shopId?: Id }) =>
  useGet<MaterialCategory[]>(deviceListKey, vortaPaths.SHOP_DEVICE, params);

export const useDeviceSearch = (params: { shopId?: Id }) =>
  useGet<ShopDevice[]>(deviceSearchKey, vortaPaths.DEVICE_SEARCH, params);

export const useDeviceDetail = (params: { id: Id }) =>
  useGet<DeviceDetail>(deviceDetailKey, vortaPaths.DEVICE_DETAIL, params);

export const useDeviceDetailAgain = (params: { id: Id }) =>
  useGetAgain<DeviceDetail>(deviceDetailKey, vortaPaths.DEVICE_DETAIL, params);

/** Whether a device or a facility is under warranty, which the service alone decides. */
export const useDeviceWarrantyType = (params: { assetId: Id; type: WarrantyQueryType }) =>
  useGet<WarrantyCheck>('device_warranty_type', vortaPaths.DEVICE_WARRANTY_TYPE, params);

/** The models that a shop can register, by category. */
export const useDeviceLibrary = () =>
  useGet<MaterialCategory<LibraryDevice>[]>('device_library', vortaPaths.DEVICE_LIBRARY);

export const useDeviceLibrarySearch = () =>
  useGet<LibraryDevice[]>('device_library_search', vortaPaths.DEVICE_LIBRARY_SEARCH);

export const useErpDeviceDetail = (params: { fnumber: string }) =>
  useGet<LibraryDevice>('erp_device_detail', vortaPaths.ERP_DEVICE_DETAIL, params);

export const useRepairInfo = (target: RepairTarget) =>
  useQuery(repairInfo('repair_detail', 'deviceDetail', vortaPaths.DEVICE_DETAIL, target));

/**
 * One array for the whole module, so the fallback keeps its identity between renders and doesn't
 * set off effects or memos that depend on it.
 */
const noEntries: (DictEntry & { label: string; value: string })[] = [];

/** The entries of a dictionary, ready for a picker; none while it loads or when it fails. */
export const useQueryDic = (params: { code: string }) => {
  const { data, ...rest } = useQuery({
    queryKey: ['dic_query', params],
    queryFn: async () => {
      const entries = await http.get<DictEntry[] | undefined>(vortaPaths.DICT_QUERY, { params });
      // A query function must not resolve to `undefined`, which TanStack Query takes for a
      // failure, so an answer without a list becomes an empty one.
      if (!Array.isArray(entries)) return noEntries;
      // An entry with `enumCode` 'true' and `enumValue` 'Yes' keeps its fields and gains `value`
      // 'true' and `label` 'Yes'.
      return entries.map((entry) => ({ ...entry, label: entry.enumValue, value: entry.enumCode }));
    },
  });
  // Callers can rely on an array here: `useDeviceSlots` reads `data[0]?.enumCode` without checking
  // `data` first.
  return { ...rest, data: data ?? noEntries };
};

export const useShopMaterialRecord = (filter: { materialId: Id; materialType: 'DEVICE' | 'FACILITY' }) =>
  useQuery({
    queryKey: ['shop_material_record', filter],
    // This POST just reads, so it is a query and not a change. The filter is both key and body,
    // which keeps a device and a facility with the same id apart in the cache.
    queryFn: () =>
      orNull(http.post<MaterialChangeRecord[] | undefined>(vortaPaths.SHOP_MATERIAL_RECORD, filter)),
  });

/**
 * The names equal the slot names in `useDeviceSlots`, so the values of the photo form can be
 * spread straight into a request.
 */
interface DevicePhotos {
  deviceMainPic?: MaterialPic;
  deviceNamePlatePic?: MaterialPic;
  deviceOtherPic?: MaterialPic;
}

interface Binding extends DevicePhotos {
  fnumber: string;
  shopId?: Id;
}

/**
 * Goes to the service and not to the query cache, so a check after a change doesn't see the old
 * list. It is no hook, which lets `findMade` call it outside of rendering.
 */
const loadDevices = async (shopId?: Id) =>
  (await http.get<ShopDevice[] | undefined>(vortaPaths.DEVICE_SEARCH, { params: { shopId } })) ?? [];

/** The device that came of a binding: a shop may have several of a model, but no other has its photos. */
const findBound = async ({ fnumber, shopId, deviceNamePlatePic }: Binding) => {
  // Narrows by model first, because each device that is left costs a detail request; the photos
  // are compared on the details.
  const alike = (await loadDevices(shopId)).filter((device) => device.fnumber === fnumber);
  const details = await Promise.all(
    alike.map(({ id }) => http.get<DeviceDetail | undefined>(vortaPaths.DEVICE_DETAIL, { params: { id } })),
  );
  // Name plate photos are compared by URL. With three devices of one model and plates a, b and c,
  // a binding that sent c finds the third; without a match the result is `undefined`.
  return details.find((device) => device?.deviceNamePlatePic?.url === deviceNamePlatePic?.url);
};

export const useDeviceBind = () =>
  useChange<Binding>(vortaPaths.DEVICE_BIND, [shopHomeKey, deviceListKey], { findMade: findBound });

export const useDeviceUnBind = () =>
  useChange<{ id: Id }>(vortaPaths.DEVICE_UNBIND, [shopHomeKey, deviceListKey, deviceSearchKey], {
    // Yields true once the id is gone from the list, which includes an empty list. Ids are
    // compared as strings, so 12 and '12' are the same. The shop is read with `getState`, as a
    // hook can't be called in here.
    findMade: async ({ id }) =>
      (await loadDevices(useAuth.getState().shopId)).every((device) => String(device.id) !== String(id)),
  });

export const useDevicePic = () =>
  useChange<DevicePhotos & { deviceId: Id }>(vortaPaths.DEVICE_PIC, [deviceDetailKey]);

export const useDeviceRepairAdd = () => useOrderAdd<{ deviceId: Id }>(vortaPaths.DEVICE_REPAIR);
