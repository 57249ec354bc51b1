/*
 * Draws the card of one self-check, with its state, period, worksheets and, where allowed, a
 * button to withdraw it. The header and the worksheet chips share one `open`, which goes to the
 * detail screen or, if the task asks for a number of choices, to the options screen first.
 * `isRunning` decides whether the header shows the unfinished count, and `canWithdraw` whether the
 * button is there.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { useRevocationAction } from '@/shell/useRevocationAction';
import { timeText } from '@/task/clock';
import { sealVisit } from '@/task/visit/shopVisit';
import { taskTagNameMap } from '@/task/vocabulary/taskCenterEnums';
import { cn } from '@/ui/cn';
import { Button } from '@/ui/components/button/Button';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { WorksheetChips } from '../WorksheetChips';
import { canWithdraw, isRunning, type SelfCheckTask, selfCheckStates } from './selfCheckTask';

/**
 * The task's members are passed as props of their own, and the component gathers them again into
 * `task` with `hasReviewReport` left out.
 */
interface SelfCheckProps extends SelfCheckTask {
  /** Shows the reviews with the task. */
  hasReviewReport: boolean;
}

/**
 * Widened to plain strings, so that any code from the service can be looked up; an unknown one
 * finds no name.
 */
const cycleNames: Readonly<Record<string, string>> = taskTagNameMap;

/**
 * A cycle without a name gives no tag, and the task's name then has the row to itself. 'MONTHLY'
 * and 'QUARTERLY' get the orange look, the other named cycles the plain one.
 */
const CycleTag = ({ cycle = '' }: { cycle?: string }) => {
  const name = cycleNames[cycle];
  if (!name) return null;
  const isLong = cycle === 'MONTHLY' || cycle === 'QUARTERLY';
  return (
    <Text
      className={cn(
        'rounded px-1.5 text-xs leading-5',
        isLong ? 'bg-orange-wash text-apricot' : 'bg-accent text-caption',
      )}
    >
      {name}
    </Text>
  );
};

/** Until when a task is to be done, by the day. */
const periodOf = ({ beginTime, expiredTime }: SelfCheckTask) =>
  [beginTime, expiredTime].map((time) => timeText(time, 'YYYY/MM/DD') || '-').join(' - ');

/**
 * A component of its own, so that the revocation hook runs just for tasks that show the button;
 * inside `SelfCheck` it could not be called on a condition.
 */
const Withdraw = ({ id }: Pick<SelfCheckTask, 'id'>) => {
  const { onRevocation } = useRevocationAction({ url: '/jx-api/shop/task/self/revocation' });
  return (
    <Button size="sm" variant="outline" className="self-end" onPress={() => onRevocation(id)}>
      <Text>撤回</Text>
    </Button>
  );
};

/** A self-check of the shop, which opens from its state and from each of its worksheets. */
export function SelfCheck({ hasReviewReport, ...task }: SelfCheckProps) {
  const { id: taskId, mustCount } = task;
  const navigation = useNavigation();
  // An unknown or missing status finds no state, hence the optional access below: the card still
  // shows, without a state text.
  const state = selfCheckStates[task.status ?? ''];
  const open = () => {
    // `as const` keeps `from` as the literal 'SHOP' instead of a general string. Both ways onward
    // use these same values.
    const params = { taskId, hasReviewReport, from: 'SHOP' } as const;
    // Missing or 0 means that nothing has to be chosen, so the detail screen opens at once.
    if (!mustCount) {
      navigation.navigate('PatrolTaskDetailStrategy', params);
      return;
    }
    // With a `mustCount` of 3, `selectorNumber` is 3 and `selectionCompleted` starts as false.
    // `callNativeBackUrl` has to name the same detail screen as the direct way above, or the two
    // ways would part.
    const choice = sealVisit({
      ...params,
      callNativeBackUrl: 'PatrolTaskDetailStrategy',
      selectionCompleted: false,
      selectorNumber: mustCount,
      isGrayUser: true,
    });
    navigation.navigate('SupervisorOptions', choice);
  };
  return (
    <View className="mx-3 mb-3 gap-2 rounded-xl bg-white px-3 pb-3">
      <View className="flex-row items-center justify-between">
        <Text className={cn('text-sm font-medium', state?.className)}>{state?.text}</Text>
        <Pressable
          role="button"
          className="min-h-11 flex-row items-center gap-1 active:opacity-60"
          onPress={open}
        >
          <Text className="text-sm text-muted-foreground">{isRunning(task) ? '未完成' : '查看'}</Text>
          {isRunning(task) && <CountPill>{task.noFinishWorksheetCount ?? 0}</CountPill>}
          <Icon name="chevron-small-right" />
        </Pressable>
      </View>
      <View className="flex-row items-center gap-2">
        <CycleTag cycle={task.taskCycleType} />
        <Text numberOfLines={1} className="flex-1 font-bold">
          {task.taskName}
        </Text>
      </View>
      <Text className="text-sm text-caption">任务执行时段：{periodOf(task)}</Text>
      <WorksheetChips
        worksheets={(task.worksheetList ?? []).map(({ worksheetId: id, worksheetName: name }) => ({
          id,
          name,
          open,
        }))}
        isLate={task.status === 'EXPIRED_RUNNING'}
      />
      {canWithdraw(task) && <Withdraw id={taskId} />}
    </View>
  );
}
