import { useCallback, useEffect } from 'react';
import { useAppState } from '../hooks/useAppState';
import { useQueryV2UserPrivilege, useQueryV2UserRole } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { applyRefresh } from './serviceReplies';

/** Keeps the roles and privileges of a logged-in user fresh: at the start and on every return to the app. */
export const useGlobalPermission = () => {
  const enabled = useAuth(({ user, loginStatus }) => !!user && loginStatus === 'login');
  const userId = useAuth(({ user }) => user?.shUserId);
  const { data: roles, refetch: refetchRoles } = useQueryV2UserRole({ enabled });
  const { data: privileges, refetch: refetchPrivileges } = useQueryV2UserPrivilege({
    enabled,
    params: { clientType: 3, roleIdList: [], userId },
  });

  useEffect(() => {
    if (roles) applyRefresh({ roles });
  }, [roles]);
  useEffect(() => {
    if (privileges) applyRefresh({ privileges });
  }, [privileges]);

  useAppState(
    useCallback(
      (state) => {
        if (state !== 'active' || !enabled) return;
        refetchRoles();
        refetchPrivileges();
      },
      [enabled, refetchRoles, refetchPrivileges],
    ),
  );
};
