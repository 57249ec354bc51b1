import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clearNulls } from '@/http/sound';
import { persistStorage, storage } from '@/platform/keyValueStore/storage';

interface Login {
  token?: string;
  /** The shop for which the user acts; every query of a shop is made for it. */
  shopId?: string | number;
  shopName?: string;
}

interface AuthState extends Login {
  onSetInitValues(login: Login): void;
}

/** The main app's login, as it stood when this app was started. */
export const useAuth = create<AuthState>()(
  persist(
    (set) => ({
      token: '',
      shopId: '',
      shopName: undefined,
      onSetInitValues: ({ token, shopId, shopName }) => set({ token, shopId, shopName }),
    }),
    { name: 'useAuth', storage: createJSONStorage(() => persistStorage) },
  ),
);

const readMainLogin = () => {
  try {
    return clearNulls(JSON.parse(storage.getString('APP_USER') ?? ''))?.state;
  } catch {
    return undefined;
  }
};

/** Takes over what the main app has stored; without a login there nothing of an earlier one stays. */
export const copyMainLogin = () => {
  const { token, currentShopInfo } = readMainLogin() ?? {};
  const { shopId, shopName } = currentShopInfo ?? {};
  useAuth.getState().onSetInitValues({ token, shopId, shopName });
};
