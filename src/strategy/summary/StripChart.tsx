/*
 * Draws two bars in one row, with a label under each and the title between them. StripChart gives
 * each rate its own half and turns one of the bars: the right one when both start at the outer
 * ends, the left one when both start in the middle.
 */
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface ProgressProps {
  /** 0 to 100 */
  percent?: number;
  color?: string;
  /** Filled from its right end. */
  isTurned?: boolean;
}

/**
 * A percentage above 100 is cut to the full width, so 120 fills the bar and does not run over.
 */
const Progress = ({ percent = 0, color = '#378BFF', isTurned }: ProgressProps) => (
  <View className={cn('h-2 flex-1 flex-row bg-muted', isTurned && 'justify-end')}>
    <View className="h-2" style={{ width: `${Math.min(100, percent)}%`, backgroundColor: color }} />
  </View>
);

interface StripChartProps {
  title?: string;
  /**
   * Each rate is a share of its own half, so the two need not add up to 100: 50 here fills a
   * quarter of the row.
   */
  leftPercent: number;
  rightPercent: number;
  leftLabel: string;
  rightLabel: string;
  colors: readonly [left: string, right: string];
  /** Both begin in the middle, not at the ends, and the title is shown whole. */
  isOutward?: boolean;
}

/** Two rates of a category, side by side. */
export const StripChart = ({
  title,
  leftPercent,
  rightPercent,
  leftLabel,
  rightLabel,
  colors: [left, right],
  isOutward = false,
}: StripChartProps) => (
  <View className="gap-1">
    <View className="flex-row">
      <Progress percent={leftPercent} color={left} isTurned={isOutward} />
      <Progress percent={rightPercent} color={right} isTurned={!isOutward} />
    </View>
    <View className="flex-row items-center justify-between">
      <Text className="w-14 text-xs text-body">{leftLabel}</Text>
      <Text
        className={cn('text-center text-xs text-body', isOutward ? 'flex-1' : 'w-32')}
        numberOfLines={isOutward ? undefined : 1}
      >
        {title}
      </Text>
      <Text className="w-14 text-right text-xs text-body">{rightLabel}</Text>
    </View>
  </View>
);
