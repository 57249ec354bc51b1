/*
 * Keeps the parameters that describe this phone for notifications, and stores them under
 * `app-aliyun-params`. A stored `param` replaces the default object whole at the next start, as
 * `persist` merges only the top level.
 */
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { persistStorage } from '@/platform/keyValueStore/storage';
import { phone } from '@/platform/phone';
import { emptyAtLoginEnd } from '../loginEnd';

/** How the user service knows this phone when it sends a notification. */
export interface PushDeviceParam {
  clientType: number;
  deviceType: number;
  deviceUniqueNum: string;
  owner: number;
  /** The push service's own id of the phone. */
  thirdDeviceId: string;
  userId?: string | number;
}

interface PushState {
  param: PushDeviceParam;
  updateParams(param: Partial<PushDeviceParam>): Promise<void>;
}

export const usePushStore = create<PushState>()(
  persist(
    (set, get) => ({
      param: {
        clientType: 2,
        deviceType: phone.os === 'ios' ? 2 : 1,
        deviceUniqueNum: '',
        owner: 0,
        thirdDeviceId: '',
        userId: undefined,
      },
      // Changes only the given fields, so callers can supply the push id and the user separately.
      // The state is already set when the call returns its promise.
      updateParams: async (param) => {
        set({ param: { ...get().param, ...param } });
      },
    }),
    { name: 'app-aliyun-params', storage: createJSONStorage(() => persistStorage) },
  ),
);
emptyAtLoginEnd(usePushStore);
