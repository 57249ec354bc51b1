import {
  createContext,
  type PropsWithChildren,
  type ReactNode,
  useCallback,
  useContext,
  useEffect,
  useId,
  useReducer,
  useState,
  useSyncExternalStore,
} from 'react';
import { ErrorBoundary } from 'react-error-boundary';
import { StyleSheet, View } from 'react-native';
import { getNextZIndex } from '@/ui/kitUtils';

interface Content {
  view: ReactNode;
  /** Told why the view could not be drawn. */
  onFailure?: (error: unknown) => void;
}

interface Entry {
  key: string;
  content: Content;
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

const mount = (key: string, content: Content, layer?: string) =>
  change([...entries, { key, content, layer, host: hostFor(layer), zIndex: getNextZIndex() }]);

const remove = (key: string) => {
  if (entries.some((entry) => entry.key === key)) change(entries.filter((entry) => entry.key !== key));
};

/** Shows an element in the newest host until it is removed by the key that this returns. */
const add = (view: ReactNode) => {
  const key = nextKey();
  mount(key, { view });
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
 * Draws an entry. What is typed in it draws it anew together with its owner, not after it: a field that for one
 * drawing is given its old text puts that back and ends what the keyboard was composing.
 */
function EntryView({ entry: { key, content, zIndex } }: { entry: Entry }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (
    <View
      style={[StyleSheet.absoluteFill, { zIndex }]}
      pointerEvents="box-none"
      {...{ onChangeCapture: redraw }}
    >
      <ErrorBoundary fallback={null} onError={content.onFailure}>
        <EntryContext value={key}>{content.view}</EntryContext>
      </ErrorBoundary>
    </View>
  );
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
        .map((entry) => (
          <EntryView key={entry.key} entry={entry} />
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

/**
 * Draws its children in the portal host, above the screens, for as long as it is shown itself. What they fail of fails
 * here, in the screen or overlay that declares them.
 */
function PortalRoot({ children }: PropsWithChildren) {
  const [key] = useState(nextKey);
  const [failure, setFailure] = useState<{ error: unknown }>();
  if (failure) throw failure.error;
  const [content] = useState<Content>(() => ({
    view: children,
    onFailure: (error) => setFailure({ error }),
  }));
  // Hosts are drawn after what they show for: one that is drawn in this very turn has it already.
  content.view = children;
  const layer = useContext(LayerContext);
  // biome-ignore lint/correctness/useExhaustiveDependencies: other children are a reason to draw the entry anew.
  useEffect(() => {
    if (entries.some((entry) => entry.key === key)) update(key, {});
    else mount(key, content, layer);
  }, [key, layer, content, children]);
  useEffect(() => () => remove(key), [key]);
  return null;
}

export const Portal = Object.assign(PortalRoot, { Host, add, remove });
