import { createContext, useContext } from 'react';
import type { AppUpdate } from './AppUpdate';

interface UpdateContextValue {
  client?: AppUpdate;
  /** Looks for a newer version and offers it; `isToast` asks to be told as well when there is none. */
  checkUpdate(options?: { isToast?: boolean }): Promise<void>;
}

/** Where no provider stands above, nothing is looked for. */
export const defaultContext: UpdateContextValue = { checkUpdate: async () => {} };

export const UpdateContext = createContext(defaultContext);

export const useAppUpdate = () => useContext(UpdateContext);
