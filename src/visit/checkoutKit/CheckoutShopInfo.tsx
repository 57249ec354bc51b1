/*
 * Shows who is being visited and where, and offers a phone call to the shop.
 */
import { Pressable, View } from 'react-native';
import { dial } from '@/components/dial';
import { shopTypeNames } from '@/task/vocabulary/shopTypeNames';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import type { SignShopInfo } from './checkoutState';

/**
 * The default covers a shop that is not known: the address then shows as "-", no type badge
 * appears, and the call button stays, handing `dial` undefined.
 */
export function CheckoutShopInfo({ shopInfo = {} }: { shopInfo?: SignShopInfo }) {
  // `headMobile` is dialled before `shopPhone`; an empty text counts as missing there, since `||`
  // passes over it.
  const { shopId, shopName, shopType, shopAddress, headMobile, shopPhone } = shopInfo;
  // A type without an entry in the table gives undefined, which leaves out the badge, not the
  // card.
  const typeName = shopTypeNames[shopType ?? ''];

  return (
    <View className="m-3 gap-2 rounded-xl bg-white p-4">
      <View className="flex-row items-start gap-2">
        <Text className="shrink font-semibold">
          {shopId} {shopName}
        </Text>
        {typeName && (
          <View className="mt-0.5 rounded bg-azure-wash px-1.5 py-0.5">
            <Text className="text-xs text-azure">{typeName}</Text>
          </View>
        )}
      </View>
      <View className="flex-row items-center gap-3">
        <Text className="flex-1 text-sm text-muted-foreground">{shopAddress || '-'}</Text>
        <Pressable
          role="button"
          hitSlop={8}
          className="h-9 flex-row items-center gap-1 rounded-full border border-primary px-3 active:opacity-60"
          onPress={() => dial(headMobile || shopPhone)}
        >
          <Icon name="telephone" className="size-4 fill-primary" />
          <Text className="text-sm text-primary">电话联系</Text>
        </Pressable>
      </View>
    </View>
  );
}
