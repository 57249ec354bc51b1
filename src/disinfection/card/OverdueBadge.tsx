import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** Says beside a sign-in that the company came late. */
export const OverdueBadge = () => (
  <View className="rounded-sm bg-overdue px-1">
    <Text className="text-xs text-white">逾期到店</Text>
  </View>
);
