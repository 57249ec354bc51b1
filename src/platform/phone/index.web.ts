import type { Phone } from './types';

const query = new URLSearchParams(globalThis.location?.search);

/** The phone that the browser page plays: `?os=ios` or Android. Tests set its members themselves. */
export const phone: Phone = { os: query.get('os') === 'ios' ? 'ios' : 'android', apiLevel: 34 };
