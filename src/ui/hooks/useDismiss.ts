import { useEffect, useRef } from 'react';
import { usePersistFn } from './usePersistFn';

const doubleTap = 300;

/** Handles taps beside an open layer, but not the second tap of the double tap that opened it. */
export function useDismiss(isOpen: boolean, dismiss?: () => void) {
  const openedAt = useRef(0);
  useEffect(() => {
    if (isOpen) openedAt.current = performance.now();
  }, [isOpen]);
  return usePersistFn(() => {
    if (performance.now() - openedAt.current >= doubleTap) dismiss?.();
  });
}
