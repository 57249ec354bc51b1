import { TimeoutError, withTimeout } from 'es-toolkit';
import { useCallback } from 'react';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useQueryUserPrivilege, useQueryUserRole } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { initUserPrivilege, initUserRole, switchUserRole } from './permissionHooks';
import { countAsReceived } from './serviceReplies';

/** Requests have no end of their own, and the loader that covers the app meanwhile offers no way out. */
const patience = 30_000;

const toldWhenLate = (error: unknown) => {
  if (error instanceof TimeoutError) {
    showToast({ title: '网络超时，请稍后重试', position: 'bottom', icon: 'none' });
  }
  throw error;
};

/** Loads roles and privileges at the end of a login, or again to act in a role of another category. */
export const useSwitchRole = () => {
  const { mutateAsync: loadRoles } = useQueryUserRole();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();

  const load = useCallback(
    async (isSwitch: boolean) => {
      const { currentRole: before, token } = useAuth.getState();
      // A reply that comes after the sign-out must not bring the user back.
      const isOver = () => useAuth.getState().token !== token;

      const roles = await loadRoles();
      if (isOver()) return;
      const roleList = initUserRole(roles);
      countAsReceived({ roles });
      if (!roles.shopInfoList?.length || !roleList.length) {
        useAuth.getState().setLogined('noPrivilege');
        return;
      }
      const other = roleList.find(({ roleCategory }) => roleCategory !== before?.roleCategory);
      if (isSwitch && other) {
        useAuth.getState().setCurrentRole(other);
        switchUserRole(other);
      }
      const userId = useAuth.getState().user?.shUserId;
      const privileges = await loadPrivileges({ clientType: 3, roleIdList: [], userId });
      if (isOver()) return;
      initUserPrivilege(privileges);
      countAsReceived({ roles, privileges });
    },
    [loadRoles, loadPrivileges],
  );

  const switchRole = useCallback(
    ({ isSwitch = false } = {}) => withTimeout(() => load(isSwitch), patience).catch(toldWhenLate),
    [load],
  );
  return { switchRole };
};
