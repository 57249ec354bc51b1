/*
 * Lists one card per source, and the parameter `type` decides where the sources come from. With
 * it, they are the opener's `list`, the title follows the type and the user's shops are not asked
 * for; without it, they are those shops. One remark sheet stands beside the list, and the cards
 * open it through a shared ref.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useMemo, useRef } from 'react';
import { FlatList, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { soundList } from '@/http/sound';
import { useRoleShops } from '@/shell/login/useRoleShops';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Empty } from '@/ui/components/empty/Empty';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Loading } from '@/ui/components/loading/Loading';
import { ApprovalReason } from './ApprovalReason';
import type { AppealSource } from './routes';
import { WaitForDeal } from './WaitForDeal';

const titles = { Shop: '消杀门店', Organization: '消杀区域' };

/** The appeals that wait for a decision, by the user's shops or by those that the opener names. */
export function JurisdictionIndex() {
  const navigation = useNavigation();
  const { type, list } = useScreenParams<'CrossCheck'>();
  const popup = useRef<PopupHandle>(null);
  const { data, isFetching, isError, refetch } = useRoleShops({ enabled: !type });
  // Keeps the same objects until `data` changes, so that the memoized cards are not drawn again
  // for nothing.
  const shops = useMemo(
    () => data?.map(({ shopId, shopName }) => ({ id: String(shopId), name: String(shopName) })) ?? [],
    [data],
  );
  const sources: AppealSource[] = type ? soundList(list) : shops;

  // A layout effect sets the title before the screen is painted.
  useLayoutEffect(() => {
    if (type) navigation.setOptions({ title: titles[type] });
  }, [navigation, type]);

  // Shops already loaded stay in sight during a new request, and after one that fails.
  if (isFetching && !data) return <Loading className="flex-1 justify-center" />;
  if (isError && !data) return <LoadFailure reason="门店加载失败" onReload={refetch} />;
  if (!sources.length) return <Empty text="暂无数据" />;
  return (
    <View className="flex-1 bg-page">
      <FlatList
        data={sources}
        keyExtractor={({ id }) => id}
        showsVerticalScrollIndicator={false}
        initialNumToRender={3}
        contentContainerClassName="pb-3"
        renderItem={({ item }) => <WaitForDeal dataSource={item} popupRef={popup} />}
      />
      <ApprovalReason popupRef={popup} />
    </View>
  );
}
