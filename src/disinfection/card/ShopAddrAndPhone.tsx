import { dial } from '@/components/dial';
import { RenderInfo, useLinkColor } from './RenderInfo';

interface ShopAddrAndPhoneProps {
  shopInfo: { shopAddress?: string; shopPhone?: string };
  /** Leaves out the line with the telephone. */
  noPhone?: boolean;
}

/** Where a shop is, and a link that calls it. */
export function ShopAddrAndPhone({
  shopInfo: { shopAddress, shopPhone },
  noPhone = false,
}: ShopAddrAndPhoneProps) {
  const linkColor = useLinkColor();
  return (
    <RenderInfo
      options={[
        { label: '门店地址：', value: shopAddress || '-' },
        !noPhone && {
          label: '门店电话：',
          value: shopPhone ? '电话联系' : '-',
          valueColor: shopPhone ? linkColor : undefined,
          onPress: shopPhone ? () => dial(shopPhone) : undefined,
        },
      ]}
    />
  );
}
