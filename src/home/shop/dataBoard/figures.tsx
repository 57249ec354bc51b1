import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

/** The service sends a text where there is no number to show. */
type Value = number | string | undefined;

export const figureText = (value: Value, unit = '') =>
  typeof value === 'string' ? '-' : `${Math.abs(value ?? 0)}${unit}`;

/** Up for more than before, down for the same or less. */
const Trend = ({ value }: { value: Value }) => {
  const isUp = Number(value) > 0;
  return (
    <View
      aria-label={isUp ? '上升' : '下降'}
      className={cn('size-3.5 items-center justify-center rounded-full bg-white', !isUp && 'rotate-180')}
    >
      <Text className={cn('text-[8px] leading-3', isUp ? 'text-rise' : 'text-fall')}>▲</Text>
    </View>
  );
};

interface TextCardProps {
  title: string;
  value: Value;
  unit?: string;
  /** Adds the arrow of a change. */
  triangle?: boolean;
}

/** A figure under its title. */
export const TextCard = ({ title, value, unit, triangle = false }: TextCardProps) => (
  <View className="gap-1">
    <Text className="text-xs text-white/80">{title}</Text>
    <View className="flex-row items-center gap-1">
      <Text className="text-sm font-medium text-white">{figureText(value, unit)}</Text>
      {triangle && typeof value !== 'string' && <Trend value={value} />}
    </View>
  </View>
);

/** How a figure has changed. */
export const ChangeLine = ({ title, value, unit }: Omit<TextCardProps, 'triangle'>) => (
  <View className="flex-row items-center gap-1">
    <Text className="text-xs text-white/80">
      {title}:{figureText(value, unit)}
    </Text>
    <Trend value={value} />
  </View>
);
