/*
 * Draws the user, their roles and their shop straight from the auth store, so a switch or logout
 * shows here as soon as the store changes. Pressing another role hands it to the role switch,
 * while the logout button asks for confirmation first. Both go through one shared `run`, which
 * drops a press made while earlier work is unfinished. The shop row only navigates and needs no
 * such guard.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, ScrollView, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAuth } from '@/shell/stores/useAuth';
import { Button } from '@/ui/components/button/Button';
import { showModal } from '@/ui/components/modal/showModal';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { useLogout } from '../useLogout';
import { useRoleSwitch } from '../useRoleSwitch';

/** Who is logged in, in which role, with the ways to another role and out. */
export function ProfileScreen() {
  const navigation = useNavigation();
  const { top } = useSafeAreaInsets();
  // One selector per value: the screen redraws when one of these changes, not on every change of
  // the store.
  const user = useAuth((state) => state.user);
  const shop = useAuth((state) => state.currentShopInfo);
  const roles = useAuth((state) => state.currentRoleList);
  const current = useAuth((state) => state.currentRole);
  const switchRole = useRoleSwitch();
  const logout = useLogout();
  const { run } = useRunOnce();

  // Runs as a whole inside `run`, so the open question counts as unfinished work too and a second
  // press does not stack another.
  const confirmLogout = async () => {
    const { confirm } = await showModal({ title: '提示', content: '是否确认退出登录？' });
    if (confirm) await logout();
  };

  // The top inset is added to the padding to keep the content below the status bar: an inset of 47
  // gives 71. The round badge shows the first character of the nickname, 周 for 周敏, and Z when the
  // name is missing or empty.
  return (
    <ScrollView
      className="flex-1 bg-page"
      contentContainerClassName="gap-3 p-4"
      contentContainerStyle={{ paddingTop: top + 24 }}
    >
      <View className="flex-row items-center gap-3 pb-3">
        <View className="size-14 items-center justify-center rounded-full bg-primary">
          <Text className="text-xl font-medium text-white">{user?.nickName?.[0] ?? 'Z'}</Text>
        </View>
        <View className="flex-1 gap-1">
          <Text className="text-lg font-medium">{user?.nickName}</Text>
          <Text className="text-sm text-muted-foreground">{user?.mobile}</Text>
        </View>
      </View>
      <View className="rounded-xl bg-white px-4">
        {roles.map((role) => {
          // Compared by id, since the current role need not be the same object as its entry in the
          // list. With current id 1 and roles 1 and 2, row 1 is disabled and row 2 offers the
          // switch. Without a current role, rows with an id can all be pressed.
          const isCurrent = role.roleId === current?.roleId;
          return (
            <Pressable
              key={role.roleId}
              accessibilityRole="button"
              className="min-h-13 flex-row items-center justify-between gap-3 py-2 active:opacity-60"
              disabled={isCurrent}
              onPress={() => run(() => switchRole(role))}
            >
              <Text className="flex-1">{role.roleName}</Text>
              <Text className={isCurrent ? 'text-sm text-primary' : 'text-sm text-muted-foreground'}>
                {isCurrent ? '当前角色' : '切换'}
              </Text>
            </Pressable>
          );
        })}
      </View>
      {shop?.shopName ? (
        <Pressable
          accessibilityRole="button"
          className="min-h-13 flex-row items-center justify-between gap-3 rounded-xl bg-white px-4 active:opacity-60"
          onPress={() => navigation.navigate('ShopSelection')}
        >
          <Text className="flex-1" numberOfLines={1}>
            {shop.shopName}
          </Text>
          <Text className="text-sm text-muted-foreground">切换</Text>
        </Pressable>
      ) : null}
      <Button variant="outline" className="mt-3 rounded-xl border-0" onPress={() => run(confirmLogout)}>
        <Text className="text-danger">退出登录</Text>
      </Button>
    </ScrollView>
  );
}
