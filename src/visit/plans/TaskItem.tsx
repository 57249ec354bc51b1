/*
 * Draws one plan as a card that can be swiped, and carries out what the user does with it. A
 * running plan is opened by its button, any other by pressing the card. `isOwnOpen` decides for
 * the signed-in user both whether the edit button is there and whether the swipe action does
 * anything. Opening and editing lead to web pages with the plan's id, while cancelling calls the
 * service and then has the list loaded again.
 */
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { Pressable, View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { useSuperiorCancelPlan } from '@/task/taskApi/routineTasks';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { SwipeAction } from '@/ui/components/swipeAction/SwipeAction';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import type { PatrolPlan } from '../supervisorApi/plans';
import { isOwnOpen, statusLine } from './planRules';

interface TaskItemProps {
  task: PatrolPlan;
  /** Told that the plan was cancelled, or may have been. */
  handleRefresh: () => void;
}

/**
 * A state that is missing here, such as FINISHED, adds no class and keeps the text's usual colour.
 */
const looks: Readonly<Record<string, string>> = {
  WAIT_START: 'text-warning',
  PROCESS: 'text-muted-foreground',
};

/** A plan with what the user may do about it; a swipe to the left uncovers its cancellation. */
export const TaskItem = memo(function TaskItem({ task, handleRefresh }: TaskItemProps) {
  const navigation = useNavigation();
  // Selects the finished yes or no rather than the user, so other changes of the user do not draw
  // every card again.
  const mayChange = useAuth(({ user }) => isOwnOpen(task, user?.shUserId));
  const { mutateAsync: cancelPlan } = useSuperiorCancelPlan();
  const { run } = useRunOnce();
  // A plan without a status counts as neither running nor open: the card itself can be pressed,
  // and there is nothing to edit or cancel.
  const { id: planId, status = '' } = task;
  const isRunning = status === 'PROCESS';

  const openPlan = () => navigation.navigate('WebView', { url: '/patrol/planList/planDetail', planId });
  const edit = () => navigation.navigate('WebView', { url: '/tasks/patrol/create', form: 'RN', planId });
  // `run` keeps a second press from sending another cancellation while the first is under way.
  const cancel = () =>
    run(async () => {
      // There is no catch: a failure skips the toast, still refreshes the list, and then passes on
      // to `run`.
      try {
        await cancelPlan({ id: planId });
        showToast({ title: '取消计划成功' });
      } finally {
        // The reply alone may have been lost.
        handleRefresh();
      }
    });

  return (
    <View className="mx-3 mb-3">
      <SwipeAction
        enableLeftSwipe={false}
        rightActionClassName={mayChange ? 'bg-label' : 'bg-disabled'}
        rightAction={<Text className="text-sm text-white">取消计划</Text>}
        onRightAction={mayChange ? cancel : undefined}
      >
        <Pressable
          // The buttons inside could not be reached by a screen reader.
          accessible={!isRunning && !mayChange}
          className={cn('-m-3 gap-2 p-3', !isRunning && 'active:opacity-60')}
          onPress={isRunning ? undefined : openPlan}
        >
          <View className="flex-row items-start gap-2">
            <Text className={cn('shrink font-medium', status === 'FINISHED' && 'text-muted-foreground')}>
              {task.name}
            </Text>
            {task.planType === 1 && (
              <Text className="shrink-0 rounded bg-azure-wash px-1.5 text-xs leading-6 text-azure">
                视频云巡检
              </Text>
            )}
          </View>
          <View className="min-h-9 flex-row items-center gap-2">
            <Text className={cn('flex-1 text-sm', looks[status])}>{statusLine(task)}</Text>
            {mayChange && (
              <Button size="sm" variant="outline" onPress={edit}>
                <Text>编辑</Text>
              </Button>
            )}
            {isRunning && (
              <Button size="sm" onPress={openPlan}>
                <Text>去巡检</Text>
              </Button>
            )}
          </View>
        </Pressable>
      </SwipeAction>
    </View>
  );
});
