/*
 * Draws a panel and, unless switched off, a dimmed overlay beneath it. `usePanel` takes `visible`
 * and the callbacks and gives back whether to draw, the stacking order and the `presence` from
 * which `panelTransform` places the panel. Both layers share one `zIndex`, so the panel lies on
 * top only because it comes second. A press on the overlay merely calls the owner, who has to
 * change `visible`.
 */
import { type ReactNode, useState } from 'react';
import { Animated, type StyleProp, useWindowDimensions, type ViewStyle } from 'react-native';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { Overlay } from './Overlay';
import { type PopupPosition, panelTransform } from './placement';
import { usePanel } from './usePanel';

export interface PopupComponentProps {
  /** Held by the owner: the panel never closes itself. */
  visible?: boolean;
  position?: PopupPosition;
  overlay?: boolean;
  /**
   * When false, the overlay still takes the press but `onPressOverlay` is not called either.
   */
  closeOnPressOverlay?: boolean;
  /** Rounds the corners that face away from the panel's edge of the screen. */
  round?: boolean;
  /**
   * The inset is padded only while `visible` is true, so it is gone as soon as closing begins.
   */
  safeAreaInsetBottom?: boolean;
  safeAreaInsetTop?: boolean;
  /** Draws nothing until the first opening. */
  lazyRender?: boolean;
  /** Draws nothing again after each closing. */
  destroyOnClosed?: boolean;
  /**
   * Goes to both the panel and the overlay; without it the overlay uses its own default of 300 ms.
   */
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
  /**
   * Comes after the insets and the stacking order and can override them, but before the transform,
   * which it cannot replace.
   */
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/**
 * The center panel is a transparent box over the whole screen that only centres its content;
 * `box-none` below lets presses beside that content through to the overlay.
 */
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
  duration,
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
  const pressOverlay = usePersistFn(onPressOverlay);
  // Fixed at mounting. A panel mounted closed may mount its overlay only at the first opening,
  // already visible, and this makes it fade in from 0 even then; a panel mounted open starts fully
  // dimmed.
  const [opensLater] = useState(!visible);
  const { presence, isDrawn, zIndex } = usePanel({
    visible,
    position,
    lazyRender,
    destroyOnClosed,
    duration,
    covers: overlay,
    onOpen,
    onOpened,
    onClose,
    onClosed,
    onBack: onRequestClose,
  });

  // Stands after the hooks, which React needs in the same order at each rendering. Returning null
  // unmounts the children, so state held inside them is lost.
  if (!isDrawn) return null;
  return (
    <>
      {overlay && (
        <Overlay
          visible={visible}
          duration={duration}
          fadesInAtFirst={opensLater}
          onPress={closeOnPressOverlay ? pressOverlay : undefined}
          overlayClassName={overlayClassName}
          zIndex={zIndex}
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
            zIndex,
            paddingBottom: visible && safeAreaInsetBottom ? insets.bottom : 0,
            paddingTop: visible && safeAreaInsetTop ? insets.top : 0,
          },
          style,
          { transform: panelTransform(position, presence, window) },
        ]}
      >
        {children}
      </Animated.View>
    </>
  );
}
