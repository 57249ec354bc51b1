import { useNavigation } from '@react-navigation/native';
import { stepError } from '@/http/stepError';
import { useQueryUserPrivilege } from '@/shell/login/userApi';
import { initUserPrivilege } from '@/shell/roles/permissionHooks';
import type { RoleInfo } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { Toast } from '@/ui/components/toast/Toast';

/** Lets the user act in another of their roles; the app then starts anew on its tabs. */
export const useRoleSwitch = () => {
  const navigation = useNavigation();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();
  return async (role: RoleInfo) => {
    const { setCurrentRole, user } = useAuth.getState();
    Toast.loading({ message: '正在切换角色', overlay: true });
    setCurrentRole(role);
    try {
      initUserPrivilege(await loadPrivileges({ clientType: 3, roleIdList: [], userId: user?.shUserId }));
    } catch (error) {
      throw stepError('切换角色失败：', error);
    }
    navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
  };
};
