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

export type InfoEntry = [label: string, value: string | undefined];

/** A grey panel with the lines that have a value. */
export const InfoLines = ({ lines }: { lines: readonly InfoEntry[] }) => (
  <View className="rounded-lg bg-page px-3 py-2">
    {lines.map(([label, value]) =>
      value ? (
        <InfoLine key={label} label={label}>
          {value}
        </InfoLine>
      ) : null,
    )}
  </View>
);
