/*
 * Draws the card of one patrol, or of a shop's patrols when the task has items. The task's fields
 * arrive as flat props and are gathered again into one object, from which patrolActions, together
 * with the system's sign-in rule, derives the buttons at the foot. Presses on these and on the
 * rows go to usePatrolActions, transfers to useCardTransfer, which also supplies the sheets drawn
 * last. The isShow flags only hide parts of the card; they don't change what can be done.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { CallButton } from '@/components/CallButton';
import { LevelTag } from '@/diagnosis/LevelTag';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { timeText } from '@/task/clock';
import { ScoreText } from '@/task/ScoreText';
import { CardButton } from '@/task/visit/CardButton';
import { isGroupSignIn, PatrolAction, patrolActions } from '@/task/visit/patrolRules';
import type { PatrolTask } from '@/task/visit/patrolTask';
import { shopTypeNames } from '@/task/vocabulary/shopTypeNames';
import { systemSignOf } from '@/task/vocabulary/signTypes';
import { TaskSubType, TaskType } from '@/task/vocabulary/taskCommonEnums';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { isTransferable, SubTaskRows } from './SubTaskRows';
import { useCardTransfer } from './useCardTransfer';
import { usePatrolActions } from './usePatrolActions';

export { ESign } from '@/task/vocabulary/signTypes';

/**
 * Since the task is spread over the props, memo compares it field by field: a new object with the
 * same values doesn't redraw the card, but a new items array does.
 */
interface InspectionProps extends PatrolTask {
  isShowHeadStatus?: boolean;
  isShowShopId?: boolean;
  /**
   * A shop type without a known name is shown by its code.
   */
  isShowShopType?: boolean;
  /**
   * The number is the manager's, or the shop's if that is missing or empty.
   */
  isShowCallTelephone?: boolean;
  isShowTime?: boolean;
  /**
   * Adds a line with the same expiredTime that ends the period above, this time with seconds.
   */
  isShowCarryOutEndTime?: boolean;
  isShowAddress?: boolean;
  className?: string;
  /** Loads the list anew after a task was offered to somebody else. */
  onRefresh?: () => void;
  /** The card is a second-party auditor's. */
  isSecondAudit?: boolean;
}

/**
 * Text and colour by status. The groups' single rows are drawn elsewhere and don't use it.
 */
const statusTexts: Readonly<Record<string, [text: string, className: string]>> = {
  WAITING_START: ['待开始', 'text-primary'],
  RUNNING: ['进行中', 'text-grass'],
  AUDITING: ['已提交', 'text-primary'],
  COMPLETED: ['已完成', 'text-primary'],
  CANCELED: ['已作废', 'text-placeholder'],
  EXPIRED: ['已过期', 'text-placeholder'],
  EXPIRED_RUNNING: ['逾期进行中', 'text-honey'],
  TRANSFER_AUDIT: ['转办审核中', 'text-primary'],
  WAITING_CONFIRM_ARRIVE: ['待确认到店', 'text-primary'],
};

const minuteOf = (time?: string) => timeText(time, 'YYYY/MM/DD HH:mm');

const Head = ({ status, taskSubType, alarmLevel }: PatrolTask) => {
  // A missing or unknown status falls back to an empty pair, so the text is blank while the row
  // keeps its height.
  const [text, className] = statusTexts[status ?? ''] ?? [];
  return (
    <View className="min-h-6 flex-row items-center pb-2">
      {taskSubType === TaskSubType.Diagnostic && (
        <>
          <LevelTag isGrayUser level={alarmLevel} />
          <Text className="text-sm text-muted-foreground">（诊断任务）</Text>
        </>
      )}
      <Text className={cn('ml-auto text-sm', className)}>{text}</Text>
    </View>
  );
};

/**
 * Takes undefined, as a review may lack its taskName; the line is then drawn empty.
 */
