/*
 * Draws a round badge with three bars whose heights all follow one shared number. `Talking` starts
 * that number on its way from 0 to 3 once it is mounted, and each bar reads its own height off it,
 * so a single animation keeps them together.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';

const steps = [0, 1, 2, 3];

function Bar({ step, heights, margin }: { step: SharedValue<number>; heights: number[]; margin?: number }) {
  // `heights` needs one entry for each step. At step 1.5 the heights 0, 6, 12, 8 give 9, halfway
  // between 6 and 12.
  const height = useAnimatedStyle(() => ({ height: interpolate(step.value, steps, heights) }));
  return (
    <Animated.View
      style={[{ width: 4, borderRadius: 100, backgroundColor: '#fff', marginHorizontal: margin }, height]}
    />
  );
}

/** Three dancing bars: somebody is talking. */
export function Talking() {
  const step = useSharedValue(0);
  useEffect(() => {
    // Every other run goes back through the same heights.
    step.value = withRepeat(withTiming(3, { duration: 1500, easing: Easing.linear }), -1, true);
  }, [step]);
  return (
    <View
      style={{
        width: 24,
        height: 24,
        borderRadius: 12,
        backgroundColor: '#d8d8d8',
        flexDirection: 'row',
        alignItems: 'flex-start',
      }}
    >
      <Bar step={step} heights={[0, 6, 12, 8]} />
      <Bar step={step} heights={[0, 12, 6, 10]} margin={2} />
      <Bar step={step} heights={[0, 6, 8, 12]} />
    </View>
  );
}
