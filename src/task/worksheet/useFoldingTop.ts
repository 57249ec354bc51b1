import { useMemo, useState } from 'react';
import { Animated, type LayoutChangeEvent } from 'react-native';

/**
 * Lets what stands above a list go out of sight as the list is scrolled, and come back at its top. The list lies
 * beneath and keeps `height` free there, so that nothing in it moves by itself.
 */
export const useFoldingTop = () => {
  const [offset] = useState(() => new Animated.Value(0));
  const [height, setHeight] = useState(0);
  return useMemo(() => {
    const moveFrom = (first: number, last: number) => ({
      transform: [
        {
          translateY: offset.interpolate({
            inputRange: [0, Math.max(height, 1)],
            outputRange: [first, last],
            extrapolate: 'clamp',
          }),
        },
      ],
    });
    return {
      height,
      measure: ({ nativeEvent }: LayoutChangeEvent) => setHeight(nativeEvent.layout.height),
      /** Moves with the top: for the top itself and for what follows it. */
      moving: moveFrom(0, -height),
      /** For what stands at the lower end of something that moves, and is to stay at that of the screen. */
      staying: moveFrom(-height, 0),
      /** How far the list is scrolled, which the list has to tell. */
      offset,
    };
  }, [height, offset]);
};
