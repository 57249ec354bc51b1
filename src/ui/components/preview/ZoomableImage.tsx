import { useState } from 'react';
import { View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { CachedImage } from '../image/CachedImage';

interface ZoomableImageProps {
  uri: string;
  /** The size at which the picture lies in the middle at first. */
  width: number;
  height: number;
  /** Leaves one finger to the pager around it while the picture is not zoomed. */
  isPaged?: boolean;
  onPress?: () => void;
  onLoad?: () => void;
  onError?: () => void;
}

const smallest = 0.5;
const largest = 5;
const byDoubleTap = 3;
/** A finger that moves further wants to turn the page or to move the picture. */
const tapDistance = 20;
/** Drawn this much larger and then shrunk, or a phone would decode too little of a photo to zoom into. */
const detail = 2;

const clamp = (value: number, least: number, most: number) => {
  'worklet';
  return Math.min(most, Math.max(least, value));
};

/** A picture that two fingers or a double tap zoom, and one finger moves. */
export function ZoomableImage({
  uri,
  width,
  height,
  isPaged = false,
  onPress,
  onLoad,
  onError,
}: ZoomableImageProps) {
  const [area, setArea] = useState({ width, height });
  const zoom = useSharedValue(1);
  const x = useSharedValue(0);
  const y = useSharedValue(0);
  const start = useSharedValue({ zoom: 1, x: 0, y: 0 });

  const begin = () => {
    'worklet';
    start.set({ zoom: zoom.get(), x: x.get(), y: y.get() });
  };
  /** Moves the picture as far as its edge reaches the edge of the area. */
  const moveTo = (left: number, top: number) => {
    'worklet';
    const spareX = Math.max(0, (width * zoom.get() - area.width) / 2);
    const spareY = Math.max(0, (height * zoom.get() - area.height) / 2);
    x.set(clamp(left, -spareX, spareX));
    y.set(clamp(top, -spareY, spareY));
  };

  const pinch = Gesture.Pinch()
    .onStart(begin)
    .onUpdate((event) => {
      zoom.set(clamp(start.get().zoom * event.scale, smallest, largest));
      moveTo(x.get(), y.get());
    });
  const pan = Gesture.Pan()
    .maxPointers(1)
    .manualActivation(isPaged)
    .onTouchesMove((_, state) => {
      if (!isPaged) return;
      if (zoom.get() > 1) state.activate();
      else state.fail();
    })
    .onStart(begin)
    .onUpdate((event) => moveTo(start.get().x + event.translationX, start.get().y + event.translationY));
  const doubleTap = Gesture.Tap()
    .numberOfTaps(2)
    .maxDistance(tapDistance)
    .onEnd(() => {
      const isZoomed = zoom.get() !== 1;
      x.set(withTiming(0));
      y.set(withTiming(0));
      zoom.set(withTiming(isZoomed ? 1 : byDoubleTap));
    });

  const tap = Gesture.Tap()
    .enabled(!!onPress)
    .maxDistance(tapDistance)
    .runOnJS(true)
    .onEnd(() => onPress?.());

  const place = useAnimatedStyle(() => ({
    transform: [{ translateX: x.get() }, { translateY: y.get() }, { scale: zoom.get() / detail }],
  }));

  return (
    <GestureDetector
      gesture={Gesture.Simultaneous(pinch, pan, Gesture.Exclusive(doubleTap, tap))}
      touchAction={isPaged ? 'pan-x' : 'none'}
    >
      <View
        className="flex-1 items-center justify-center"
        onLayout={(event) => setArea(event.nativeEvent.layout)}
      >
        <Animated.View style={[{ flexShrink: 0, width: width * detail, height: height * detail }, place]}>
          <CachedImage
            aria-label="图片"
            className="size-full"
            source={{ uri }}
            resizeMode="contain"
            onLoad={onLoad}
            onError={onError}
          />
        </Animated.View>
      </View>
    </GestureDetector>
  );
}
