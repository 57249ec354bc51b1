import { isEqual } from 'es-toolkit';
import type { PrivilegeReply, RoleReply } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { forgetAwaitedRole, takeAwaitedRole } from './actInCategory';
import { initUserPrivilege, initUserRole } from './permissionHooks';

interface Replies {
  roles?: RoleReply;
  privileges?: PrivilegeReply;
}

/** The last replies. An equal one must not undo the role and shop that the user has chosen since. */
let received: Replies = {};

/** Counts the replies that a login or role switch has applied itself. */
export const countAsReceived = (replies: Replies) => {
  received = replies;
  forgetAwaitedRole();
};

/**
 * Applies what a refresh brought when it is news. Role and codes must belong together, so the first reply of
 * a run waits for the other one.
 */
export const applyRefresh = (fresh: Replies) => {
  const { user, loginStatus } = useAuth.getState();
  // A reply that comes after the sign-out would log the user in again.
  if (!user || loginStatus === 'logout' || loginStatus === 'loading') return;
  const next = { ...received, ...fresh };
  if (isEqual(next, received)) return;
  received = next;
  if (!next.roles || !next.privileges) return;
  initUserRole(next.roles);
  takeAwaitedRole();
  if (next.privileges.privilegeList?.length) initUserPrivilege(next.privileges);
};
