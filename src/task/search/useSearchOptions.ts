import { useMemo, useState } from 'react';
import { useShopTreeStore } from '@/shell/stores/useShopTreeStore';
import { useGroupShop } from '../taskApi/taskCenterApi';
import type { SearchOption, SearchValue } from './Search';

interface Settings<Params> {
  defaultParams?: Params;
  /** Stand before the common controls. Give the same list while nothing in it changes. */
  customOptions?: readonly SearchOption[];
  includeGroup?: boolean;
  includeShop?: boolean;
  includeRangeTime?: boolean;
  includeSingleTime?: boolean;
  /** Stands between a shop's number and its name. */
  shopLabelSeparator?: string;
}

const noOptions: readonly SearchOption[] = [];

/**
 * Holds the filters of a list, and gives the controls that most of its kind share. Of the filters it knows
 * `groupId`, the organisation whose shops are offered, and `shopIds`, the chosen shop.
 */
export function useSearchOptions<Params extends SearchValue>({
  defaultParams,
  customOptions = noOptions,
  includeGroup = true,
  includeShop = true,
  includeRangeTime = true,
  includeSingleTime = false,
  shopLabelSeparator = ' ',
}: Settings<Params> = {}) {
  const [params, onChange] = useState(() => ({ ...defaultParams }) as Params);
  const shopTree = useShopTreeStore((state) => state.shopTree);
  const {
    data: shops,
    isFetching,
    isError,
    refetch,
  } = useGroupShop({
    params: { fightGroupId: Number(params.groupId) || null },
    enabled: includeShop,
  });

  const isLoading = isFetching && !shops;
  const isMissing = isError && !shops && !isFetching;

  const shopEntries = useMemo(
    () =>
      shops?.map(({ shopId, shopName = '' }) => ({
        label: `${shopId}${shopLabelSeparator}${shopName}`,
        value: String(shopId),
      })),
    [shops, shopLabelSeparator],
  );
  const listed = shopEntries?.find(({ value }) => value === params.shopIds);
  const [chosen, setChosen] = useState(listed);
  if (listed && listed !== chosen) setChosen(listed);
  // It goes on to narrow the list when the shops of another organisation lack it: the user has to see and clear it.
  const unlisted = !listed && chosen?.value === params.shopIds ? chosen : undefined;
  const options = useMemo(() => {
    const all: SearchOption[] = [...customOptions];
    if (includeGroup) {
      const itemOptions = [{ label: '全部组织' }, ...shopTree];
      all.push({ dataIndex: 'groupId', placeholder: '全部组织', search: true, itemOptions });
    }
    if (includeShop) {
      const placeholder = unlisted?.label ?? '门店';
      const shop = { dataIndex: 'shopIds', placeholder, search: true, cancellable: true };
      const state = { loading: isLoading, reload: isMissing ? () => refetch() : undefined };
      const itemOptions = unlisted ? [unlisted, ...(shopEntries ?? [])] : shopEntries;
      all.push({ ...shop, ...state, itemOptions });
    }
    const time = { dataIndex: 'time', placeholder: '时间' };
    if (includeRangeTime) all.push({ type: 'Time', ...time, method: 'Range' });
    if (includeSingleTime) all.push({ type: 'Time', ...time, method: 'Single', mode: 'M-D' });
    return all;
  }, [
    customOptions,
    includeGroup,
    includeShop,
    includeRangeTime,
    includeSingleTime,
    shopTree,
    shopEntries,
    unlisted,
    isLoading,
    isMissing,
    refetch,
  ]);

  return { options, params, onChange };
}
