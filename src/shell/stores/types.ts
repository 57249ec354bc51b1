/** What drives the navigator that the root shows. */
export type LoginStatus = 'logout' | 'loading' | 'login' | 'noPrivilege';

/** "1" brand staff, "2" shop staff, "3" third party; older services say "CORP" and "DISINFECTION". */
export type RoleCategory = string;

export interface RoleInfo {
  roleId: number | string;
  roleName?: string;
  roleCategory?: RoleCategory;
}

export interface ShopInfoItem {
  shopId: string;
  shopName?: string;
}

/** The logged-in user as the user service gives it; only members that the app reads are named. */
export interface UserInfo {
  shUserId?: string | number;
  nickName?: string;
  userName?: string;
  mobile?: string;
  brandBaseInfos?: { brandId?: string | number }[];
  /** The user's own members of the application-info reply. */
  fUser?: { fsUserId?: string | number; [member: string]: unknown };
  [member: string]: unknown;
}

export interface PrivilegeItem {
  /** The privilege code. */
  url: string;
}

/** The privileges of one role category. */
export interface PrivilegeInfo {
  roleCategory?: RoleCategory | number;
  principalPrivilegeList?: PrivilegeItem[];
}
