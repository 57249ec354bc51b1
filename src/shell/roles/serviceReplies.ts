import { isEqual } from 'es-toolkit';
import type { PrivilegeReply, RoleReply } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { forgetAwaitedRole, takeAwaitedRole } from './actInCategory';
import { initUserPrivilege, initUserRole } from './permissionHooks';

interface Replies {
  roles?: RoleReply;
  privileges?: PrivilegeReply;
}

/** The replies that were applied last. An equal one must not undo the role and shop chosen since. */
let applied: Replies = {};

/** Counts the replies that a role switch or login has applied itself. */
export const countAsApplied = (replies: Replies) => {
  applied = replies;
  forgetAwaitedRole();
};

/** Applies what a refresh brought when it differs from what was applied last. */
export const applyRefresh = (fresh: Replies) => {
  const { user, loginStatus } = useAuth.getState();
  const next = { ...applied, ...fresh };
  // A reply that comes after the sign-out would log the user in again.
  if (!user || loginStatus !== 'login' || isEqual(next, applied)) return;
  applied = next;
  if (next.roles) {
    initUserRole(next.roles);
    takeAwaitedRole();
  }
  if (next.privileges?.privilegeList?.length) {
    initUserPrivilege(next.privileges);
    if (next.roles) forgetAwaitedRole();
  }
};
