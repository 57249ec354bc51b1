import { TaskStatus } from '@/task/taskApi/rectificationSteps';
import { isInTransfer } from '@/task/visit/patrolRules';
import type { PatrolSubTask } from '@/task/visit/patrolTask';
import { Text } from '@/ui/components/text/Text';
import { CardLink } from './CardLink';
import { FoldedRows } from './FoldedRows';
import { StrategyTransferTag } from './StatusTag';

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

/** The tasks of a shop that its card holds. */
export const SubTaskRows = ({ items, isLocked, onTransfer, onPatrol }: SubTaskRowsProps) => (
  <FoldedRows
    items={items}
    renderRow={(item) => (
      <>
        <StrategyTransferTag status={item.taskStatus} />
        <Text className="flex-1 text-sm" numberOfLines={2}>
          {item.taskName}
        </Text>
        {isTransferable(item) && <CardLink label="转办" onPress={() => onTransfer(item)} />}
        <CardLink label="巡店" disabled={isLocked || isInTransfer(item)} onPress={() => onPatrol(item)} />
      </>
    )}
  />
);
