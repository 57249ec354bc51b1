import type { ReactNode } from 'react';
import { Animated, StyleSheet, useWindowDimensions } from 'react-native';
import { Mask } from '../mask/Mask';
import { usePanel } from '../popup/usePanel';
import { Portal } from '../portal/Portal';

export interface ModalPopupProps {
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

interface PopupLayerProps extends ModalPopupProps {
  /** The edge of the screen that a sliding content comes from. */
  from?: 'bottom' | 'top' | 'left' | 'right';
  /** The back button does what a tap on the mask does; else it only never reaches the screen beneath. */
  closeOnBack?: boolean;
  /** Told whenever the popup has stopped moving in. */
  onOpened?: () => void;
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
  from = 'bottom',
  closeOnBack = false,
  onOpened,
}: PopupLayerProps) {
  const { width, height } = useWindowDimensions();
  const close = modalClose ? onClose : undefined;
  const { presence, isDrawn } = usePanel({
    visible: show,
    movesInAtFirst: true,
    destroyOnClosed: true,
    duration: animation === 'none' ? 0 : undefined,
    onOpened,
    onBack: () => {
      if (closeOnBack) close?.();
      return true;
    },
  });
  if (!isDrawn) return null;
  const away = { bottom: height, top: -height, left: -width, right: width }[from];
  const distance = presence.interpolate({ inputRange: [0, 1], outputRange: [away, 0] });
  const slide = from === 'bottom' || from === 'top' ? { translateY: distance } : { translateX: distance };
  return (
    <Animated.View
      style={[StyleSheet.absoluteFill, { opacity: presence }]}
      pointerEvents={show ? 'auto' : 'none'}
    >
      <Mask
        className={className}
        isViewMask={isViewMask}
        onPress={close}
        contentStyle={animation === 'slide' ? { transform: [slide] } : undefined}
      >
        {children}
      </Mask>
    </Animated.View>
  );
}

/** A popup over the dimmed screen; its owner holds `show`. */
export const Popup = (props: ModalPopupProps) => (
  <Portal>
    <PopupLayer {...props} />
  </Portal>
);
