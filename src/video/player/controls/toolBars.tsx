import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { cn } from '@/ui/cn';
import { TabType, _useVideoStatus as useVideoStatus } from '../useVideoStatus';
import { Image, Record, Screenshot, Talk } from './keeping';
import { Back, FullScreen, Play, Quality, Sound } from './playing';

interface FadingProps {
  controlsOpacity: SharedValue<number>;
  /** "none" for controls that cannot be seen: in a browser, what lies in a "box-none" would take presses all the same. */
  pointerEvents: 'box-none' | 'none';
}

const useFade = (opacity: SharedValue<number>) => useAnimatedStyle(() => ({ opacity: opacity.value }));

const useIsLive = () => useVideoStatus((status) => status.tab === TabType.LIVE);

/** The picture's own controls, over its lower edge. A tap beside them is one on the picture. */
export function ToolBar({ controlsOpacity, pointerEvents }: FadingProps) {
  const isLive = useIsLive();
  const isFullScreen = useVideoStatus((status) => status.isFullScreen);
  const fade = useFade(controlsOpacity);
  return (
    <Animated.View style={[styles.front, fade]} pointerEvents={pointerEvents}>
      <View
        className={cn('flex-row items-center justify-between', isFullScreen ? 'mx-2 my-1' : 'mx-5 my-2')}
        pointerEvents={pointerEvents}
      >
        <Play />
        <Sound />
        {isLive && <Quality />}
        <FullScreen />
      </View>
    </Animated.View>
  );
}

/** All controls, over a picture that fills the screen. */
export function FullScreenToolBar({ controlsOpacity, pointerEvents }: FadingProps) {
  const isLive = useIsLive();
  const fade = useFade(controlsOpacity);
  return (
    <Animated.View className="flex-1" style={fade} pointerEvents={pointerEvents}>
      <View className="flex-row items-center px-4" pointerEvents={pointerEvents}>
        <View className="w-3/5 items-start" pointerEvents={pointerEvents}>
          <Back />
        </View>
        <View className="w-2/5" pointerEvents={pointerEvents}>
          <ToolBar controlsOpacity={controlsOpacity} pointerEvents={pointerEvents} />
        </View>
      </View>
      <View className="flex-1 items-end justify-evenly px-6" pointerEvents={pointerEvents}>
        <Record />
        <Screenshot />
        {isLive && <Talk />}
      </View>
    </Animated.View>
  );
}

/** What can be done with the picture, beneath it. */
export function StackToolBar() {
  const isLive = useIsLive();
  return (
    <View className="flex-row items-center justify-around rounded-b-2xl bg-white px-4 py-3 shadow-sm">
      {isLive && <Talk />}
      <Screenshot />
      <Record />
      <Image />
    </View>
  );
}

const styles = StyleSheet.create({ front: { zIndex: 2 } });
