import { useNavigation } from '@react-navigation/native';
import { useEffect } from 'react';
import { Image, Pressable, ScrollView, View } from 'react-native';
import cash from '@/assets/images/erp/cash.png';
import { stepError } from '@/http/stepError';
import { useAuth } from '@/shell/stores/useAuth';
import { useAbilityReport } from '@/shell/useAbilityReport';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { type LedgerGoodsInfo, useQueryERPH5Version, useQueryLedgerGoodsInfo } from './erpApi';
import { type ErpTile, erpMenuGroups } from './erpMenuGroups';
import { erpPageAddress, isWithoutRights } from './erpPage';

const noRights = '该账户暂无ERP订货权限，请联系人资对飞书架构进行调整，门店店长入驻飞书后账号自动开通';

interface TileProps extends Omit<ErpTile, 'path'> {
  isDimmed: boolean;
  onPress: () => void;
  className?: string;
}

const Tile = ({ title, picture, isDimmed, onPress, className }: TileProps) => (
  <Pressable
    role="button"
    className={cn('items-center gap-2 py-3 active:opacity-60', isDimmed && 'opacity-40', className)}
    onPress={onPress}
  >
    <Image source={picture} className="size-10" />
    <Text className="text-center text-sm">{title}</Text>
  </Pressable>
);

const Note = ({ children }: { children: string }) => (
  <Text className="text-sm text-muted-foreground">{children}</Text>
);

/** The goods that expire first, or why there are none to show. */
function Goods({
  query,
  isRefused,
}: {
  query: ReturnType<typeof useQueryLedgerGoodsInfo>;
  isRefused: boolean;
}) {
  const { data, isLoading, isError } = query;
  const { recentItemNum, generalItem }: LedgerGoodsInfo = data ?? {};
  if (isLoading) return <Loading size={16} />;
  if (isError && !data && !isRefused) return <Note>临期货品加载失败</Note>;
  if (!recentItemNum) return <Note>暂无临期货品</Note>;
  return (generalItem ?? []).slice(0, 2).map(({ productName, productExpirationDateNum: days }, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: two goods may have one name, and the lines hold no state.
    <View key={position} className="flex-row justify-between gap-2">
      <Text className="shrink text-sm" numberOfLines={1}>
        {productName}
      </Text>
      {typeof days === 'number' && (
        <Text className="shrink-0 text-sm text-danger">{days <= 0 ? '已过期' : `${days}天后过期`}</Text>
      )}
    </View>
  ));
}

/** The door to the goods management, whose pages are a web application of their own. */
export function ERPEntry() {
  const navigation = useNavigation();
  const reportAbility = useAbilityReport();
  const shop = useAuth((state) => state.currentShopInfo);
  const { data: version } = useQueryERPH5Version();
  const goods = useQueryLedgerGoodsInfo({ enabled: !!shop });
  const isRefused = isWithoutRights(goods.error);
  const { errorUpdatedAt, isFetchedAfterMount } = goods;

  useEffect(() => {
    // An earlier refusal may be over by now.
    if (isRefused && errorUpdatedAt && isFetchedAfterMount)
      showToast({ title: noRights, icon: 'none', duration: 2000 });
  }, [isRefused, errorUpdatedAt, isFetchedAfterMount]);

  const onSwitchShop = () => {
    reportAbility('切换门店');
    try {
      navigation.navigate('ShopSelection');
    } catch (error) {
      throw stepError('切换店铺失败: ', error);
    }
  };

  const onNavigateToPath = (path: string) => {
    if (!isRefused) navigation.navigate('WebView', { customUrl: erpPageAddress(path, version) });
  };

  const { recentItemNum } = goods.data ?? {};
  return (
    <ScrollView className="flex-1 bg-page" contentContainerClassName="gap-3 p-3">
      <Pressable
        role="button"
        className="min-h-10 flex-row items-center gap-2 active:opacity-60"
        onPress={onSwitchShop}
      >
        <Icon name="location" className="size-5 fill-primary" />
        <Text className="shrink font-medium" numberOfLines={1}>
          {shop?.shopName}
        </Text>
        <Icon name="arrowDown" className="size-3 fill-label" />
      </Pressable>

      <View className="flex-row gap-3">
        <View className="min-h-28 flex-[2] gap-2 rounded-xl bg-white p-3">
          <Pressable
            role="button"
            className="flex-row items-center gap-2 pb-1 active:opacity-60"
            onPress={() => onNavigateToPath('/expiredGoodsManage')}
          >
            <Text className="font-semibold">临期货品</Text>
            {!!recentItemNum && (
              <View className="min-w-5 items-center rounded-full bg-brick px-1.5">
                <Text className="text-xs leading-5 text-white">{recentItemNum}</Text>
              </View>
            )}
            <View className="flex-1 items-end">
              <Icon name="arrowRight" className="size-3.5 fill-label" />
            </View>
          </Pressable>
          <Goods query={goods} isRefused={isRefused} />
        </View>
        <Tile
          className="flex-1 justify-center rounded-xl bg-white"
          title="现金存行"
          picture={cash}
          isDimmed={isRefused}
          onPress={() => onNavigateToPath('/business/bill')}
        />
      </View>

      {erpMenuGroups.map(({ title, tiles }) => (
        <View key={title} className="rounded-xl bg-white p-3">
          <Text className="pb-1 font-semibold">{title}</Text>
          <View className="flex-row flex-wrap">
            {tiles.map(({ path, ...tile }) => (
              <Tile
                key={path}
                {...tile}
                className="w-1/3"
                isDimmed={isRefused}
                onPress={() => onNavigateToPath(path)}
              />
            ))}
          </View>
        </View>
      ))}
    </ScrollView>
  );
}
