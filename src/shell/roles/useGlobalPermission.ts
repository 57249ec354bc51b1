import { useCallback, useEffect } from 'react';
import { useRefetchOnReturn } from '../loaders/useRefetchOnReturn';
import { useQueryV2UserPrivilege, useQueryV2UserRole } from '../login/userApi';
import { useAuth } from '../stores/useAuth';
import { applyRefresh } from './serviceReplies';

/** Keeps the roles and privileges of a logged-in user fresh: at the start and on every return to the app. */
export const useGlobalPermission = () => {
  const enabled = useAuth(({ user, loginStatus }) => !!user && loginStatus === 'login');
  const userId = useAuth(({ user }) => user?.shUserId);
  const roles = useQueryV2UserRole({ enabled });
  const privileges = useQueryV2UserPrivilege({
    enabled,
    params: { clientType: 3, roleIdList: [], userId },
  });

  // One without the other says nothing: a role that is new has no codes among the old ones.
  const isComplete = [roles, privileges].every(({ isSuccess, isFetching }) => isSuccess && !isFetching);
  useEffect(() => {
    if (isComplete && roles.data && privileges.data)
      applyRefresh({ roles: roles.data, privileges: privileges.data });
  }, [isComplete, roles.data, privileges.data]);

  const { refetch: refetchRoles } = roles;
  const { refetch: refetchPrivileges } = privileges;
  const refetch = useCallback(() => {
    refetchRoles();
    refetchPrivileges();
  }, [refetchRoles, refetchPrivileges]);
  useRefetchOnReturn(refetch, enabled);
};
