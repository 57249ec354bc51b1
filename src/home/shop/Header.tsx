/*
 * Draws the top bar of the shop's home, with the current shop on the left and the bell on the
 * right. The shop comes from the auth store; the gray flag decides what counts as unread and goes
 * along to the notice screen. Both buttons report their tap to the usage log and navigate.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { stepError } from '@/http/stepError';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { useAbilityReport } from '@/shell/useAbilityReport';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useUnreadCount } from '../shared/useUnreadCount';

/** The shop for which the user acts, and the way to the messages. */
export function Header() {
  const navigation = useNavigation();
  const reportAbility = useAbilityReport();
  const shop = useAuth((state) => state.currentShopInfo);
  const isGrayShop = useGray((state) => state.isGrayShop);
  // For a gray shop the messages are added to the announcements: 2 announcements and 3 messages
  // give 5, for other shops 2. Counts that have not arrived yet are taken as 0, so the dot stays
  // away until something unread is known.
  const unread = useUnreadCount(isGrayShop);

  const switchShop = () => {
    reportAbility('切换门店');
    // Catches what navigate throws at once and throws it again with the name of the step, so the
    // failure still leaves the press handler. The tap has been reported by then.
    try {
      navigation.navigate('ShopSelection');
    } catch (error) {
      throw stepError('切换店铺失败: ', error);
    }
  };

  return (
    <View className="h-13 flex-row items-center gap-3 px-3">
      <Pressable
        role="button"
        accessibilityHint="切换门店"
        className="min-h-11 flex-1 flex-row items-center gap-2 active:opacity-60"
        onPress={switchShop}
      >
        <Icon name="shop" className="size-5 fill-white" />
        {shop && (
          <View className="rounded bg-white/20 px-1.5 py-0.5">
            <Text className="text-xs text-white">{shop.shopId}</Text>
          </View>
        )}
        <Text className="shrink font-medium text-white" numberOfLines={1}>
          {shop?.shopName}
        </Text>
        <Icon name="arrowDown" className="size-3 fill-white" />
      </Pressable>
      <Pressable
        role="button"
        aria-label={unread ? '通知，有未读消息' : '通知'}
        className="size-9 items-center justify-center rounded-full bg-white/20 active:opacity-60"
        hitSlop={4}
        onPress={() => {
          // The notice screen gets the same flag with which the unread count was made.
          navigation.navigate('Notice', { isGrayUser: isGrayShop });
          reportAbility('消息中心');
        }}
      >
        <Icon name="remind" className="size-5 fill-white" />
        {unread > 0 && <View className="absolute top-1.5 right-2 size-1 rounded-full bg-rust" />}
      </Pressable>
    </View>
  );
}
