import { queryOptions } from '@tanstack/react-query';
import { http } from '../http/HTTPClient';
import type { Id } from '../http/types';
import { vortaPaths } from '../http/vortaPaths';
import type { RepairInfo, RepairShopInfo, RepairTag } from './types';

export interface RepairTarget {
  id: Id;
  fnumber?: string;
  shopId?: Id;
}

/**
 * What a repair form shows of an asset, whose own part has the given name and path. A part that fails has been told of;
 * it stays as it was, empty at first, so that the form opens.
 */
export const repairInfo = (
  key: string,
  detail: 'deviceDetail' | 'facilityDetail',
  detailPath: string,
  target: RepairTarget,
) =>
  queryOptions({
    queryKey: [key, target],
    queryFn: async ({ client, queryKey }): Promise<RepairInfo> => {
      const { id, fnumber, shopId } = target;
      const known = client.getQueryData<RepairInfo>(queryKey);
      let isIncomplete = false;
      const load = <Part>(path: string, params: object, empty: Part, before = empty) =>
        http.get<Part | undefined>(path, { params }).then(
          (part) => part ?? empty,
          () => {
            isIncomplete = true;
            return before;
          },
        );
      const [asset, shopContactInfo, repairTags] = await Promise.all([
        load<RepairInfo[typeof detail]>(detailPath, { id }, {}, known?.[detail]),
        load<RepairShopInfo>(vortaPaths.SHOP_INFO, { shopId }, {}, known?.shopContactInfo),
        load<RepairTag[]>(vortaPaths.DEVICE_REPAIR_TYPE, { fnumber }, [], known?.repairTags),
      ]);
      return { [detail]: asset, shopContactInfo, repairTags, isIncomplete };
    },
  });
