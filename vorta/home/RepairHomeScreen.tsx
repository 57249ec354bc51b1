/*
 * Draws the home screen from two sources: the login store gives the shop's id and name, and a
 * query for that id gives the counts beside the tools. While the query is fetching, a spinner
 * stands in for the whole screen; afterwards the counts pass through currentRecord and fall back
 * to zero. The tiles and rows keep no state, and a press on one only navigates to a fixed route.
 */
import type { ReactNode } from 'react';
import { Image, ImageBackground, type ImageSourcePropType, Pressable, ScrollView, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { HeadlessScreen } from '../components/HeadlessScreen';
import { InfoSection } from '../components/InfoSection';
import { currentRecord } from '../http/currentRecord';
import { useAuth } from '../login/useAuth';
import { useRepairNavigation } from '../navigation/useRepairNavigation';
import { useShopHomeInfo } from './homeApi';

interface HomeRepairTileProps {
  title: ReactNode;
  iconSource: ImageSourcePropType;
  backgroundSource: ImageSourcePropType;
  onPress: () => void;
}

/**
 * The width comes from flex-1, which splits the row evenly between the tiles, and the height from
 * the 2:1 ratio: a tile 160 wide is 80 high. As that height does not grow with the text, the
 * title's font scaling is capped at 1.2.
 */
const HomeRepairTile = ({ title, iconSource, backgroundSource, onPress }: HomeRepairTileProps) => (
  <Pressable
    role="button"
    className="aspect-2/1 flex-1 overflow-hidden rounded-lg active:opacity-80"
    onPress={onPress}
  >
    <ImageBackground source={backgroundSource} className="size-full flex-row items-center gap-2 px-3">
      <Image source={iconSource} className="size-10" />
      <Text className="flex-1 font-medium text-white" maxFontSizeMultiplier={1.2}>
        {title}
      </Text>
    </ImageBackground>
  </Pressable>
);

interface HomeToolRowProps {
  title: string;
  iconSource?: ImageSourcePropType;
  count: number;
  onPress: () => void;
  className?: string;
}

/**
 * The bottom margin separates stacked rows; className follows the row's own classes, and the last
 * row uses it to pass mb-0 against mb-2. A count of 0 is shown like any other.
 */
const HomeToolRow = ({ title, iconSource, count, onPress, className }: HomeToolRowProps) => (
  <Pressable
    role="button"
    className={cn(
      'mb-2 h-12 flex-row items-center gap-2 rounded-lg bg-panel px-3 active:opacity-80',
      className,
    )}
    onPress={onPress}
  >
    {iconSource && <Image source={iconSource} className="size-5" />}
    <Text className="flex-1 text-sm">{title}</Text>
    <Text className="text-sm text-muted-foreground">{count}</Text>
    <Icon name="vorta-arrow-right" />
  </Pressable>
);

/** Where a shop asks for repairs and finds what came of them. */
export function RepairHomeScreen() {
  const navigation = useRepairNavigation();
  // Separate selectors keep a change elsewhere in the login store, such as a new token, from
  // rendering the screen again.
  const shopId = useAuth((state) => state.shopId);
  const shopName = useAuth((state) => state.shopName);
  const query = useShopHomeInfo({ shopId });

  // isFetching is also true while counts already held are loaded again, so old numbers are not
  // shown during a reload. The scroll view is unmounted meanwhile and starts at the top
  // afterwards. This return has to stay below the hooks, which must run in the same order on each
  // render.
  if (query.isFetching) return <Loading className="flex-1 justify-center" />;
  // After a failed load currentRecord gives an empty object, so all four defaults apply: the rows
  // show 0 and can still be pressed. The defaults replace undefined only; a null count would pass
  // through.
  const { deviceCount = 0, facilityCount = 0, shopOrderCount = 0, auditCount = 0 } = currentRecord(query);
  return (
    <HeadlessScreen quits background={require('@/assets/images/vorta-home-bg.png')}>
      <View className="gap-2 px-4 pb-4">
        <Image
          source={require('@/assets/images/vorta-home-robot.png')}
          className="absolute -top-11 right-4 h-28 w-28"
          resizeMode="contain"
        />
        <Image source={require('@/assets/images/vorta-home-title.png')} style={{ width: 139, height: 33 }} />
        <View className="mr-32 flex-row items-center gap-1">
          <Icon name="vorta-home-icon" />
          <Text className="flex-1 text-sm" numberOfLines={1}>
            {shopName}
          </Text>
        </View>
      </View>
      <ScrollView className="flex-1 rounded-t-2xl bg-white" contentContainerClassName="p-4">
        <View className="flex-row gap-3">
          <HomeRepairTile
            title="设备维修"
            iconSource={require('@/assets/images/vorta-device-repair-icon.png')}
            backgroundSource={require('@/assets/images/vorta-home-device-bg.png')}
            onPress={() => navigation.navigate('select-device')}
          />
          <HomeRepairTile
            title={'设施\n维修/改造'}
            iconSource={require('@/assets/images/vorta-facility-repair-icon.png')}
            backgroundSource={require('@/assets/images/vorta-home-facility-bg.png')}
            onPress={() => navigation.navigate('select-facility')}
          />
        </View>
        <InfoSection title="更多工具">
          <HomeToolRow
            title="门店设备"
            iconSource={require('@/assets/images/vorta-device-icon.png')}
            count={deviceCount}
            onPress={() => navigation.navigate('shop-device')}
          />
          <HomeToolRow
            title="门店设施"
            iconSource={require('@/assets/images/vorta-facility.png')}
            count={facilityCount}
            onPress={() => navigation.navigate('shop-facility')}
          />
          <HomeToolRow
            title="我的工单"
            iconSource={require('@/assets/images/vorta-order-icon.png')}
            count={shopOrderCount}
            onPress={() => navigation.navigate('work-list')}
          />
          <HomeToolRow
            title="任务单据"
            iconSource={require('@/assets/images/vorta-order-task.png')}
            count={auditCount}
            onPress={() => navigation.navigate('task-order')}
            className="mb-0"
          />
        </InfoSection>
        <InfoSection title="Zumi文化">
          <Image
            source={require('@/assets/images/vorta-banner.png')}
            className="aspect-[1.4] h-auto w-full rounded-lg"
            resizeMode="stretch"
          />
        </InfoSection>
      </ScrollView>
    </HeadlessScreen>
  );
}
