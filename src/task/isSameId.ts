import type { ServiceId } from './types';

/** Whether two ids name the same: one place has them as numbers, another as texts. A missing one names nothing. */
export const isSameId = (one?: ServiceId | null, other?: ServiceId | null) =>
  one !== undefined && one !== null && String(one) === String(other);
