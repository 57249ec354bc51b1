/*
 * Locks the screen through expo-screen-orientation; `LANDSCAPE` permits both sideways positions,
 * `PORTRAIT_UP` just the upright one.
 */
import * as ScreenOrientation from 'expo-screen-orientation';

const lock = ScreenOrientation.lockAsync;
const { PORTRAIT_UP, LANDSCAPE } = ScreenOrientation.OrientationLock;

export const orientation = {
  lockPortrait: () => lock(PORTRAIT_UP),
  lockLandscape: () => lock(LANDSCAPE),
};
