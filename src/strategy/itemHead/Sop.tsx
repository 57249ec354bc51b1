import type { ServiceId } from '@/task/types';

/** Opens a reference standard. */
export const Sop = (_: { sopId?: ServiceId | null }) => null;
