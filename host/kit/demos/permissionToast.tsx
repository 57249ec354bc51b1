/*
 * Shows the notice that explains why a permission is asked for; it appears on the press, not when
 * the page is drawn.
 */
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { showPermissionToast } from '@/ui/components/toastOverlay/permissionToast';
import type { Demo } from '..';

export const demo: Demo = {
  title: '权限说明',
  draw: () => (
    <View className="flex-1 justify-center p-6">
      <Button
        onPress={() =>
          showPermissionToast({
            title: '权限申请',
            describe: '想访问您的通知权限，用于即将过期任务提醒、任务抄送提醒等场景。',
            duration: 0,
          })
        }
      >
        <Text>请求通知权限</Text>
      </Button>
    </View>
  ),
};
