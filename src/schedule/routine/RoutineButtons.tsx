import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import type { RoutineTaskItem } from './routineTask';
import { useRoutineActions } from './useRoutineActions';

interface ActionProps {
  title: string;
  isMain?: boolean;
  disabled?: boolean;
  onPress: () => void;
}

export const Action = ({ title, isMain, ...props }: ActionProps) => (
  <Button
    size="sm"
    variant="outline"
    className={isMain ? 'border-azure bg-azure' : 'border-azure'}
    {...props}
  >
    <Text className={isMain ? 'text-sm text-white' : 'text-sm text-azure'}>{title}</Text>
  </Button>
);

interface RoutineButtonsProps {
  task: RoutineTaskItem;
  handleUpdate?: () => unknown;
  /** Stands between the answers to a new task and the reports on one that is under way. */
  children?: ReactNode;
}

/** What the user can do with a routine task now. */
export function RoutineButtons({ task, handleUpdate, children }: RoutineButtonsProps) {
  const { canAnswer, canReport, isBusy, accept, reject, updateProgress, finish } = useRoutineActions(
    task,
    handleUpdate,
  );
  return (
    <View className="flex-row flex-wrap justify-end gap-2">
      {canAnswer && (
        <>
          <Action isMain title="接受" disabled={isBusy} onPress={accept} />
          <Action title="拒绝" disabled={isBusy} onPress={reject} />
        </>
      )}
      {children}
      {canReport && (
        <>
          <Action title="更新进度" disabled={isBusy} onPress={updateProgress} />
          <Action isMain title="完成任务" disabled={isBusy} onPress={finish} />
        </>
      )}
    </View>
  );
}
