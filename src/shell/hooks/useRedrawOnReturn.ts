import { useReducer } from 'react';
import type { AppState } from '@/platform/appState/types';
import { useAppState } from './useAppState';

const countReturn = (returns: number, state: AppState) => (state === 'active' ? returns + 1 : returns);

/** Draws the caller anew when the user comes back to the app: what it tells by the clock may have changed. */
export const useRedrawOnReturn = () => {
  const [, redraw] = useReducer(countReturn, 0);
  useAppState(redraw);
};
