import type { AppState, AppStates } from './types';

const listeners = new Set<(state: AppState) => void>();

export const appState: AppStates = {
  onChange: (listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  },
};

/** The home button of the phone that the browser page plays. */
export const host = {
  set: (state: AppState) => {
    for (const listener of [...listeners]) listener(state);
  },
};

const page = globalThis.document;
page?.addEventListener('visibilitychange', () => host.set(page.hidden ? 'background' : 'active'));
