import { isEqual } from 'es-toolkit';
import { create } from 'zustand';
import type { PrivilegeReply, RoleReply } from '../login/userApi';
import { emptyAtLoginEnd } from '../loginEnd';
import type { RoleInfo } from '../stores/types';
import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { standingIn, standingOf } from './standing';

interface Replies {
  roles: RoleReply;
  privileges: PrivilegeReply;
}

interface RepliesState {
  /** The replies applied last. Equal ones must not undo the role and shop that the user has chosen since. */
  applied?: Partial<Replies>;
  /** The category that a link or notification asked for before this run had a reply. */
  awaited?: string;
  /** The role whose codes are in use until then. */
  codesOf?: RoleInfo;
}

export const useReplies = create<RepliesState>()(() => ({}));
emptyAtLoginEnd(useReplies);

/** Applies what the user service says of the user, all at once, and has them act in the wanted role. */
export const applyReplies = ({ roles, privileges }: Replies, isWanted?: (role: RoleInfo) => boolean) => {
  const { currentRole, ...standing } = standingOf(roles, privileges, isWanted);
  usePrivilege.setState({
    roleInfoList: standing.currentRoleList,
    principalPrivilegeList: privileges.privilegeList ?? [],
  });
  useReplies.setState({ applied: { roles, privileges }, awaited: undefined, codesOf: undefined });
  useAuth.setState((auth) => ({
    ...standing,
    currentRole: currentRole ?? auth.currentRole,
    user: { ...auth.user, fUser: roles.user },
  }));
};

/** Has the user act in another of their roles, with the rights that came for it. */
export const applyRole = (role: RoleInfo, privileges: PrivilegeReply) => {
  usePrivilege.setState({ principalPrivilegeList: privileges.privilegeList ?? [] });
  useReplies.setState(({ applied }) => ({ applied: { ...applied, privileges }, codesOf: undefined }));
  useAuth.setState(standingIn(role, privileges));
};

/** Applies what a refresh brought when it is news. One without any rights is taken for a fault of the service. */
export const applyRefresh = (fresh: Replies) => {
  const { applied, awaited } = useReplies.getState();
  const { loginStatus, currentRole } = useAuth.getState();
  if (loginStatus !== 'login' || !fresh.privileges.privilegeList?.length || isEqual(fresh, applied)) return;
  const isAwaited = ({ roleCategory }: RoleInfo) => roleCategory === awaited;
  const { loginStatus: next } = standingOf(fresh.roles, fresh.privileges, isAwaited);
  // A role without rights must not take the place of the one in which the user works.
  applyReplies(fresh, next === 'login' ? isAwaited : ({ roleId }) => roleId === currentRole?.roleId);
};
