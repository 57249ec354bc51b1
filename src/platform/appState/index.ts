/*
 * Passes the phone's changes of state on to a listener, leaving out those that `AppStates` does
 * not name, such as `extension`.
 */
import { AppState as PlatformAppState } from 'react-native';
import type { AppStates } from './types';

export const appState: AppStates = {
  onChange: (listener) => {
    const subscription = PlatformAppState.addEventListener('change', (state) => {
      if (state === 'active' || state === 'background' || state === 'inactive') listener(state);
    });
    return () => subscription.remove();
  },
};
