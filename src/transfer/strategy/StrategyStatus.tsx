import { StatusText } from '../StatusText';
import { transferStatusEnum } from './transferStatuses';

/** An application's state in words; nothing for a task without a transfer. */
export const StrategyStatus = ({ status }: { status?: string }) => (
  <StatusText look={transferStatusEnum.find(({ value }) => value === status)} />
);
