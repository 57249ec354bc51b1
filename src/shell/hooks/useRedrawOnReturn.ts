import { useReducer } from 'react';
import { useAppState } from './useAppState';

/** Draws the caller anew when the user comes back to the app: what it tells by the clock may have changed. */
export const useRedrawOnReturn = () => {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useAppState(redraw);
};
