import { useEffect } from 'react';
import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { useTimer } from './useTimer';

/** How long a recording has been running. */
export function Timer() {
  const { seconds, onTimer, clearTimer } = useTimer();
  useEffect(() => {
    onTimer();
    return clearTimer;
  }, [onTimer, clearTimer]);
  return (
    <View className="flex-row items-center gap-1.5 rounded-full bg-black/80 px-3 py-1">
      <View className="size-1.5 rounded-full bg-danger" />
      <Text className="text-xs text-white">{seconds}</Text>
    </View>
  );
}