const Line = ({ children }: { children: string | undefined }) => (
  <Text className="pt-1 text-sm text-muted-foreground">{children}</Text>
);

/** A patrol, or a shop's patrols together, with what the user can do about them. */
export const Inspection = memo(function Inspection({
  isShowHeadStatus = true,
  isShowShopId = true,
  isShowShopType = true,
  isShowCallTelephone = true,
  isShowTime = true,
  isShowCarryOutEndTime = false,
  isShowAddress = true,
  isSecondAudit = false,
  className,
  onRefresh,
  ...task
}: InspectionProps) {
  // A single patrol has no items and so gets neither rows nor sheets.
  const items = task.items ?? [];
  // Read through a selector, so the card is redrawn when the rule changes, for instance once the
  // configuration arrives. The same value decides the buttons and whether the rows are locked,
  // which keeps the two in step.
  const systemSign = useSystemConfigStore(systemSignOf);
  // While one action runs, all buttons at the foot are disabled, but only the pressed one shows
  // that it is busy.
  const { isBusy, pressed, act, patrolItem } = usePatrolActions(task, isSecondAudit);
  // The sheets are drawn only while at least one item can be transferred, so a card without such
  // an item doesn't carry them.
  const { startTransfer, sheets } = useCardTransfer(onRefresh);
  // A score of 0 hides its row like a missing one. The double negation there matters: a bare 0
  // would be rendered as text outside a Text, which React Native refuses.
  const { shopId, shopName, shopType, beginTime, expiredTime, diagnosticWeightScore } = task;
  // Each action serves as the key of its button and is looked up in PatrolAction for the label.
  // With no actions the whole row is left out.
  const actions = patrolActions(task, systemSign);

  return (
    <View className={cn('mb-3 rounded-xl bg-white p-3', className)}>
      {isShowHeadStatus && <Head {...task} />}
      <View className="flex-row items-start gap-3">
        <Text className="flex-1 font-semibold">
          {isShowShopId && `${shopId ?? ''} `}
          {shopName}
          {isShowShopType && shopType && `（${shopTypeNames[shopType] ?? shopType}）`}
        </Text>
        {isShowCallTelephone && <CallButton number={task.shopManagerPhoneNumber || task.shopPhone} />}
      </View>
      {isShowTime && <Line>{`执行时段：${minuteOf(beginTime)}-${minuteOf(expiredTime)}`}</Line>}
      {task.taskSubType === TaskSubType.Diagnostic && !!diagnosticWeightScore && (
        <View className="flex-row items-center justify-between pt-1">
          <Text className="text-sm text-muted-foreground">检查得分</Text>
          <ScoreText score={diagnosticWeightScore} />
        </View>
      )}
      {task.taskType === TaskType.Review && <Line>{task.taskName}</Line>}
      {isShowCarryOutEndTime && (
        <Line>{`执行截止时间：${timeText(expiredTime, 'YYYY/MM/DD HH:mm:ss')}`}</Line>
      )}
      {isShowAddress && (
        <View className="flex-row items-start gap-1 pt-1">
          <Icon name="location" className="mt-0.5 size-4 fill-muted-foreground" />
          <Text className="flex-1 text-sm text-muted-foreground">{task.shopAddress}</Text>
        </View>
      )}
      {items.length > 0 && (
        <SubTaskRows
          items={items}
          isLocked={isGroupSignIn(items, systemSign)}
          onTransfer={startTransfer}
          onPatrol={patrolItem}
        />
      )}
      {actions.length > 0 && (
        <View className="flex-row justify-end gap-2 pt-3">
          {actions.map((action) => (
            <CardButton
              key={action}
              label={PatrolAction[action]}
              isQuiet={action === PatrolAction.撤回}
              isBusy={isBusy && action === pressed}
              disabled={isBusy}
              onPress={() => act(action)}
            />
          ))}
        </View>
      )}
      {items.some(isTransferable) && sheets}
    </View>
  );
});
