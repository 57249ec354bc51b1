import { uniqBy } from 'es-toolkit';
import { soundList, soundText, withTexts } from '@/http/sound';
import type { PrivilegeInfo, PrivilegeItem, RoleInfo, ShopInfoItem, UserInfo } from './types';

/**
 * What the user service says of a login is kept from one start of the app to the next, and read before any screen is
 * drawn. One odd value would close the app for good.
 */
export const soundUser = (user: UserInfo): UserInfo => ({
  ...withTexts(user, 'nickName', 'userName', 'mobile'),
  ...('brandBaseInfos' in user && { brandBaseInfos: soundList(user.brandBaseInfos) }),
});

export const soundRoles = (roles: unknown) =>
  soundList<RoleInfo>(roles).map((role) => withTexts(role, 'roleName', 'roleCategory'));

/** Each shop once: one that belongs to two organisations of the user is named for both. */
export const soundShops = <Shop extends ShopInfoItem = ShopInfoItem>(shops: unknown) =>
  uniqBy(
    soundList<Shop>(shops).map((shop) => withTexts(shop, 'shopId', 'shopName')),
    (shop) => shop.shopId || shop,
  );

export const soundPrivileges = (privileges: unknown) =>
  soundList<PrivilegeInfo>(privileges).map((entry) => ({
    ...entry,
    principalPrivilegeList: soundList<PrivilegeItem>(entry.principalPrivilegeList).flatMap((item) => {
      const url = soundText(item.url);
      return url ? [{ ...item, url }] : [];
    }),
  }));
