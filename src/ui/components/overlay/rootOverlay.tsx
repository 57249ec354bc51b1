import { type PropsWithChildren, type ReactNode, useSyncExternalStore } from 'react';
import { StyleSheet, View } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

/** A view that stands above the whole app. */
export interface OverlayHandle {
  update(view: ReactNode): void;
  /** Removes the view; a second call does nothing. */
  destroy(): void;
}

let overlays: readonly { key: number; view: ReactNode }[] = [];
let lastKey = 0;
const listeners = new Set<() => void>();

const change = (next: typeof overlays) => {
  overlays = next;
  for (const listener of [...listeners]) listener();
};

/** Mounts a view above the whole app and above every overlay that stands already. */
export function mountOverlay(view: ReactNode): OverlayHandle {
  lastKey += 1;
  const key = lastKey;
  change([...overlays, { key, view }]);
  return {
    update: (next) =>
      change(overlays.map((overlay) => (overlay.key === key ? { key, view: next } : overlay))),
    destroy: () => {
      if (overlays.some((overlay) => overlay.key === key)) {
        change(overlays.filter((overlay) => overlay.key !== key));
      }
    },
  };
}

/** Takes away everything that stands above the app. */
export const closeAllOverlays = () => change([]);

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
      {children}
      {standing.map(({ key, view }) => (
        <View key={key} style={StyleSheet.absoluteFill} pointerEvents="box-none">
          {view}
        </View>
      ))}
    </SafeAreaProvider>
  );
}
