/*
 * Holds the login in memory and writes it to the phone under `APP_USER` at each change. When the
 * module loads, `persist` reads the entry and `merge` passes it through `restore`, which mends it
 * before any component sees it. Components follow the store through the hook; other code can read
 * the exported `user`, which a subscription keeps in step.
 */
import { create } from 'zustand';
import { createJSONStorage, persist } from 'zustand/middleware';
import { clearNulls, soundText } from '@/http/sound';
import { cookies } from '@/platform/cookies';
import { persistStorage, storage } from '@/platform/keyValueStore/storage';
import { soundRoles, soundShops, soundUser } from './soundLogin';
import type { LoginStatus, RoleInfo, ShopInfoItem, UserInfo } from './types';

interface AuthData {
  user?: UserInfo;
  token?: string;
  loginStatus: LoginStatus;
  currentRole?: RoleInfo;
  currentRoleList: RoleInfo[];
  currentShopInfo?: ShopInfoItem;
  currentPrivilege: string[];
}

interface AuthState extends AuthData {
  setLogined(status: LoginStatus): void;
  signIn(user: UserInfo): void;
  signOut(): void;
  setUser(user: Partial<UserInfo>): void;
  setCurrentRole(role?: RoleInfo): void;
  setCurrentRoleList(roles: RoleInfo[]): void;
  setCurrentShopInfo(shop?: ShopInfoItem): void;
  setCurrentPrivilege(codes: string[]): void;
  setToken(token?: string): void;
  getCurrentRole(): RoleInfo | undefined;
}

/**
 * Names each optional field as undefined on purpose: `set` merges, so a field left out here would
 * survive `signOut`.
 */
const nobody: AuthData = {
  user: undefined,
  token: undefined,
  loginStatus: 'logout',
  currentRole: undefined,
  currentRoleList: [],
  currentShopInfo: undefined,
  currentPrivilege: [],
};

/** The login as the phone has kept it. One that was cut off by the end of the app starts again at the login screen. */
const restore = (stored: Partial<AuthData> | undefined): AuthData => {
  // Defaults come first, so a field that the entry lacks keeps its value from `nobody`.
  const login = { ...nobody, ...clearNulls(stored) };
  // A status of 'loading' with token 't' and a user becomes 'logout' without token or user; role,
  // shop and privileges are still taken over.
  const isHalf = login.loginStatus === 'loading';
  return {
    token: isHalf ? undefined : soundText(login.token),
    loginStatus: isHalf ? 'logout' : login.loginStatus,
    user: isHalf || !login.user ? undefined : soundUser(login.user),
    currentRole: soundRoles([login.currentRole])[0],
    currentRoleList: soundRoles(login.currentRoleList),
    currentShopInfo: soundShops([login.currentShopInfo])[0],
    currentPrivilege: [login.currentPrivilege].flat().filter((code) => typeof code === 'string'),
  };
};

/** The login: who uses the app, in which role, for which shop and with which rights. */
export const useAuth = create<AuthState>()(
  persist(
    (set, get) => ({
      ...nobody,
      setLogined: (loginStatus) => set({ loginStatus }),
      signIn: (user) => set({ user }),
      // The order matters: `set` makes `persist` write an entry for nobody, which `clearAll` then
      // removes with all else in the storage. Cookies are cleared without waiting, and a failure
      // there does not stop the logout.
      signOut: () => {
        set(nobody);
        cookies.clearAll().catch(() => {});
        storage.clearAll();
      },
      // Lays the given members over the present user, whereas `signIn` replaces the user whole.
      // Without a user, the given members alone become the user.
      setUser: (user) => set({ user: { ...get().user, ...user } }),
      setCurrentRole: (currentRole) => set({ currentRole }),
      setCurrentRoleList: (currentRoleList) => set({ currentRoleList }),
      setCurrentShopInfo: (currentShopInfo) => set({ currentShopInfo }),
      setCurrentPrivilege: (currentPrivilege) => set({ currentPrivilege }),
      setToken: (token) => set({ token }),
      getCurrentRole: () => get().currentRole,
    }),
    {
      name: 'APP_USER',
      storage: createJSONStorage(() => persistStorage),
      // Picks the data and leaves out the setters. A field added to `AuthData` is kept over a
      // restart only if it is listed here and in `restore`.
      partialize: (state): AuthData => ({
        user: state.user,
        token: state.token,
        loginStatus: state.loginStatus,
        currentRole: state.currentRole,
        currentRoleList: state.currentRoleList,
        currentShopInfo: state.currentShopInfo,
        currentPrivilege: state.currentPrivilege,
      }),
      // The restored data goes over the initial state, whose setters remain.
      merge: (stored, state) => ({ ...state, ...restore(stored as Partial<AuthData> | undefined) }),
    },
  ),
);

/** The logged-in user, always the store's current one. */
export let user = useAuth.getState().user;
// Importers see the new value because an ES import is a live binding; a copy taken earlier stays
// old, and no component is drawn again by it.
useAuth.subscribe((state) => {
  user = state.user;
});
