import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useCallback,
  useContext,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';
import { logFailure } from './logFailure';
import { notePress, PressShield } from './PressShield';

/** A view that stands above the whole app. */
export interface OverlayHandle {
  /** Removes the view; a second call does nothing. */
  destroy(): void;
}

/** What a layer does with a view that it shows. */
export interface LayerHandle extends OverlayHandle {
  /** Hides the view, which keeps all that was done in it, or shows it again. */
  hide(isHidden: boolean): void;
}

interface Overlay {
  key: number;
  view: ReactNode;
  isHidden?: boolean;
}

let overlays: readonly Overlay[] = [];
let lastKey = 0;
const listeners = new Set<() => void>();

const change = (next: typeof overlays) => {
  overlays = next;
  for (const listener of [...listeners]) listener();
};

/** Mounts a view above the whole app and above every overlay that stands already. */
export function mountOverlay(view: ReactNode): LayerHandle {
  lastKey += 1;
  const key = lastKey;
  change([...overlays, { key, view }]);
  return {
    destroy: () => {
      if (overlays.some((overlay) => overlay.key === key)) {
        change(overlays.filter((overlay) => overlay.key !== key));
      }
    },
    hide: (isHidden) =>
      change(overlays.map((overlay) => (overlay.key === key ? { ...overlay, isHidden } : overlay))),
  };
}

const KeyContext = createContext<number | undefined>(undefined);

/** Asks whether the overlay around the caller, if there is one, is hidden at that moment. */
export function useOverlayIsHidden() {
  const key = useContext(KeyContext);
  return useCallback(() => !!overlays.find((overlay) => overlay.key === key)?.isHidden, [key]);
}

const endings = new Set<() => void>();

/** Has `end` called when all overlays are closed, until the removal that this returns. */
export function endWithAll(end: () => void) {
  endings.add(end);
  return () => endings.delete(end);
}

/**
 * Closes all that was opened over the app, for the end of the login. Who waits for an answer hears that the user has
 * turned away. Short messages stay to be read.
 */
export function closeAllOverlays() {
  for (const end of [...endings].reverse()) {
    try {
      end();
    } catch (error) {
      // Whatever a caller makes of its answer, the others are closed too.
      logFailure('closeAllOverlays', error);
    }
  }
}

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

/** Lets the first frame be drawn before the phone has told its measures. */
const unknownMetrics = {
  frame: { x: 0, y: 0, width: 0, height: 0 },
  insets: { top: 0, right: 0, bottom: 0, left: 0 },
};

/** Draws the app and, over it, the root overlays in the order of their opening. */
export function OverlayHost({ children }: PropsWithChildren) {
  const standing = useSyncExternalStore(subscribe, () => overlays);
  return (
    <SafeAreaProvider initialMetrics={initialWindowMetrics ?? unknownMetrics}>
      <View style={styles.all} onStartShouldSetResponderCapture={notePress}>
        {children}
        {standing.map(({ key, view, isHidden }) => (
          <View
            key={key}
            style={[StyleSheet.absoluteFill, isHidden && styles.hidden]}
            pointerEvents="box-none"
          >
            <KeyContext value={key}>{view}</KeyContext>
          </View>
        ))}
        <PressShield />
      </View>
    </SafeAreaProvider>
  );
}

const styles = StyleSheet.create({ all: { flex: 1 }, hidden: { display: 'none' } });
