/*
 * Lets the user pick a shop from a searchable list that is loaded when the row is pressed. One
 * query serves twice: its cached data names the chosen shop in the row, and its loader supplies
 * the options.
 */
import { useRoleShops } from '@/shell/login/useRoleShops';
import { Selector } from '@/ui/components/selector/Selector';
import { useLoadAtPress } from '@/ui/hooks/useLoadAtPress';
import { ChoiceRow } from './ChoiceRow';

interface ShopFieldProps {
  value?: string;
  onChange: (shopId: string) => void;
}

/** Chooses one of the shops that brand staff looks after. */
export function ShopField({ value, onChange }: ShopFieldProps) {
  const query = useRoleShops();
  const load = useLoadAtPress(query);
  const choose = async () => {
    const shops = await load();
    // A missing list ends the press here, while an empty one still opens the selector.
    if (!shops) return;
    // Number and name share a label, as in 1001 南京东路店, because the search asks for either.
    const options = shops.map(({ shopId, shopName }) => ({
      value: shopId,
      label: `${shopId} ${shopName ?? ''}`,
    }));
    const search = { search: true, placeholder: '请输入门店编号或者名称' };
    // Turning away is no choice, and no failure.
    const chosen = await Selector({ title: '请选择门店', options, value, ...search }).catch(() => null);
    if (chosen) onChange(chosen);
  };
  return (
    <ChoiceRow
      label="门店"
      value={query.data?.find(({ shopId }) => shopId === value)?.shopName}
      choose={choose}
    />
  );
}
