import { isEqual } from 'es-toolkit';
import { create } from 'zustand';
import type { PrivilegeReply, RoleReply } from '../login/userApi';
import { emptyAtLoginEnd } from '../loginEnd';
import type { RoleInfo, ShopInfoItem } from '../stores/types';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { standingIn, standingOf } from './standing';

interface Replies {
  roles: RoleReply;
  privileges: PrivilegeReply;
}

interface Choice {
  isChosenRole?: (role: RoleInfo) => boolean;
  isChosenShop?: (shop: ShopInfoItem) => boolean;
}

interface RepliesState extends Choice {
  /** The replies applied last. Equal ones must not undo the role and shop that the user has chosen since. */
  applied?: Partial<Replies>;
  /** The role whose codes are in use until this run has a reply. */
  codesOf?: RoleInfo;
}

export const useReplies = create<RepliesState>()(() => ({}));
emptyAtLoginEnd(useReplies);

/** Has the first reply of this run, which would choose a role and a shop itself, leave what was chosen before it came. */
export const holdChoice = (choice: Choice) =>
  useReplies.setState(({ applied }) => (applied?.roles ? {} : choice));

/** Applies what the user service says of the user, all at once, and has them act in the wanted role. */
export const applyReplies = ({ roles, privileges }: Replies, isWanted?: (role: RoleInfo) => boolean) => {
  const { isChosenShop } = useReplies.getState();
  const { currentRole, ...standing } = standingOf(roles, privileges, isWanted, isChosenShop);
  usePrivilege.setState({
    roleInfoList: standing.currentRoleList,
    principalPrivilegeList: privileges.privilegeList ?? [],
  });
  useReplies.setState({ applied: { roles, privileges } }, true);
  useAuth.setState((auth) => ({
    ...standing,
    currentRole: currentRole ?? auth.currentRole,
    user: { ...auth.user, fUser: roles.user },
  }));
};

/** Has the user act in another of their roles, with the rights that came for it. */
export const applyRole = (role: RoleInfo, privileges: PrivilegeReply) => {
  holdChoice({ isChosenRole: ({ roleId }) => roleId === role.roleId });
  usePrivilege.setState({ principalPrivilegeList: privileges.privilegeList ?? [] });
  useReplies.setState(({ applied }) => ({ applied: { ...applied, privileges }, codesOf: undefined }));
  useAuth.setState(standingIn(role, privileges));
};

/** Has the user act for another of their shops. */
export const applyShop = (shop: ShopInfoItem) => {
  holdChoice({ isChosenShop: ({ shopId }) => shopId === shop.shopId });
  useAuth.getState().setCurrentShopInfo(shop);
};

/** Applies what a refresh brought when it is news. One without any rights is taken for a fault of the service. */
export const applyRefresh = (fresh: Replies) => {
  const { applied, isChosenRole } = useReplies.getState();
  const { loginStatus, currentRole } = useAuth.getState();
  if (loginStatus !== 'login' || !fresh.privileges.privilegeList?.length || isEqual(fresh, applied)) return;
  const { loginStatus: next } = standingOf(fresh.roles, fresh.privileges, isChosenRole);
  // A role without rights must not take the place of the one in which the user works.
  applyReplies(fresh, next === 'login' ? isChosenRole : ({ roleId }) => roleId === currentRole?.roleId);
};
