import { Ring } from '@/strategy/summary/Ring';
import { Text } from '@/ui/components/text/Text';

const size = 160;

interface PieChartProps {
  color: string;
  title: string;
  /** 0 to 100 */
  count: number;
  unit?: string;
}

/** A value of 100 as a ring from 60 to 70 per cent of the radius. */
export const PieChart = ({ color, title, count, unit = '' }: PieChartProps) => (
  <Ring size={size} radius={(size / 2) * 0.65} thickness={(size / 2) * 0.1} color={color} progress={count}>
    <Text className="text-xs text-caption">{title}</Text>
    <Text className="mt-2 text-xl font-medium text-heading">{`${count}${unit}`}</Text>
  </Ring>
);
