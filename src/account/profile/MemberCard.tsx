import { Image, Pressable, View } from 'react-native';
import brandCard from '@/assets/images/member-card-brand.png';
import shopCard from '@/assets/images/member-card-shop.png';
import { LevelTag, newLevelList } from '@/diagnosis/LevelTag';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useAuth } from '@/shell/stores/useAuth';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { useQueryLevelInfo } from '../profileApi';
import { roleSides } from './roleSides';

const levels = [
  '从顾客满意、人员管理、战略落地、成本等指标维度，综合评估出门店的当月得分从而定义门店等级：',
  '传奇王者门店:当月等级分≥95分;',
  '至尊星耀门店:88分≤当月等级分<95分;',
  '尊贵铂金门店:80分≤当月等级分<88分;',
  '秩序白银门店:35分≤当月等级分<80分;',
  '倔强青铜门店:当月等级分<35分',
];

const explainLevels = () =>
  showModal({
    title: '等级说明',
    content: levels,
    bodyTextClassName: 'text-left text-sm font-normal text-body',
    showCancel: false,
    confirmText: '我知道了',
  });

/** The service names a tier by its metal or rank among other words. */
const tierOf = (shopLevel?: string) => newLevelList.find(({ label }) => shopLevel?.includes(label.slice(-2)));

/** In which role the user acts, and for shop staff how their shop does. */
export function MemberCard({ onSwitchRole }: { onSwitchRole: () => void }) {
  const { isShopStaff } = useRoleKinds();
  const role = useAuth(({ currentRole }) => currentRole);
  const roles = useAuth(({ currentRoleList }) => currentRoleList);
  const shop = useAuth(({ currentShopInfo }) => currentShopInfo);
  const { data: level } = useQueryLevelInfo({
    queryKey: ['level-info', shop?.shopId],
    params: { shopId: shop?.shopId ?? '' },
    enabled: isShopStaff && !!shop?.shopId,
  });
  const isSwitchable = new Set(roles.map(({ roleCategory }) => roleCategory)).size > 1;
  const label = roleSides[role?.roleCategory ?? '']?.label ?? role?.roleName;

  return (
    <View className="min-h-28 flex-row gap-3 overflow-hidden rounded-2xl p-4">
      <Image
        source={isShopStaff ? shopCard : brandCard}
        className="absolute inset-0 size-full"
        resizeMode="cover"
      />
      <View className="flex-1 gap-2">
        {isShopStaff && (
          <>
            <Text className="text-lg font-medium text-white" numberOfLines={2}>
              {shop?.shopName}
            </Text>
            <LevelTag isGrayUser level={tierOf(level?.shopLevel)?.value} />
          </>
        )}
      </View>
      <View className="items-end justify-between gap-3">
        {label ? (
          <Pressable
            role="button"
            hitSlop={10}
            className="min-h-8 flex-row items-center gap-1 rounded-full bg-white/25 px-3 active:opacity-60"
            onPress={onSwitchRole}
          >
            <Text className="text-sm text-white">{label}</Text>
            {isSwitchable && <AppIcon name="arrowDown" className="size-3 fill-white" />}
          </Pressable>
        ) : null}
        {isShopStaff && (
          <Pressable
            role="button"
            aria-label="等级说明"
            hitSlop={10}
            className="flex-row items-center gap-1.5 active:opacity-60"
            onPress={explainLevels}
          >
            <Text className="text-sm text-white">门店得分</Text>
            <Text className="text-xl font-medium text-white">{level?.shopScore ?? '无'}</Text>
            <AppIcon name="help" className="size-4 fill-white" />
          </Pressable>
        )}
      </View>
    </View>
  );
}
