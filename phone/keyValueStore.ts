/**
 * Keeps key-value stores in memory, behind the interface that the MMKV package expects of its
 * native half. The factory holds one store per id, so asking twice for an id gives the same
 * entries and listeners, and a new id starts empty. Every `set` and `remove` first changes the map
 * and then tells the listeners, so they read the new state.
 */
type Value = string | number | boolean;

/** One store of the phone's key-value storage. */
function createStore(id: string, entries: Map<string, Value>) {
  const listeners = new Set<(key: string) => void>();
  const tell = (key: string) => {
    for (const listener of listeners) listener(key);
  };
  return {
    id,
    getString: (key: string) => entries.get(key),
    // All three getters hand back what was set, without checking or converting its type; a missing
    // key gives undefined.
    getBoolean: (key: string) => entries.get(key),
    getNumber: (key: string) => entries.get(key),
    set: (key: string, value: Value) => {
      entries.set(key, value);
      tell(key);
    },
    remove: (key: string) => {
      // Listeners hear of the key even if it was not there; only the result tells the difference.
      const isRemoved = entries.delete(key);
      tell(key);
      return isRemoved;
    },
    contains: (key: string) => entries.has(key),
    getAllKeys: () => [...entries.keys()],
    addOnValueChangedListener: (listener: (key: string) => void) => {
      listeners.add(listener);
      return { remove: () => listeners.delete(listener) };
    },
  };
}

/** The native half of the key-value storage. `stored` is what its default store holds from the start. */
export function playKeyValueStore(stored: Record<string, string>) {
  const defaultId = 'mmkv.default';
  const stores = new Map([[defaultId, createStore(defaultId, new Map(Object.entries(stored)))]]);
  return {
    MMKVPlatformContext: { getBaseDirectory: () => '/files', getAppGroupDirectory: () => undefined },
    MMKVFactory: {
      defaultMMKVInstanceId: defaultId,
      initializeMMKV: () => undefined,
      createMMKV: ({ id }: { id: string }) => {
        const store = stores.get(id) ?? createStore(id, new Map());
        stores.set(id, store);
        return store;
      },
    },
  };
}
