/*
 * Offers the qualities of the live picture in one of two forms, depending on whether the picture
 * fills the screen. The side panel reports a quality as soon as its row is pressed, while the
 * sheet holds the pick until it is confirmed. Both read the list and the level in use from the
 * shared status and report through `onVideoLevelChange`; neither stores the new level or closes
 * itself, which is left to the owner.
 */
import { useEffect, useState } from 'react';
import { Pressable, useWindowDimensions } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import type { VideoQuality as Quality } from '@/platform/cameraSdk/types';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { Icon } from '../controls/Control';
import { _useVideoStatus as useVideoStatus } from '../useVideoStatus';
import { ActiveMark, Cell } from './Cell';
import { Modal } from './Modal';

interface VideoQualityProps {
  open: boolean;
  onVideoLevelChange: (level: number, name: string) => void;
  onCanceled: () => void;
}

const panelWidth = 200;

/** Slides over a picture that fills the screen. */
function QualityPanel({ open, onVideoLevelChange }: Omit<VideoQualityProps, 'onCanceled'>) {
  const { height } = useWindowDimensions();
  const level = useVideoStatus((status) => status.level);
  const levels = useVideoStatus((status) => status.levels);
  const presence = useSharedValue(0);
  useEffect(() => {
    presence.value = withTiming(open ? 1 : 0, { duration: 500 });
  }, [open, presence]);
  // At 0 the panel lies one width beyond the right edge, at 1 flush with it; halfway, (0.5 - 1) *
  // 200 puts it at -100 with half its opacity.
  const slide = useAnimatedStyle(() => ({
    right: (presence.value - 1) * panelWidth,
    opacity: presence.value,
  }));
  // The panel stays mounted while closed so that it can slide out, hence it must take no presses
  // then.
  return (
    <Animated.View
      className="absolute top-0 bg-black/60 pt-20"
      pointerEvents={open ? 'auto' : 'none'}
      style={[{ width: panelWidth, height, zIndex: 3 }, slide]}
    >
      {levels.map(({ videoLevel, videoQualityName }) => {
        const isActive = videoLevel === level;
        return (
          <Pressable
            key={videoLevel}
            role="button"
            className={cn('h-[54px] flex-row items-center justify-center', isActive && 'bg-primary/20')}
            onPress={() => onVideoLevelChange(videoLevel, videoQualityName)}
          >
            <Icon>{isActive && <ActiveMark />}</Icon>
            <Text className={isActive ? 'text-primary' : 'text-white'}>{videoQualityName}</Text>
          </Pressable>
        );
      })}
    </Animated.View>
  );
}

/** The choice of the live picture's quality. */
export function VideoQuality({ open, onVideoLevelChange, onCanceled }: VideoQualityProps) {
  const level = useVideoStatus((status) => status.level);
  const levels = useVideoStatus((status) => status.levels);
  const isFullScreen = useVideoStatus((status) => status.isFullScreen);
  // Undefined until a row is pressed; up to then the level in use is marked and confirming reports
  // nothing.
  const [picked, setPicked] = useState<Quality>();

  // The hooks above must run before this return: React needs the same hooks on each render, and
  // `isFullScreen` can change.
  if (isFullScreen) return <QualityPanel open={open} onVideoLevelChange={onVideoLevelChange} />;
  const complete = () => {
    if (picked) onVideoLevelChange(picked.videoLevel, picked.videoQualityName);
  };
  return (
    <Modal open={open} title="视频画质选择" onCanceled={onCanceled} onCompleted={complete}>
      {levels.map((quality) => (
        <Cell
          key={quality.videoLevel}
          isActive={quality.videoLevel === (picked ? picked.videoLevel : level)}
          title={quality.videoQualityName}
          className="active:opacity-50"
          onPress={() => setPicked(quality)}
        />
      ))}
    </Modal>
  );
}
