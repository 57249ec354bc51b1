/*
 * Keeps one connection state, which `host` replaces and `network` reads and tells to its
 * listeners.
 */
import type { Network, NetworkState } from './types';

const listeners = new Set<(state: NetworkState) => void>();
let state: NetworkState = { isConnected: globalThis.navigator?.onLine !== false };

export const network: Network = {
  onChange: (listener) => {
    listeners.add(listener);
    listener(state);
    return () => listeners.delete(listener);
  },
  isOffline: () => state.isConnected === false,
};

/** The network of the phone that the browser page plays. */
export const host = {
  isConnected: () => state.isConnected,
  setConnected: (isConnected: boolean | null) => {
    state = { isConnected };
    // Goes over a copy: a listener added during the round has already heard this state from
    // `onChange` and would else be told twice.
    for (const listener of [...listeners]) listener(state);
  },
};
