import { useEffect } from 'react';
import { appState } from '@/platform/appState';
import type { AppState } from '@/platform/appState/types';

/** Tells the handler every change between foreground and background while the caller is shown. */
export const useAppState = (handler: (state: AppState) => void) => {
  useEffect(() => appState.onChange(handler), [handler]);
};
