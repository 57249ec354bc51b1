import { http } from '../http/HTTPClient';
import { vortaPaths } from '../http/vortaPaths';
import type { Id } from '../orders/types';
import type { RepairShopInfo, RepairTag } from './types';

export interface RepairTarget {
  id: Id;
  fnumber?: string;
  shopId?: Id;
}

/** Loads what a repair form shows. A part that fails has been told of and stays empty, so that the form opens. */
export const loadRepairInfo = async <Detail extends object>(
  detailPath: string,
  { id, fnumber, shopId }: RepairTarget,
) => {
  let isIncomplete = false;
  const load = <Part>(path: string, params: object, empty: Part) =>
    http.get<Part | undefined>(path, { params }).then(
      (part) => part ?? empty,
      () => {
        isIncomplete = true;
        return empty;
      },
    );
  const [detail, shopContactInfo, repairTags] = await Promise.all([
    load<Partial<Detail>>(detailPath, { id }, {}),
    load<RepairShopInfo>(vortaPaths.SHOP_INFO, { shopId }, {}),
    load<RepairTag[]>(vortaPaths.DEVICE_REPAIR_TYPE, { fnumber }, []),
  ]);
  return { detail, shopContactInfo, repairTags, isIncomplete };
};
