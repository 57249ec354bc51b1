/*
 * Asks for the roles first and the privileges second, then hands both replies to applyReplies
 * together, so that the stores change only once both requests have succeeded.
 */
import { useCallback } from 'react';
import { useQueryUserPrivilege, useQueryUserRole } from '../login/userApi';
import type { RoleInfo } from '../stores/types';
import { useAuth } from '../stores/useAuth';
import { applyReplies } from './serviceReplies';
import { knownRoles } from './standing';

/** Loads roles and privileges at the end of a login, or again to act in a role of another category. */
export const useSwitchRole = () => {
  const { mutateAsync: loadRoles } = useQueryUserRole();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();

  const switchRole = useCallback(
    async ({ isSwitch = false } = {}) => {
      const { currentRole: before, user } = useAuth.getState();
      // Without isSwitch this matches no role, and standingOf falls back to firstRole.
      const isOther = ({ roleCategory }: RoleInfo) => isSwitch && roleCategory !== before?.roleCategory;

      const roles = await loadRoles();
      // With no shop or no known role, privileges stay empty, which standingOf turns into
      // 'noPrivilege'.
      const mayEnter = roles.shopInfoList?.length && knownRoles(roles).length;
      const privileges = mayEnter
        ? await loadPrivileges({ clientType: 3, roleIdList: [], userId: user?.shUserId })
        : {};
      applyReplies({ roles, privileges }, isOther);
    },
    [loadRoles, loadPrivileges],
  );
  return { switchRole };
};
