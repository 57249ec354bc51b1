import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** The kind of a task in a frame. */
export const TypeBadge = ({ name }: { name?: string }) =>
  name ? (
    <View className="shrink-0 rounded border border-primary px-1">
      <Text className="text-xs text-primary">{name}</Text>
    </View>
  ) : null;
