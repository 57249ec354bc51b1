import { useNavigation } from '@react-navigation/native';
import { useQueryUserPrivilege } from '@/shell/login/userApi';
import { initUserPrivilege } from '@/shell/roles/permissionHooks';
import type { RoleInfo } from '@/shell/stores/types';
import { useAuth } from '@/shell/stores/useAuth';
import { showLoading } from '@/ui/components/toastOverlay/toastOverlay';

/** Lets the user act in another of their roles; the app then starts anew on its tabs. */
export const useRoleSwitch = () => {
  const navigation = useNavigation();
  const { mutateAsync: loadPrivileges } = useQueryUserPrivilege();
  return async (role: RoleInfo) => {
    const { setCurrentRole, user } = useAuth.getState();
    showLoading({ title: '正在切换角色', mask: true, durations: 0 });
    setCurrentRole(role);
    const privileges = await loadPrivileges({ clientType: 3, roleIdList: [], userId: user?.shUserId });
    initUserPrivilege(privileges);
    navigation.reset({ index: 0, routes: [{ name: 'Main' }] });
  };
};
