import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';
import { useClassValues } from '@/ui/hooks/useClassValues';

/** The accent of the user's theme, for a value that can be pressed. */
export const useLinkColor = () => useClassValues('text-primary').color;

/** A line of an information block. */
export interface InfoRow {
  label: string;
  labelColor?: string;
  value?: string;
  valueColor?: string;
  /** Stands right of the value. */
  icon?: ReactNode;
  /** Stands under the value, and `signOutInfo` under that. */
  extraContent?: ReactNode;
  signOutInfo?: ReactNode;
  /** Opens what the value names. */
  onPress?: () => void;
}

const Row = ({
  label,
  labelColor = '#9E9E9E',
  value,
  valueColor = '#585858',
  icon,
  extraContent,
  signOutInfo,
  onPress,
}: InfoRow) => {
  const content = (
    <>
      <View className="flex-row flex-wrap items-center gap-x-1">
        <Text className="shrink text-sm" style={{ color: valueColor }}>
          {value}
        </Text>
        {icon}
      </View>
      {extraContent}
    </>
  );
  return (
    <View className="flex-row items-start py-1">
      {/* A colon brings a gap of its own. */}
      <Text className={cn('text-sm', !label.endsWith('：') && 'mr-2')} style={{ color: labelColor }}>
        {label}
      </Text>
      <View className="flex-1">
        {onPress ? (
          <Pressable role="link" hitSlop={8} className="active:opacity-60" onPress={onPress}>
            {content}
          </Pressable>
        ) : (
          content
        )}
        {signOutInfo}
      </View>
    </View>
  );
};

interface RenderInfoProps {
  /** A false entry stands for a line that is not shown. */
  options: readonly (InfoRow | false)[];
  className?: string;
}

/** What there is to know of a task, line by line. */
export const RenderInfo = ({ options, className }: RenderInfoProps) => {
  const rows = options.filter((row) => row !== false);
  if (!rows.length) return null;
  return (
    <View className={cn(className)}>
      {rows.map((row) => (
        <Row key={row.label} {...row} />
      ))}
    </View>
  );
};
