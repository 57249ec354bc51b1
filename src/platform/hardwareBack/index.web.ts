import type { HardwareBack } from './types';

const handlers: (() => boolean | null | undefined)[] = [];

export const hardwareBack: HardwareBack = {
  add: (handler) => {
    handlers.push(handler);
    return () => {
      const at = handlers.lastIndexOf(handler);
      if (at >= 0) handlers.splice(at, 1);
    };
  },
};

/** The back button of the phone that the browser page plays. */
export const host = {
  /** Presses the button; false when nothing took the press and the phone would leave the app. */
  press: () => [...handlers].reverse().some((handler) => handler() === true),
};
