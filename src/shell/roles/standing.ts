import type { PrivilegeReply, RoleReply } from '../login/userApi';
import type { RoleInfo, ShopInfoItem } from '../stores/types';
import { kindsOf } from './roleKinds';

const shopRanks: Record<string, number | undefined> = { 店长: 1, 店助: 2 };

/** The lower, the sooner a role becomes the one in which the user starts. */
const rank = (role: RoleInfo) => {
  const { isBrandStaff, isShopStaff, isThirdParty } = kindsOf(role);
  if (isBrandStaff) return 0;
  if (isShopStaff) return shopRanks[role.roleName ?? ''] ?? 3;
  return isThirdParty ? 4 : -1;
};

/** The roles that this app knows, in the service's order. */
export const knownRoles = ({ roleList }: RoleReply) =>
  (roleList ?? []).filter(({ roleCategory }) => [1, 2, 3].includes(Number(roleCategory)));

export const firstRole = (roles: RoleInfo[]): RoleInfo | undefined =>
  [...roles].sort((one, other) => rank(one) - rank(other))[0];

/** The privilege codes of a role; none for a role without rights. */
export const codesOf = ({ privilegeList }: PrivilegeReply, role?: RoleInfo) => {
  // Roles may name their category by a number, privileges do not.
  const category = String(role?.roleCategory);
  return (privilegeList ?? [])
    .filter(({ roleCategory }) => roleCategory === category)
    .flatMap(({ principalPrivilegeList }) => principalPrivilegeList ?? [])
    .map(({ url }) => url);
};

/** Who the user acts as, with which rights. Both go together: the codes of one role say nothing of another's screens. */
export const standingIn = (role: RoleInfo | undefined, privileges: PrivilegeReply) => {
  const currentPrivilege = codesOf(privileges, role);
  return {
    currentRole: role,
    currentPrivilege,
    loginStatus: currentPrivilege.length ? ('login' as const) : ('noPrivilege' as const),
  };
};

const never = () => false;

/** Where the user stands after the replies of the user service: in what is wanted, or else where users start. */
export const standingOf = (
  roles: RoleReply,
  privileges: PrivilegeReply,
  isWantedRole: (role: RoleInfo) => boolean = never,
  isWantedShop: (shop: ShopInfoItem) => boolean = never,
) => {
  const currentRoleList = knownRoles(roles);
  const { shopInfoList: shops } = roles;
  return {
    ...standingIn(currentRoleList.find(isWantedRole) ?? firstRole(currentRoleList), privileges),
    currentRoleList,
    currentShopInfo: shops?.find(isWantedShop) ?? shops?.[0],
  };
};
