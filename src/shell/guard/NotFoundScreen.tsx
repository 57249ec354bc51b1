/*
 * Draws a refusal with up to two buttons. The roles in the login store decide whether a switch is
 * offered, and the caller's prop whether logout is. The switch goes through the run-once hook and
 * waits under a loading mask.
 */
import { Image, View } from 'react-native';
import noPermission from '@/assets/images/no-permission.png';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { withLoading } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { logOut } from '../resetLogin';
import { useSwitchRole } from '../roles/useSwitchRole';
import { useAuth } from '../stores/useAuth';

interface NotFoundScreenProps {
  /** Leaves the logout button out, where another one is near. */
  logout?: boolean;
}

/** Tells that the user may not see a page, with the ways on: another role or another login. */
export function NotFoundScreen({ logout }: NotFoundScreenProps) {
  // Selecting only this list redraws the screen when the list is replaced, not at other changes of
  // the login.
  const roles = useAuth((state) => state.currentRoleList);
  const { switchRole } = useSwitchRole();
  // A set, so that roles of one category count once: '2' and '2' give size 1 and no switch button.
  const categories = new Set(roles.map((role) => role.roleCategory));

  const { run } = useRunOnce();
  const changeRole = () => withLoading('切换角色中', () => switchRole({ isSwitch: true }), { mask: true });

  return (
    <View className="flex-1 items-center justify-center gap-5 bg-white">
      <Image
        source={noPermission}
        className="w-full rounded-lg"
        style={{ height: 150 }}
        resizeMode="contain"
      />
      <Text className="text-muted-foreground">无权限访问</Text>
      {categories.size > 1 && (
        <Button size="sm" className="min-w-30" onPress={() => run(changeRole)}>
          <Text>切换角色</Text>
        </Button>
      )}
      {!logout && (
        <Button size="sm" variant="outline" className="min-w-30" onPress={logOut}>
          <Text>退出登录</Text>
        </Button>
      )}
    </View>
  );
}
