import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useId,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';
import { getNextZIndex } from '@/ui/kitUtils';

interface Entry {
  key: string;
  view: ReactNode;
  /** Whose host draws the entry: the layer in which its `Portal` stands; the newest for a call. */
  layer?: string;
  /** The host that draws the entry; none while there is no host. */
  host?: string;
  zIndex: number;
}

const app = 'app';

let entries: readonly Entry[] = [];
let hosts: readonly { id: string; layer: string }[] = [];
let lastKey = 0;
const listeners = new Set<() => void>();

const change = (next: readonly Entry[]) => {
  entries = next;
  for (const listener of [...listeners]) listener();
};

const subscribe = (listener: () => void) => {
  listeners.add(listener);
  return () => listeners.delete(listener);
};

const hostFor = (layer?: string) => hosts.filter((host) => !layer || host.layer === layer).at(-1)?.id;

const nextKey = () => {
  lastKey += 1;
  return `portal-${lastKey}`;
};

const update = (key: string, fields: Partial<Entry>) =>
  change(entries.map((entry) => (entry.key === key ? { ...entry, ...fields } : entry)));

const mount = (key: string, view: ReactNode, layer?: string) =>
  change([...entries, { key, view, layer, host: hostFor(layer), zIndex: getNextZIndex() }]);

const remove = (key: string) => {
  if (entries.some((entry) => entry.key === key)) change(entries.filter((entry) => entry.key !== key));
};

/** Shows an element in the newest host until it is removed by the key that this returns. */
const add = (view: ReactNode) => {
  const key = nextKey();
  mount(key, view);
  return key;
};

const LayerContext = createContext(app);
const EntryContext = createContext<string | undefined>(undefined);

/** Lifts the caller's portal entry above all others; for a panel that opens long after it was mounted. */
export function useRaise() {
  const key = useContext(EntryContext);
  return useCallback(() => {
    if (key) update(key, { zIndex: getNextZIndex() });
  }, [key]);
}

/**
 * Draws the entries given while it is the newest host. Entries of a host that goes away move to the newest
 * one left, so that nobody waits for an answer from a view that is gone.
 */
function Host() {
  const id = useId();
  const layer = useContext(LayerContext);
  const standing = useSyncExternalStore(subscribe, () => entries);
  useEffect(() => {
    hosts = [...hosts, { id, layer }];
    change(entries.map((entry) => (entry.host ? entry : { ...entry, host: hostFor(entry.layer) })));
    return () => {
      hosts = hosts.filter((host) => host.id !== id);
      change(entries.map((entry) => (entry.host === id ? { ...entry, host: hostFor(entry.layer) } : entry)));
    };
  }, [id, layer]);
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {standing
        .filter((entry) => entry.host === id)
        .map(({ key, view, zIndex }) => (
          <View key={key} style={[StyleSheet.absoluteFill, { zIndex }]} pointerEvents="box-none">
            <EntryContext value={key}>{view}</EntryContext>
          </View>
        ))}
    </View>
  );
}

/** Gives a root overlay a host of its own, so that what its content opens stands above it. */
export function PortalLayer({ children }: PropsWithChildren) {
  const id = useId();
  return (
    <LayerContext value={id}>
      {children}
      <Host />
    </LayerContext>
  );
}

/** Draws its children in the portal host, above the screens, for as long as it is shown itself. */
function PortalRoot({ children }: PropsWithChildren) {
  const [key] = useState(nextKey);
  const layer = useContext(LayerContext);
  useEffect(() => {
    if (entries.some((entry) => entry.key === key)) update(key, { view: children });
    else mount(key, children, layer);
  }, [key, layer, children]);
  useEffect(() => () => remove(key), [key]);
  return null;
}

export const Portal = Object.assign(PortalRoot, { Host, add, remove });
