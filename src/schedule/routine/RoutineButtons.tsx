import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import type { RoutineTaskItem } from './routineTask';
import { useRoutineActions } from './useRoutineActions';

interface ActionProps {
  title: string;
  isMain?: boolean;
  /** Greyed. It still takes the presses, which would go to the card beneath; the action ignores them. */
  isBusy?: boolean;
  onPress: () => void;
}

export const Action = ({ title, isMain, isBusy, onPress }: ActionProps) => (
  <Button
    size="sm"
    variant="outline"
    aria-busy={isBusy}
    className={cn('border-azure', isMain && 'bg-azure', isBusy && 'opacity-50')}
    onPress={onPress}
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
          <Action isMain title="接受" isBusy={isBusy} onPress={accept} />
          <Action title="拒绝" isBusy={isBusy} onPress={reject} />
        </>
      )}
      {children}
      {canReport && (
        <>
          <Action title="更新进度" isBusy={isBusy} onPress={updateProgress} />
          <Action isMain title="完成任务" isBusy={isBusy} onPress={finish} />
        </>
      )}
    </View>
  );
}
