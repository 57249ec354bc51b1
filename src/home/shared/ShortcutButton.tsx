/*
 * Sets a label beside a PendingCount, the one part that can be pressed. The label is handed on as
 * well, since the button's text for screen readers is built from it, and the number goes through
 * countText first.
 */
import { View } from 'react-native';
import { countText } from '@/task/countText';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { PendingCount } from './PendingCount';

interface ShortcutButtonProps {
  label: string;
  count: number;
  onPress: () => void;
  className?: string;
}

/** A row that leads to what waits; only its right part takes presses. */
export const ShortcutButton = ({ label, count, onPress, className }: ShortcutButtonProps) => (
  <View className={cn('min-h-12 flex-row items-center justify-between rounded-xl bg-white px-3', className)}>
    <Text className="shrink text-sm font-medium">{label}</Text>
    <PendingCount label={label} count={countText(count)} onPress={onPress} />
  </View>
);
