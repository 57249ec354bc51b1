import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { twoDigits } from '@/ui/twoDigits';
import { useTimeLeft } from './useTimeLeft';

interface CountDownProps {
  /** A time as the date library reads it. */
  targetDate?: string;
  onEnd?: () => void;
}

const Unit = ({ boxes, name }: { boxes: readonly string[]; name: string }) => (
  <>
    {boxes.map((text, position) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: a digit is known by its place.
      <View key={position} className="min-w-4.5 items-center rounded-sm bg-white px-0.5">
        <Text className="text-sm font-medium text-danger">{text}</Text>
      </View>
    ))}
    <Text className="text-sm text-white">{name}</Text>
  </>
);

/** The time left, each digit in a box, on a red ground. */
export function CountDown({ targetDate, onEnd }: CountDownProps) {
  const { days, hours, minutes, seconds } = useTimeLeft(targetDate, onEnd);
  return (
    <View className="flex-row items-center gap-1">
      <Unit boxes={[String(days)]} name="天" />
      <Unit boxes={[...twoDigits(hours)]} name="时" />
      <Unit boxes={[...twoDigits(minutes)]} name="分" />
      <Unit boxes={[...twoDigits(seconds)]} name="秒" />
    </View>
  );
}

/** The time left in one line, on a red pill. */
export function CountDownSmall({ targetDate, onEnd }: CountDownProps) {
  const { days, hours, minutes, seconds } = useTimeLeft(targetDate, onEnd);
  return (
    <View className="rounded-full bg-danger px-2 py-0.5">
      <Text className="text-xs text-white">
        {`倒计时：${days}天${twoDigits(hours)}时${twoDigits(minutes)}分${twoDigits(seconds)}秒`}
      </Text>
    </View>
  );
}
