import type { ServiceId } from './types';

/** An id within a query's key: a notification or a link gives as a text what a list gives as a number. */
export const idKey = (id?: ServiceId | null) => String(id);
