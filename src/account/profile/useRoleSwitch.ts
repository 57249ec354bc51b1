import { useNavigation } from '@react-navigation/native';
import { type Query, useQueryClient } from '@tanstack/react-query';
import { stepError } from '@/http/stepError';
import { useQueryUserPrivilege } from '@/shell/login/userApi';
import { applyRole } from '@/shell/roles/serviceReplies';
import type { RoleInfo } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';

/** Lets the user act in another of their roles; the app then starts anew on its tabs. */
export const useRoleSwitch = () => {
  const navigation = useNavigation();
  const client = useQueryClient();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();
  return (role: RoleInfo) =>
    withLoading('正在切换角色', async () => {
      const userId = useAuth.getState().user?.shUserId;
      try {
        const privileges = await loadPrivileges({ clientType: 3, roleIdList: [], userId });
        // Requests name the role: what is still on its way for this one is no answer for the next.
        await client.cancelQueries();
        applyRole(role, privileges);
      } catch (error) {
        throw stepError('切换角色失败：', error);
      }
      // Without rights in this role there are no tabs.
      if (useAuth.getState().loginStatus === 'login')
        navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
      // By then the screens of the last role are gone. What serves every role still waits for its answer.
      const unanswered = ({ state }: Query) => state.status === 'pending';
      setTimeout(() =>
        client.refetchQueries({ type: 'active', predicate: unanswered }, { cancelRefetch: false }),
      );
    });
};
