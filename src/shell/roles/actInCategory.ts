import { useAuth } from '../stores/useAuth';
import { usePrivilege } from '../stores/usePrivilege';
import { switchUserRole } from './permissionHooks';
import { holdChoice, useReplies } from './serviceReplies';

/**
 * Makes the user's first role of a category the current one: a link or notification may be meant for another
 * role than the one in use. Right after a start the codes of other roles are not known yet; the stored ones
 * then stay until the first refresh.
 */
export const actInCategory = (category?: string | null) => {
  const { currentRole, currentRoleList, setCurrentRole } = useAuth.getState();
  const role = category && currentRoleList.find(({ roleCategory }) => roleCategory === category);
  if (!role) return;
  setCurrentRole(role);
  holdChoice({ isChosenRole: ({ roleCategory }) => roleCategory === category });
  if (usePrivilege.getState().principalPrivilegeList.length > 0) switchUserRole(role);
  else {
    const { codesOf = currentRole } = useReplies.getState();
    useReplies.setState({ codesOf: codesOf?.roleCategory === category ? undefined : codesOf });
  }
};
