import { NavigationContext } from '@react-navigation/native';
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
import { useOverlayIsHidden } from '../overlay/rootOverlay';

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
  /** Another screen lies above the one that shows the entry. */
  isHidden?: boolean;
}

const app = 'app';

let entries: readonly Entry[] = [];
let hosts: readonly { id: string; layer: string; isHidden: () => boolean }[] = [];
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

const hostFor = (layer?: string) =>
  hosts.filter((host) => (layer ? host.layer === layer : !host.isHidden())).at(-1)?.id;

const nextKey = () => {
  lastKey += 1;
  return `portal-${lastKey}`;
};

const update = (key: string, fields: Partial<Entry>) =>
  change(entries.map((entry) => (entry.key === key ? { ...entry, ...fields } : entry)));

const mount = (key: string, content: Content, { layer, isHidden }: Pick<Entry, 'layer' | 'isHidden'> = {}) =>
  change([...entries, { key, content, layer, isHidden, host: hostFor(layer), zIndex: getNextZIndex() }]);

const remove = (key: string) => {
  if (entries.some((entry) => entry.key === key)) change(entries.filter((entry) => entry.key !== key));
};

/** Shows an element in the newest host that is seen until it is removed by the key that this returns. */
const add = (view: ReactNode) => {
  const key = nextKey();
  mount(key, { view });
  return key;
};

const hide = (key: string, isHidden: boolean) => update(key, { isHidden });

const LayerContext = createContext(app);
const EntryContext = createContext<string | undefined>(undefined);

/** What a panel needs of the portal entry and the overlay around it, if there are any. */
export function usePortalEntry() {
  const key = useContext(EntryContext);
  /** Lifts the entry above all others, for a panel that opens long after it was mounted. */
  const raise = useCallback(() => {
    if (key) update(key, { zIndex: getNextZIndex() });
  }, [key]);
  const overlayIsHidden = useOverlayIsHidden();
  const isHidden = useCallback(
    () => overlayIsHidden() || !!entries.find((entry) => entry.key === key)?.isHidden,
    [key, overlayIsHidden],
  );
  return { raise, isHidden };
}

/**
 * Draws an entry. What is typed in it draws it anew together with its owner, not after it: a field that for one
 * drawing is given its old text puts that back and ends what the keyboard was composing.
 */
function EntryView({ entry: { key, content, zIndex, isHidden } }: { entry: Entry }) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  return (
    <View
      style={[StyleSheet.absoluteFill, { zIndex }, isHidden && styles.hidden]}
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
  const isHidden = useOverlayIsHidden();
  const standing = useSyncExternalStore(subscribe, () => entries);
  useEffect(() => {
    hosts = [...hosts, { id, layer, isHidden }];
    change(entries.map((entry) => (entry.host ? entry : { ...entry, host: hostFor(entry.layer) })));
    return () => {
      hosts = hosts.filter((host) => host.id !== id);
      change(entries.map((entry) => (entry.host === id ? { ...entry, host: hostFor(entry.layer) } : entry)));
    };
  }, [id, layer, isHidden]);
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

/** Whether another screen lies above the caller's. */
function useIsCovered() {
  const navigation = useContext(NavigationContext);
  const listen = useCallback(
    (listener: () => void) => {
      const ends = [navigation?.addListener('focus', listener), navigation?.addListener('blur', listener)];
      return () => {
        for (const end of ends) end?.();
      };
    },
    [navigation],
  );
  return useSyncExternalStore(listen, () => !!navigation && !navigation.isFocused());
}

/**
 * Draws its children in the portal host, above the screens, for as long as it is shown itself. They give way to a screen
 * that opens above theirs, and stand there as they were on the way back. What they fail of fails here, in the screen or
 * overlay that declares them.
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
  const isHidden = useIsCovered();
  // biome-ignore lint/correctness/useExhaustiveDependencies: other children are a reason to draw the entry anew.
  useEffect(() => {
    if (entries.some((entry) => entry.key === key)) update(key, { isHidden });
    else mount(key, content, { layer, isHidden });
  }, [key, layer, content, children, isHidden]);
  useEffect(() => () => remove(key), [key]);
  return null;
}

export const Portal = Object.assign(PortalRoot, { Host, add, remove, hide });

const styles = StyleSheet.create({ hidden: { display: 'none' } });
