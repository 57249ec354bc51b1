import { useMemo } from 'react';
import { useRoleShops } from '@/shell/login/useRoleShops';
import type { DropdownItemProps } from '@/ui/components/dropdown/options/DropdownItem';
import { LoadedItem } from './LoadedItem';

interface ShopFilterProps
  extends Pick<DropdownItemProps<string>, 'placeholder' | 'search' | 'value' | 'onChange'> {
  /** Stands between a shop's number and its name. */
  separator?: string;
}

/** Narrows a list down to one of the shops of the user's role. */
export function ShopFilter({ separator = ' ', ...title }: ShopFilterProps) {
  const shops = useRoleShops();
  const { data } = shops;
  const options = useMemo(
    () =>
      data?.map(({ shopId, shopName = '' }) => ({
        label: `${shopId}${separator}${shopName}`,
        value: shopId,
      })) ?? [],
    [data, separator],
  );
  return <LoadedItem {...title} query={shops} options={options} />;
}
