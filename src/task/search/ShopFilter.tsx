import { useMemo } from 'react';
import { useRoleShops } from '@/shell/login/useRoleShops';
import { Dropdown } from '@/ui/components/dropdown/Dropdown';
import type { DropdownItemProps } from '@/ui/components/dropdown/DropdownItem';

interface ShopFilterProps
  extends Pick<DropdownItemProps<string>, 'placeholder' | 'search' | 'value' | 'onChange'> {
  /** Stands between a shop's number and its name. */
  separator?: string;
}

/** Narrows a list down to one of the shops of the user's role. */
export function ShopFilter({ separator = ' ', ...title }: ShopFilterProps) {
  const { data, isLoading, isLoadingError, refetch } = useRoleShops();
  const options = useMemo(
    () =>
      data?.map(({ shopId, shopName }) => ({ label: `${shopId}${separator}${shopName}`, value: shopId })) ??
      [],
    [data, separator],
  );
  // A press asks for the shops again, instead of showing none.
  if (isLoadingError) return <Dropdown.Text title={title.placeholder} onPress={() => refetch()} />;
  return <Dropdown.Item {...title} cancellable loading={isLoading} options={options} />;
}
