import { View } from 'react-native';
import Svg, { Circle } from 'react-native-svg';
import { Text } from '@/ui/components/text/Text';

const size = 120;
/** The ring takes the outer 16 per cent of its radius. */
const thickness = (size / 2) * 0.16;
const radius = (size - thickness) / 2;
const around = 2 * Math.PI * radius;

interface AnnularChartProps {
  color: string;
  label: string;
  /** 0 to 100 */
  progress: number;
  /** Without a value the centre shows the symbol alone. */
  value?: number;
  symbol?: string;
}

/** A ring that is filled as far as a value goes, with the value in its centre. */
export const AnnularChart = ({ color, label, progress, value, symbol = '' }: AnnularChartProps) => {
  const [whole, decimals] = value === undefined ? [] : value.toFixed(2).split('.');
  const filled = (Math.min(100, Math.max(0, progress)) / 100) * around;
  const ring = { cx: size / 2, cy: size / 2, r: radius, strokeWidth: thickness, fill: 'none' };
  return (
    <View className="items-center justify-center" style={{ width: size, height: size }}>
      <View className="absolute" style={{ transform: [{ rotate: '-90deg' }] }}>
        <Svg width={size} height={size}>
          <Circle {...ring} stroke="#F5F5F5" />
          {filled > 0 && <Circle {...ring} stroke={color} strokeDasharray={[filled, around]} />}
        </Svg>
      </View>
      <Text className="text-xs text-caption">{label}</Text>
      <View className="flex-row items-end">
        {whole !== undefined && <Text className="text-2xl font-medium text-dark">{whole}</Text>}
        <Text className="pb-0.5 text-sm text-dark">
          {decimals !== undefined && `.${decimals}`}
          {symbol}
        </Text>
      </View>
    </View>
  );
};
