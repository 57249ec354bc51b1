import { createContext, type ReactNode, useContext, useEffect, useState } from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { create } from 'zustand';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { shieldScreen } from './PressShield';
import { endWithAll, type LayerHandle } from './rootOverlay';

/** Mounts a view in a layer over the screens. */
export type OverlayLayer = (view: ReactNode) => LayerHandle;

/** One showing of an overlay. It outlives its view, which is mounted anew when the layer beneath it goes away. */
interface Showing {
  /** The view is leaving: nothing that is pressed in it counts any more. */
  isOver: boolean;
  remove: () => void;
}

const ShowingContext = createContext<Showing | undefined>(undefined);

/** What stands over the screens and goes with the login. */
interface Standing extends Pick<LayerHandle, 'hide'> {
  remove: () => void;
  /** The screen that it was left with. */
  screen?: string;
}

const standing = new Set<Standing>();

/** Notes which screen all overlays belong to, before another one opens from outside the app. */
export const leaveOverlaysWith = (screen: string) => {
  for (const overlay of standing) overlay.screen ??= screen;
};

/** The screen that the user sees; unknown before they have come to a second one. */
export const useShownScreen = create<{ key?: string }>(() => ({}));

export const shownScreen = () => useShownScreen.getState().key;

/**
 * Shows what was left with the screen that the user sees now, as it was, and hides what was left with others. What was
 * left with a screen that is closed goes, too.
 */
export const showOverlaysOf = (shown: string, isOpen: (screen: string) => boolean) => {
  if (shown !== shownScreen()) {
    shieldScreen();
    useShownScreen.setState({ key: shown });
  }
  for (const overlay of [...standing]) {
    const { screen } = overlay;
    if (!screen) continue;
    if (!isOpen(screen)) {
      overlay.remove();
      continue;
    }
    overlay.hide(screen !== shown);
    if (screen === shown) overlay.screen = undefined;
  }
};

export interface ShowOptions {
  /** Told once that the view is gone. */
  onRemoved?: () => void;
  /** Told why the view could not be drawn; it is gone then. */
  onFailure?: (error: unknown) => void;
  /** Leaves the view standing when all overlays are closed. */
  outlivesLogin?: boolean;
  /** Leaves the view in sight when another screen opens from outside the app, and when its own is closed. */
  outlivesScreen?: boolean;
}

/** Shows a view over the screens and returns its removal. One that cannot be drawn goes away alone. */
export function showOverlay(
  layer: OverlayLayer,
  view: ReactNode,
  { onRemoved, onFailure, outlivesLogin, outlivesScreen }: ShowOptions,
) {
  let isGone = false;
  let handle: LayerHandle | undefined;
  let forget = () => {};
  const remove = () => {
    if (isGone) return;
    isGone = true;
    forget();
    handle?.destroy();
    onRemoved?.();
  };
  const fail = (error: unknown) => {
    onFailure?.(error);
    remove();
  };
  handle = layer(
    <ErrorBoundary fallback={null} onError={fail}>
      <ShowingContext value={{ isOver: false, remove }}>{view}</ShowingContext>
    </ErrorBoundary>,
  );
  if (!outlivesLogin) {
    const own: Standing = { remove, hide: handle.hide };
    if (!outlivesScreen) standing.add(own);
    const stay = endWithAll(remove);
    forget = () => {
      standing.delete(own);
      stay();
    };
  }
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
