import { useNavigation } from '@react-navigation/native';
import { stepError } from '@/http/stepError';
import { useQueryUserPrivilege } from '@/shell/login/userApi';
import { applyRole } from '@/shell/roles/serviceReplies';
import type { RoleInfo } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';

/** Lets the user act in another of their roles; the app then starts anew on its tabs. */
export const useActAs = () => {
  const navigation = useNavigation();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();
  return (role: RoleInfo) =>
    withLoading('正在切换角色', async () => {
      const userId = useAuth.getState().user?.shUserId;
      try {
        applyRole(role, await loadPrivileges({ clientType: 3, roleIdList: [], userId }));
      } catch (error) {
        throw stepError('切换角色失败：', error);
      }
      // Without rights in this role there are no tabs.
      if (useAuth.getState().loginStatus === 'login')
        navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
    });
};
