import { Text } from '@/ui/components/text/Text';
import { transferStatusEnum } from './transferStatuses';

/** An application's state in words; nothing for a task without a transfer. */
export function StrategyStatus({ status }: { status?: string }) {
  const look = transferStatusEnum.find(({ value }) => value === status);
  return look ? (
    <Text className="text-sm" style={{ color: look.color }}>
      {look.label}
    </Text>
  ) : null;
}
