import { useNavigation } from '@react-navigation/native';
import dayjs from 'dayjs';
import { useEffect, useLayoutEffect, useState } from 'react';
import { Pressable, useWindowDimensions, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';
import { useInsets } from '@/ui/hooks/useInsets';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Down } from '@/ui/icons/arrows';
import { Card, Interactive } from '@/ui/icons/signs';
import { IconType } from '../cameras/CameraList';
import { Live } from '../cameras/Live';
import { useShop } from '../queries';
import { useTrackVideoOperation } from '../tracker/useTrackVideoOperation';
import { Gallery } from './Gallery';
import { useEvents } from './useEvents';
import { TabType, _useVideoStatus as useVideoStatus } from './useVideoStatus';
import { VideoPlayer } from './VideoPlayer';

const tabs = [
  { tab: TabType.LIVE, label: '实时' },
  { tab: TabType.PLAYBACK, label: '回看' },
];

interface TabRowProps {
  type: IconType;
  onChangeType: (type: IconType) => void;
}

function TabRow({ type, onChangeType }: TabRowProps) {
  const { closeRecord, closeTalk, stopVideo, stopPlayback } = useEvents();
  const current = useVideoStatus((status) => status.tab);

  const choose = (tab: TabType) => {
    if (tab === current) return;
    const { isRecording, isTalking, setTab } = useVideoStatus.getState();
    if (isTalking) closeTalk();
    closeRecord(isRecording);
    if (tab === TabType.LIVE) stopPlayback();
    else stopVideo();
    setTab(tab);
  };

  const isCards = type === IconType.CARD;
  return (
    <View className="h-12 flex-row items-center px-4">
      {tabs.map(({ tab, label }) => (
        <Pressable
          key={tab}
          role="tab"
          aria-selected={tab === current}
          className="mr-6 h-full items-center justify-center px-1"
          onPress={() => choose(tab)}
        >
          <Text className={cn('text-body', tab === current && 'font-medium text-foreground')}>{label}</Text>
          <View
            className={cn('absolute bottom-1.5 h-0.5 w-5 rounded-full', tab === current && 'bg-primary')}
          />
        </Pressable>
      ))}
      <Pressable
        role="button"
        aria-label={isCards ? '列表显示' : '卡片显示'}
        className="ml-auto p-2 active:opacity-60"
        onPress={() => onChangeType(isCards ? IconType.LIST : IconType.CARD)}
      >
        {isCards ? <Interactive color="#86909C" /> : <Card />}
      </Pressable>
    </View>
  );
}

interface TitleProps {
  text: string;
  isLoading: boolean;
  onPress: () => void;
}

/** What the way back takes of the header, and as much at the other end. */
const headerEnds = 2 * 56;

const Title = ({ text, isLoading, onPress }: TitleProps) => {
  const { width } = useWindowDimensions();
  return (
    <Pressable
      role="button"
      className="flex-row items-center active:opacity-60"
      style={{ maxWidth: width - headerEnds }}
      onPress={onPress}
    >
      {isLoading ? (
        <LoadingView />
      ) : (
        <Text numberOfLines={1} className="shrink font-medium">
          {text}
        </Text>
      )}
      <View className="size-3 items-center justify-center ml-1">
        <Down />
      </View>
    </Pressable>
  );
};

const Centre = () => (
  <View className="flex-1 items-center justify-center bg-white">
    <LoadingView />
  </View>
);

function ShopVideo({ shopId }: { shopId: string }) {
  const navigation = useNavigation();
  const { bottom } = useInsets();
  const { closeRecord, closeTalk } = useEvents();
  const [type, setType] = useState(IconType.CARD);
  const tab = useVideoStatus((status) => status.tab);
  const showGallery = useVideoStatus((status) => status.showGallery);
  const setShowGallery = useVideoStatus((status) => status.setShowGallery);
  const setShop = useVideoStatus((status) => status.setShop);
  const { data, isPending, isFetching, refetch } = useShop({
    queryKey: ['shop', shopId],
    params: { shopId },
  });
  useTrackVideoOperation(shopId);

  const shopName = data?.shopName;
  const isKnown = Boolean(data);
  useEffect(
    () => setShop(isKnown ? { id: shopId, name: shopName } : undefined),
    [isKnown, shopId, shopName, setShop],
  );

  const changeShop = usePersistFn(() => {
    navigation.navigate('ShopSelected', { shopName });
    const { isRecording, isTalking } = useVideoStatus.getState();
    if (isTalking) closeTalk();
    closeRecord(isRecording);
    setShowGallery(false);
  });
  useLayoutEffect(() => {
    const text = shopName ? `${shopId}${shopName}` : '视频监控页';
    navigation.setOptions({
      headerTitle: () => <Title text={text} isLoading={isPending} onPress={changeShop} />,
    });
  }, [navigation, shopId, shopName, isPending, changeShop]);

  if (isPending) return <Centre />;
  return (
    <View className="flex-1 overflow-hidden bg-white" style={{ paddingBottom: bottom }}>
      <VideoPlayer />
      <TabRow type={type} onChangeType={setType} />
      {data?.hikvisionStoreId && <Live shopId={data.hikvisionStoreId} type={type} tab={tab} />}
      {!data && <LoadFailure reason="门店加载失败" isLoading={isFetching} onReload={refetch} />}
      {showGallery && <Gallery open onCanceled={() => setShowGallery(false)} />}
    </View>
  );
}

/** Shows the cameras of one shop at a time: the app has one player. */
export function VideoScreen() {
  const { shopId } = useScreenParams<'VideoScreen'>();
  const { clearStatus } = useEvents();
  const [ready, setReady] = useState<string>();
  // What the shop before has left is gone before anything of this one is drawn.
  useLayoutEffect(() => {
    // The player may have rested for days.
    useVideoStatus.getState().setTime(dayjs());
    setReady(shopId);
    return clearStatus;
  }, [shopId, clearStatus]);
  if (!shopId) return <LoadFailure reason="没有选择门店" />;
  return ready === shopId ? <ShopVideo key={shopId} shopId={shopId} /> : <Centre />;
}
