import type { Location, Position } from './types';

/** Where the played phone is. */
export const host = {
  /** Its place, or else why it cannot tell: the text of the vendor's error. */
  place: '没有定位信号' as Position | string,
};

export const location: Location = {
  start: async () => {},
  current: async () => {
    if (typeof host.place === 'string') throw new Error(host.place);
    return { ...host.place };
  },
};
