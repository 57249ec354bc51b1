import { Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { NotFoundScreen } from '@/shell/guard/NotFoundScreen';
import { useRoleKinds } from '@/shell/roles/permissionHooks';
import { useAuth } from '@/shell/stores/useAuth';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { Poweroff } from '@/ui/icons/player';
import { useLogout } from '../useLogout';
import { MemberCard } from './MemberCard';
import { Menu } from './Menu';
import { showRoleSelectPopup } from './showRoleSelectPopup';
import { useActAs } from './useActAs';
import { useClearCache } from './useClearCache';

/** Who is logged in, with the ways to another role, to the account and out. */
function Profile() {
  const { top } = useSafeAreaInsets();
  const user = useAuth((state) => state.user);
  const switchRole = useActAs();
  const logout = useLogout();
  const clearCache = useClearCache();
  const { run } = useRunOnce();

  const chooseRole = async () => {
    if (useAuth.getState().currentRoleList.length === 1) return;
    const role = await showRoleSelectPopup();
    if (role) await switchRole(role);
  };
  const confirmLogout = async () => {
    const { confirm } = await showModal({ title: '提示', content: '是否确认退出登录？' });
    if (confirm) await withLoading('正在退出', () => logout());
  };

  return (
    <View className="flex-1 bg-page">
      <View className="absolute inset-x-0 top-0 rounded-b-3xl bg-primary" style={{ height: top + 170 }} />
      <ScrollView
        contentContainerClassName="gap-4 px-4 pb-6"
        contentContainerStyle={{ paddingTop: top + 12 }}
      >
        <View className="flex-row items-center gap-3">
          <View className="size-14 items-center justify-center rounded-full bg-white">
            <Text className="text-xl font-medium text-primary">{[...(user?.nickName ?? '')][0] ?? 'Z'}</Text>
          </View>
          <View className="flex-1 gap-1">
            <Text className="text-lg font-medium text-white" numberOfLines={1}>
              {user?.nickName}
            </Text>
            <Text className="text-sm text-white">{user?.mobile}</Text>
          </View>
          <Pressable
            role="button"
            aria-label="退出登录"
            className="size-11 items-center justify-center active:opacity-60"
            onPress={() => run(confirmLogout)}
          >
            <Poweroff />
          </Pressable>
        </View>
        <MemberCard onSwitchRole={() => run(chooseRole)} />
        <Menu onClearCache={() => run(clearCache)} />
      </ScrollView>
    </View>
  );
}

/** The last tab of every role. */
export function ProfileScreen() {
  const { isBrandStaff, isShopStaff } = useRoleKinds();
  const privileges = useAuth(({ currentPrivilege }) => currentPrivilege);
  const shopCode = isShopStaff ? '$store$app$me' : '$app$disinfection$me';
  return privileges.includes(isBrandStaff ? '$app$me' : shopCode) ? <Profile /> : <NotFoundScreen />;
}
