import { View } from 'react-native';
import { Text } from '../../text/Text';

export interface DropdownBadgeProps {
  count?: true | number | string | null;
}

/** A red dot for true, else the count in red; nothing without a count. */
export function DropdownBadge({ count }: DropdownBadgeProps) {
  if (count === undefined || count === null) return null;
  if (count === true) return <View className="size-2 rounded-full bg-alert" />;
  return <Text className="text-sm text-alert">{count}</Text>;
}
