import { useRoleShops } from '@/shell/login/useRoleShops';
import { Selector } from '@/ui/components/selector/Selector';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { ChoiceRow } from './ChoiceRow';

interface ShopFieldProps {
  value?: string;
  onChange: (shopId: string) => void;
}

/** Chooses one of the shops that brand staff looks after. */
export function ShopField({ value, onChange }: ShopFieldProps) {
  const { data, refetch } = useRoleShops();
  const load = async () =>
    data ??
    (await withLoading('加载中', () => refetch({ throwOnError: true, cancelRefetch: false }))).data ??
    [];
  const choose = async () => {
    const options = (await load()).map(({ shopId, shopName }) => ({
      value: shopId,
      label: `${shopId} ${shopName ?? ''}`,
    }));
    const search = { search: true, placeholder: '请输入门店编号或者名称' };
    // Turning away is no choice, and no failure.
    const chosen = await Selector({ title: '请选择门店', options, value, ...search }).catch(() => null);
    if (chosen) onChange(chosen);
  };
  return (
    <ChoiceRow label="门店" value={data?.find(({ shopId }) => shopId === value)?.shopName} choose={choose} />
  );
}
