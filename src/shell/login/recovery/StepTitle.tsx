import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

export const StepTitle = ({ title, children }: { title: string; children: ReactNode }) => (
  <View className="mb-6 gap-2">
    <Text className="text-2xl font-semibold">{title}</Text>
    {children}
  </View>
);
