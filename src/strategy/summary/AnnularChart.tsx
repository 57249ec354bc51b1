import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { Ring } from './Ring';

const size = 120;
/** The ring takes the outer 16 per cent of its radius. */
const thickness = (size / 2) * 0.16;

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
  return (
    <Ring size={size} radius={(size - thickness) / 2} thickness={thickness} color={color} progress={progress}>
      <Text className="text-xs text-caption">{label}</Text>
      <View className="flex-row items-end">
        {whole !== undefined && <Text className="text-2xl font-medium text-foreground">{whole}</Text>}
        <Text className="pb-0.5 text-sm text-foreground">
          {decimals !== undefined && `.${decimals}`}
          {symbol}
        </Text>
      </View>
    </Ring>
  );
};
