import { useCallback } from 'react';
import { hideLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useQueryUserPrivilege, useQueryUserRole } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { initUserPrivilege, initUserRole, switchUserRole } from './permissionHooks';
import { countAsReceived } from './serviceReplies';

/** Loads roles and privileges at the end of a login, or again to act in a role of another category. */
export const useSwitchRole = () => {
  const { mutateAsync: loadRoles } = useQueryUserRole();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();

  const switchRole = useCallback(
    async ({ isSwitch = false } = {}) => {
      const { currentRole: before, token } = useAuth.getState();
      // A reply that comes after the sign-out must not bring the user back.
      const isOver = () => useAuth.getState().token !== token;

      const roles = await loadRoles();
      if (isOver()) return hideLoading();
      const roleList = initUserRole(roles);
      countAsReceived({ roles });
      if (!roles.shopInfoList?.length || !roleList.length) {
        useAuth.getState().setLogined('noPrivilege');
        return hideLoading();
      }
      const other = roleList.find(({ roleCategory }) => roleCategory !== before?.roleCategory);
      if (isSwitch && other) {
        useAuth.getState().setCurrentRole(other);
        switchUserRole(other);
      }
      const userId = useAuth.getState().user?.shUserId;
      const privileges = await loadPrivileges({ clientType: 3, roleIdList: [], userId });
      if (isOver()) return hideLoading();
      initUserPrivilege(privileges);
      countAsReceived({ roles, privileges });
    },
    [loadRoles, loadPrivileges],
  );
  return { switchRole };
};
