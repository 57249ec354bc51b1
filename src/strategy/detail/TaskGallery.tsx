import { useState } from 'react';
import { Animated, Dimensions, PanResponder, Pressable } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useNeedsRoom } from './useNeedsRoom';

const highest = Dimensions.get('window').height / 1.25;
const lowest = 120;
/** A finger that presses seldom keeps still; in pixels. */
const pressRoom = 8;

const clamp = (offset: number) => Math.min(highest, Math.max(lowest, offset));

/** Makes a view follow a finger up and down, measured from the bottom of the screen. */
const createDrag = (onPress: () => void) => {
  let held = highest;
  const offset = new Animated.Value(highest);
  const isDragged = (_: unknown, { dx, dy }: { dx: number; dy: number }) => Math.hypot(dx, dy) >= 1;
  const responder = PanResponder.create({
    onMoveShouldSetPanResponder: isDragged,
    onMoveShouldSetPanResponderCapture: isDragged,
    onPanResponderMove: (_, { dy }) => offset.setValue(clamp(held - dy)),
    onPanResponderRelease: (_, { dx, dy }) => {
      held = clamp(held - dy);
      if (Math.hypot(dx, dy) <= pressRoom) onPress();
    },
    onPanResponderTerminate: () => offset.setValue(held),
  });
  return { handlers: responder.panHandlers, bottom: offset };
};

/** Opens the photos of the task; it can be dragged out of the way. */
export function TaskGallery({ onPress }: { onPress: () => void }) {
  const press = usePersistFn(onPress);
  const [{ handlers, bottom }] = useState(() => createDrag(press));
  if (useNeedsRoom()) return null;
  return (
    <Animated.View className="absolute right-4 touch-none" style={{ bottom }} {...handlers}>
      <Pressable
        role="button"
        aria-label="任务照片"
        className="size-16 items-center justify-center rounded-full bg-primary active:opacity-80"
        style={{ boxShadow: '0 2px 8px rgba(0, 0, 0, 0.2)' }}
        onPress={onPress}
      >
        <AppIcon name="camera" className="size-6 stroke-white" />
        <Text className="text-xs text-white" maxFontSizeMultiplier={1.2}>
          任务照片
        </Text>
      </Pressable>
    </Animated.View>
  );
}
