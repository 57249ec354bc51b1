import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** A summary that was written. */
export const SumUpResult = ({ label, value }: { label: string; value?: string }) => (
  <View className="gap-2 bg-white px-3 py-3">
    <Text className="text-base font-medium text-foreground">{label}</Text>
    <View className="rounded-md bg-panel px-3 py-2">
      <Text className="text-sm text-body">{value}</Text>
    </View>
  </View>
);
