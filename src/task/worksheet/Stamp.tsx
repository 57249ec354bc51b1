import { View } from 'react-native';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

/** Says that there is nothing to do this time. */
export const Stamp = ({ text }: { text: string }) => (
  <View className="absolute inset-0 items-end overflow-hidden bg-black/10 pr-2" pointerEvents="none">
    {/* In a low item the stamp moves up. */}
    <View className="h-10 shrink" />
    <View className="size-20 items-center justify-center rounded-full bg-white">
      <View className="absolute">
        <Icon name="action-unrequired" />
      </View>
      <View className="w-[54px]" style={{ transform: [{ rotate: '-20deg' }] }}>
        <Text className="text-center text-[10px] font-medium leading-[13px] text-primary" numberOfLines={4}>
          {text}
        </Text>
      </View>
    </View>
  </View>
);
