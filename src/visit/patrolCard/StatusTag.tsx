import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

const looks = {
  red: { color: '#e55754', backgroundColor: '#fdf1f0', borderColor: '#f7c8c4' },
  blue: { color: '#5599f8', backgroundColor: '#e9f6fe', borderColor: '#c3e3fd' },
  green: { color: '#52c41a', backgroundColor: '#f6ffed', borderColor: '#b7eb8f' },
  grey: { color: '#707070', backgroundColor: '#f4f5f6', borderColor: '#edeef0' },
};

type Chips = Readonly<Record<string, [text: string, look: keyof typeof looks]>>;

/** By the main service's codes. */
const patrolChips: Chips = {
  NOT_READY: ['待开始', 'red'],
  PROCESS: ['进行中', 'blue'],
  COMPLETED: ['已完成', 'green'],
  EXPIRED: ['已过期', 'red'],
  CANCELED: ['已取消', 'grey'],
  CREATED: ['转办审核中', 'red'],
};

/** By the task service's. */
const strategyChips: Chips = {
  WAITING_CONFIRM_ARRIVE: ['待确认', 'red'],
  WAITING_START: ['待开始', 'red'],
  RUNNING: ['进行中', 'blue'],
  AUDITING: ['审核中', 'red'],
  TRANSFER_AUDIT: ['转办审核中', 'red'],
  COMPLETED: ['已完成', 'green'],
  AUDIT_EXPIRED: ['审核逾期', 'red'],
  CANCELED: ['已作废', 'grey'],
  EXPIRED: ['已逾期', 'red'],
  EXPIRED_RUNNING: ['逾期进行中', 'blue'],
};

interface TagProps {
  /** Nothing is shown for a code without a chip. */
  status?: string;
}

const Tag = ({ status, chips }: TagProps & { chips: Chips }) => {
  const chip = chips[status ?? ''];
  if (!chip) return null;
  const [text, look] = chip;
  const { color, ...box } = looks[look];
  return (
    <View className="rounded border px-1" style={box}>
      <Text className="text-xs leading-5" style={{ color }}>
        {text}
      </Text>
    </View>
  );
};

/** The state of a patrol of the main service. */
export const StatusTag = (props: TagProps) => <Tag {...props} chips={patrolChips} />;

/** The state of a patrol of the task service. */
export const StrategyTransferTag = (props: TagProps) => <Tag {...props} chips={strategyChips} />;
