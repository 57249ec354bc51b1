import type { Animated } from 'react-native';

export type PopupPosition = 'center' | 'top' | 'bottom' | 'left' | 'right';

/** Moves a panel between its open place and one beyond the screen's edge; a panel in the centre grows instead. */
export function panelTransform(
  position: PopupPosition,
  presence: Animated.Value,
  window: { width: number; height: number },
) {
  const from = (distance: number) => presence.interpolate({ inputRange: [0, 1], outputRange: [distance, 0] });
  switch (position) {
    case 'top':
      return [{ translateY: from(-window.height) }];
    case 'bottom':
      return [{ translateY: from(window.height) }];
    case 'left':
      return [{ translateX: from(-window.width) }];
    case 'right':
      return [{ translateX: from(window.width) }];
    default:
      return [{ scale: presence }];
  }
}
