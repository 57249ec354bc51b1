import { useEffect, useRef, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { getNextZIndex } from '@/ui/kitUtils';
import { useOverlayBack } from '../overlay/useOverlayBack';
import { usePortalEntry } from '../portal/Portal';

export interface PanelOptions {
  visible: boolean;
  duration?: number;
  /** Off for what leaves the screen beneath free. */
  covers?: boolean;
  /** Moves in also when it is visible from the start. */
  movesInAtFirst?: boolean;
  /** Another one plays the current state again. */
  position?: string;
  lazyRender?: boolean;
  destroyOnClosed?: boolean;
  onOpen?: () => void;
  onOpened?: () => void;
  onClose?: () => void;
  onClosed?: () => void;
  /** The back button was pressed while the panel is visible; true when that was handled. */
  onBack?: () => boolean;
}

const easing = Easing.bezier(0.075, 0.82, 0.165, 1);

/**
 * All that panels over the screen have in common: they move in and out, which `presence` says from 0 (away) to 1, are
 * drawn until they have left, stand above what was opened before them, and are asked about the back button.
 */
export function usePanel({
  visible,
  duration = 300,
  covers,
  movesInAtFirst = false,
  position,
  lazyRender = true,
  destroyOnClosed = false,
  onOpen,
  onOpened,
  onClose,
  onClosed,
  onBack,
}: PanelOptions) {
  const [presence] = useState(() => new Animated.Value(visible && !movesInAtFirst ? 1 : 0));
  const [isDrawn, setDrawn] = useState(visible || !lazyRender);
  if (visible && !isDrawn) setDrawn(true);
  const [zIndex, setZIndex] = useState(getNextZIndex);
  const { raise } = usePortalEntry();
  const open = usePersistFn(onOpen);
  const opened = usePersistFn(onOpened);
  const close = usePersistFn(onClose);
  const closed = usePersistFn(onClosed);

  const isAtRest = useRef(!(visible && movesInAtFirst));
  // biome-ignore lint/correctness/useExhaustiveDependencies: another position is a reason to move.
  useEffect(() => {
    if (isAtRest.current) {
      isAtRest.current = false;
      return;
    }
    presence.setValue(visible ? 0 : 1);
    if (visible) {
      setZIndex(getNextZIndex());
      raise();
      open();
    } else {
      close();
    }
    const movement = Animated.timing(presence, {
      toValue: visible ? 1 : 0,
      duration,
      easing,
      useNativeDriver: true,
    });
    movement.start(({ finished }) => {
      if (!finished) return;
      if (visible) {
        opened();
      } else {
        if (destroyOnClosed) setDrawn(false);
        closed();
      }
    });
    return () => movement.stop();
  }, [visible, position, duration, destroyOnClosed]);

  useOverlayBack(visible, onBack, covers);
  return { presence, isDrawn, zIndex };
}
