import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { switchUserRole } from './permissionHooks';

/** The category that a link or notification asked for before this run had a privilege reply. */
let awaited: string | undefined;

const findRole = (category: string) =>
  useAuth.getState().currentRoleList.find((role) => role.roleCategory === category);

/**
 * Makes the user's first role of a category the current one: a link or notification may be meant for another
 * role than the one in use. Right after a start the codes of other roles are not known yet; the stored ones
 * then stay, and the first refresh, which would choose a role itself, takes this one.
 */
export const actInCategory = (category?: string | null) => {
  const role = category && findRole(category);
  if (!role) return;
  useAuth.getState().setCurrentRole(role);
  if (usePrivilege.getState().principalPrivilegeList.length > 0) switchUserRole(role);
  else awaited = category;
};

/** Puts the role that was asked for at the start in place of the one that a refresh has chosen. */
export const takeAwaitedRole = () => {
  const role = awaited && findRole(awaited);
  if (role) useAuth.getState().setCurrentRole(role);
  forgetAwaitedRole();
};

export const forgetAwaitedRole = () => {
  awaited = undefined;
};
