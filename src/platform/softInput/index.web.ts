import type { SoftInput } from './types';

/** The browser keeps the focused field in sight by itself. */
export const softInput: SoftInput = { avoid: () => () => {} };
