import { type ReactNode, useEffect, useRef, useState } from 'react';
import { Animated, Easing, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { hardwareBack } from '@/platform/hardwareBack';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useStateUpdate } from '@/ui/hooks/useStateUpdate';
import { getNextZIndex } from '@/ui/kitUtils';
import { useRaise } from '../portal/Portal';
import { Overlay } from './Overlay';
import { type PopupPosition, panelTransform, placementOf } from './placement';

export interface PopupComponentProps {
  /** Held by the owner: the panel never closes itself. */
  visible?: boolean;
  position?: PopupPosition;
  overlay?: boolean;
  closeOnPressOverlay?: boolean;
  /** Rounds the corners that face away from the panel's edge of the screen. */
  round?: boolean;
  safeAreaInsetBottom?: boolean;
  safeAreaInsetTop?: boolean;
  /** Draws nothing until the first opening. */
  lazyRender?: boolean;
  /** Draws nothing again after each closing. */
  destroyOnClosed?: boolean;
  duration?: number;
  onPressOverlay?: () => void;
  onOpen?: () => void;
  onOpened?: () => void;
  onClose?: () => void;
  onClosed?: () => void;
  /** The back button was pressed; true when that was handled. */
  onRequestClose?: () => boolean;
  overlayClassName?: string;
  className?: string;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

const panels: Record<PopupPosition, string> = {
  center: 'inset-0 items-center justify-center bg-transparent',
  top: 'inset-x-0 top-0 min-h-48',
  bottom: 'inset-x-0 bottom-0 min-h-48',
  left: 'inset-y-0 left-0 w-1/2',
  right: 'inset-y-0 right-0 w-1/2',
};

const corners: Record<PopupPosition, string> = {
  center: '',
  top: 'rounded-b-2xl',
  bottom: 'rounded-t-2xl',
  left: 'rounded-r-2xl',
  right: 'rounded-l-2xl',
};

const easing = Easing.bezier(0.075, 0.82, 0.165, 1);

/** A panel that moves in over the screen and out again, drawn where it is declared. */
export function PopupComponent({
  visible = false,
  position = 'center',
  overlay = true,
  closeOnPressOverlay = true,
  round = false,
  safeAreaInsetBottom = false,
  safeAreaInsetTop = false,
  lazyRender = true,
  destroyOnClosed = false,
  duration = 300,
  onPressOverlay,
  onOpen,
  onOpened,
  onClose,
  onClosed,
  onRequestClose,
  overlayClassName,
  className,
  style,
  children,
}: PopupComponentProps) {
  const insets = useInsets();
  const window = useWindowDimensions();
  const [placement] = useState(() => new Animated.Value(placementOf(visible)));
  const [state, update] = useStateUpdate(() => ({
    overlay: visible,
    lazy: lazyRender && !visible,
    zIndex: getNextZIndex(),
  }));
  const pressOverlay = usePersistFn(onPressOverlay);
  const open = usePersistFn(onOpen);
  const opened = usePersistFn(onOpened);
  const close = usePersistFn(onClose);
  const closed = usePersistFn(onClosed);
  const requestClose = usePersistFn(onRequestClose);
  const raise = useRaise();

  const isFirst = useRef(true);
  // A change of position, duration or destroyOnClosed replays the current state.
  // biome-ignore lint/correctness/useExhaustiveDependencies: position is such a change.
  useEffect(() => {
    if (isFirst.current) {
      isFirst.current = false;
      return;
    }
    update(visible ? { lazy: false, overlay: true, zIndex: getNextZIndex() } : { overlay: false });
    placement.setValue(placementOf(!visible));
    if (visible) {
      raise();
      open();
    } else {
      close();
    }
    const movement = Animated.timing(placement, {
      toValue: placementOf(visible),
      duration,
      easing,
      useNativeDriver: true,
    });
    movement.start(({ finished }) => {
      if (!finished) return;
      if (visible) {
        opened();
      } else {
        update({ lazy: destroyOnClosed });
        closed();
      }
    });
    return () => movement.stop();
  }, [visible, position, duration, destroyOnClosed]);

  // Registered at each opening only: a redraw must not bring an older panel before a newer one.
  useEffect(
    () => (visible ? hardwareBack.add(() => requestClose() ?? false) : undefined),
    [visible, requestClose],
  );

  if (state.lazy) return null;
  return (
    <>
      {overlay && (
        <Overlay
          visible={state.overlay}
          duration={duration}
          onPress={closeOnPressOverlay ? pressOverlay : undefined}
          overlayClassName={overlayClassName}
          zIndex={state.zIndex}
        />
      )}
      <Animated.View
        className={cn(
          'absolute overflow-hidden bg-white',
          panels[position],
          round && corners[position],
          className,
        )}
        pointerEvents={position === 'center' ? 'box-none' : 'auto'}
        style={[
          {
            zIndex: state.zIndex,
            paddingBottom: visible && safeAreaInsetBottom ? insets.bottom : 0,
            paddingTop: visible && safeAreaInsetTop ? insets.top : 0,
          },
          style,
          { transform: panelTransform(position, placement, window) },
        ]}
      >
        {children}
      </Animated.View>
    </>
  );
}
