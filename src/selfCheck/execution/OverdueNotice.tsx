/*
 * Draws a warning strip as soon as one worksheet of the task has `supportOverdue` set, and nothing
 * otherwise.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Text } from '@/ui/components/text/Text';
import { useSelfStore } from '../useSelfStore';

/** Says that worksheets which cannot be late close the task. */
export const OverdueNotice = memo(function OverdueNotice() {
  // Before worksheets are loaded the result is undefined, which hides the strip as well.
  const isNeeded = useSelfStore(({ selfTaskDetail }) =>
    selfTaskDetail.worksheets?.some(({ supportOverdue }) => supportOverdue),
  );
  if (!isNeeded) return null;
  return (
    <View className="flex-row items-center gap-1 bg-orange-wash px-2 py-1">
      <AppIcon name="warn" className="size-4 fill-orange" />
      <Text className="shrink text-xs leading-4 text-orange">
        请在任务结束前提交不可预期的检查表，否则此任务将直接关闭。
      </Text>
    </View>
  );
});
