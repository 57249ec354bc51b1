import { type ReactNode, useEffect, useState } from 'react';
import { Animated, Easing, StyleSheet, useWindowDimensions } from 'react-native';
import { Mask } from '../mask/Mask';
import { Portal, useRaise } from '../portal/Portal';

export interface PopupProps {
  show?: boolean;
  onClose?: () => void;
  /** A tap on the mask calls `onClose`. */
  modalClose?: boolean;
  animation?: 'slide' | 'fade' | 'none';
  /** The mask takes no touches at all. */
  isViewMask?: boolean;
  className?: string;
  children?: ReactNode;
}

/** The full-window layer of a popup, for overlays that stand above the app already. */
export function PopupLayer({
  show = false,
  onClose,
  modalClose = true,
  animation = 'slide',
  isViewMask = false,
  className,
  children,
}: PopupProps) {
  const { height } = useWindowDimensions();
  const [presence] = useState(() => new Animated.Value(0));
  const [isDrawn, setDrawn] = useState(show);
  if (show && !isDrawn) setDrawn(true);
  const raise = useRaise();
  useEffect(() => {
    if (show) raise();
  }, [show, raise]);
  useEffect(() => {
    const movement = Animated.timing(presence, {
      toValue: show ? 1 : 0,
      duration: animation === 'none' ? 0 : 250,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    });
    movement.start(({ finished }) => {
      if (finished && !show) setDrawn(false);
    });
    return () => movement.stop();
  }, [presence, show, animation]);
  if (!isDrawn) return null;
  const translateY = presence.interpolate({ inputRange: [0, 1], outputRange: [height, 0] });
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { opacity: presence }]}
      pointerEvents={show ? 'auto' : 'none'}
    >
      <Mask
        className={className}
        isViewMask={isViewMask}
        onPress={modalClose ? onClose : undefined}
        contentStyle={animation === 'slide' ? { transform: [{ translateY }] } : undefined}
      >
        {children}
      </Mask>
    </Animated.View>
  );
}

/** A popup over the dimmed screen; its owner holds `show`. */
export const Popup = (props: PopupProps) => (
  <Portal>
    <PopupLayer {...props} />
  </Portal>
);
