/*
 * Draws a dimming layer that fades with `visible` and stays mounted until it has faded out.
 * Showing it mounts it at once, while hiding it only starts an animation whose end takes it away.
 */
import { useEffect, useState } from 'react';
import { Animated, Pressable, StyleSheet } from 'react-native';
import { cn } from '@/ui/cn';

export interface OverlayProps {
  visible?: boolean;
  /** Milliseconds of fading in and out. */
  duration?: number;
  /** Fades in also when it is visible from the start. */
  fadesInAtFirst?: boolean;
  onPress?: () => void;
  overlayClassName?: string;
  zIndex?: number;
}

/** The dimmed layer under a panel. */
export function Overlay({
  visible = false,
  duration = 300,
  fadesInAtFirst = false,
  onPress,
  overlayClassName,
  zIndex,
}: OverlayProps) {
  const [opacity] = useState(() => new Animated.Value(visible && !fadesInAtFirst ? 1 : 0));
  const [isDrawn, setDrawn] = useState(visible);
  // Set while rendering, so React renders again with the layer in place before the effect starts
  // the fade.
  if (visible && !isDrawn) setDrawn(true);
  useEffect(() => {
    const fading = Animated.timing(opacity, { toValue: visible ? 1 : 0, duration, useNativeDriver: true });
    fading.start(({ finished }) => {
      // A stopped fade ends with `finished` false, so a layer shown again halfway through fading
      // out is not taken away.
      if (finished && !visible) setDrawn(false);
    });
    return () => fading.stop();
  }, [opacity, visible, duration]);
  if (!isDrawn) return null;
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { opacity, zIndex }]}
      pointerEvents={visible ? 'auto' : 'none'}
    >
      <Pressable
        aria-label="overlay"
        className={cn('flex-1 bg-black/60', overlayClassName)}
        onPress={() => onPress?.()}
      />
    </Animated.View>
  );
}
