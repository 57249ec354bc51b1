import { Pressable } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

interface PendingCountProps {
  /** What is counted, for a screen reader. */
  label: string;
  count: number | string;
  onPress: () => void;
}

/** How much of something waits, and the way to it. */
export const PendingCount = ({ label, count, onPress }: PendingCountProps) => (
  <Pressable
    role="button"
    aria-label={`${label} ${count}项待处理`}
    className="min-h-11 flex-row items-center gap-1 pl-4 active:opacity-60"
    onPress={onPress}
  >
    <Text className="text-sm font-medium text-danger">{count}</Text>
    <Text className="text-sm text-label">项待处理</Text>
    <Icon name="arrowRight" className="size-3 fill-note" />
  </Pressable>
);
