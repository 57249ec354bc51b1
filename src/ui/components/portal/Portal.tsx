import {
  Fragment,
  type PropsWithChildren,
  type ReactNode,
  useEffect,
  useId,
  useState,
  useSyncExternalStore,
} from 'react';
import { StyleSheet, View } from 'react-native';

interface Entry {
  key: string;
  view: ReactNode;
  /** The host that draws the entry; none while there is no host. */
  host?: string;
}

let entries: readonly Entry[] = [];
let hosts: readonly string[] = [];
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

const show = (key: string, view: ReactNode) => {
  const known = entries.some((entry) => entry.key === key);
  change(
    known
      ? entries.map((entry) => (entry.key === key ? { ...entry, view } : entry))
      : [...entries, { key, view, host: hosts.at(-1) }],
  );
};

const remove = (key: string) => {
  if (entries.some((entry) => entry.key === key)) change(entries.filter((entry) => entry.key !== key));
};

/** Shows an element in the newest host until it is removed by the key that this returns. */
const add = (view: ReactNode) => {
  lastKey += 1;
  const key = `portal-${lastKey}`;
  show(key, view);
  return key;
};

/**
 * Draws the entries given while it is the newest host. Entries of a host that goes away move to the newest
 * one left, so that nobody waits for an answer from a view that is gone.
 */
function Host() {
  const id = useId();
  const standing = useSyncExternalStore(subscribe, () => entries);
  useEffect(() => {
    hosts = [...hosts, id];
    change(entries.map((entry) => (entry.host ? entry : { ...entry, host: id })));
    return () => {
      hosts = hosts.filter((host) => host !== id);
      change(entries.map((entry) => (entry.host === id ? { ...entry, host: hosts.at(-1) } : entry)));
    };
  }, [id]);
  return (
    <View style={StyleSheet.absoluteFill} pointerEvents="box-none">
      {standing
        .filter((entry) => entry.host === id)
        .map(({ key, view }) => (
          <Fragment key={key}>{view}</Fragment>
        ))}
    </View>
  );
}

/** Draws its children in the portal host, above the screens, for as long as it is shown itself. */
function PortalRoot({ children }: PropsWithChildren) {
  const [key] = useState(() => {
    lastKey += 1;
    return `portal-${lastKey}`;
  });
  useEffect(() => show(key, children), [key, children]);
  useEffect(() => () => remove(key), [key]);
  return null;
}

export const Portal = Object.assign(PortalRoot, { Host, add, remove });
