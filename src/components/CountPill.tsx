import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

/** How much still waits, in white on red. */
export const CountPill = ({ children }: { children: number | string }) => (
  <View className="min-w-5 items-center rounded-full bg-danger px-1.5">
    <Text className="text-xs leading-5 text-white">{children}</Text>
  </View>
);
