import type { ReactNode } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

interface InfoLineProps {
  label: string;
  children?: ReactNode;
  /** Stands at the end of the line. */
  extra?: ReactNode;
}

/** A label and its value in a grey panel. */
export const InfoLine = ({ label, children, extra }: InfoLineProps) => (
  <View className="flex-row items-start gap-2 py-1">
    <Text className="flex-1 text-sm text-charcoal">
      {`${label}：`}
      {children}
    </Text>
    {extra}
  </View>
);
