import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { endWithAll } from './rootOverlay';

/** Mounts a view in a layer over the screens and returns its removal. */
export type OverlayLayer = (view: ReactNode) => () => void;

/** One showing of an overlay. It outlives its view, which is mounted anew when the layer beneath it goes away. */
interface Showing {
  /** The view is leaving: nothing that is pressed in it counts any more. */
  isOver: boolean;
  remove: () => void;
}

const ShowingContext = createContext<Showing | undefined>(undefined);

interface ShowOptions {
  /** Told once that the view is gone. */
  onRemoved?: () => void;
  /** Told why the view could not be drawn; it is gone then. */
  onFailure?: (error: unknown) => void;
  /** Leaves the view standing when all overlays are closed. */
  outlivesLogin?: boolean;
}

/** Shows a view over the screens and returns its removal. One that cannot be drawn goes away alone. */
export function showOverlay(
  layer: OverlayLayer,
  view: ReactNode,
  { onRemoved, onFailure, outlivesLogin }: ShowOptions,
) {
  let isGone = false;
  let unmount = () => {};
  let forget = () => {};
  const remove = () => {
    if (isGone) return;
    isGone = true;
    forget();
    unmount();
    onRemoved?.();
  };
  const fail = (error: unknown) => {
    onFailure?.(error);
    remove();
  };
  unmount = layer(
    <ErrorBoundary fallback={null} onError={fail}>
      <ShowingContext value={{ isOver: false, remove }}>{view}</ShowingContext>
    </ErrorBoundary>,
  );
  if (!outlivesLogin) forget = endWithAll(remove);
  return remove;
}

/**
 * How the view of an overlay shows itself: it slides in after its first drawing, and out from the first `end` on, which
 * gives the answer. Later ones do nothing, and neither should a press while `isOver`.
 */
export function useShowing() {
  const showing = useContext(ShowingContext);
  if (!showing) throw new Error('only a view given to showOverlay has a showing');
  const [visible, setVisible] = useState(false);
  useEffect(() => {
    // Mounted anew while it was leaving, it has nothing left to show.
    if (showing.isOver) showing.remove();
    else setVisible(true);
  }, [showing]);
  const end = usePersistFn((answer?: () => void) => {
    if (showing.isOver) return;
    showing.isOver = true;
    setVisible(false);
    answer?.();
  });
  return { visible, end, isOver: () => showing.isOver };
}
