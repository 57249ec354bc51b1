import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { TaskStatus } from '@/task/taskApi/rectificationApi';
import { cn } from '@/ui/cn';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { isInTransfer } from './patrolRules';
import type { PatrolSubTask } from './patrolTask';
import { StrategyTransferTag } from './StatusTag';

interface LinkProps {
  label: string;
  disabled?: boolean;
  onPress: () => void;
}

const Link = ({ label, disabled, onPress }: LinkProps) => (
  <Pressable
    role="button"
    disabled={disabled}
    hitSlop={{ top: 12, bottom: 12, left: 4, right: 4 }}
    className="px-1 active:opacity-60"
    onPress={onPress}
  >
    <Text className={cn('text-sm text-primary', disabled && 'text-disabled')}>{label}</Text>
  </Pressable>
);

/** Whether the user may apply to hand the task over. */
export const isTransferable = (item: PatrolSubTask) =>
  !isInTransfer(item) && item.taskStatus === TaskStatus.待开始 && !!item.hasTransfer;

interface SubTaskRowsProps {
  items: readonly PatrolSubTask[];
  /** The user has to sign in first. */
  isLocked: boolean;
  onTransfer: (item: PatrolSubTask) => void;
  onPatrol: (item: PatrolSubTask) => void;
}

const shownWhileCollapsed = 2;

/** The tasks of a shop that its card holds. */
export function SubTaskRows({ items, isLocked, onTransfer, onPatrol }: SubTaskRowsProps) {
  const [isCollapsed, setCollapsed] = useState(true);
  const shown = isCollapsed ? items.slice(0, shownWhileCollapsed) : items;
  return (
    <View className="gap-2 pt-3">
      {shown.map((item) => (
        <View key={item.id} className="flex-row items-center gap-2 rounded-lg bg-panel px-2 py-2.5">
          <StrategyTransferTag status={item.taskStatus} />
          <Text className="flex-1 text-sm" numberOfLines={2}>
            {item.taskName}
          </Text>
          {isTransferable(item) && <Link label="转办" onPress={() => onTransfer(item)} />}
          <Link label="巡店" disabled={isLocked || isInTransfer(item)} onPress={() => onPatrol(item)} />
        </View>
      ))}
      {items.length > shownWhileCollapsed && (
        <Pressable
          role="button"
          hitSlop={8}
          className="flex-row items-center justify-center gap-1 py-1 active:opacity-60"
          onPress={() => setCollapsed(!isCollapsed)}
        >
          <Text className="text-sm text-muted-foreground">{isCollapsed ? '展开全部' : '收起'}</Text>
          <Icon name={isCollapsed ? 'arrowDown' : 'arrowUp'} className="size-3 stroke-muted-foreground" />
        </Pressable>
      )}
    </View>
  );
}
