import { View } from 'react-native';
import { Text } from '../text/Text';

/** A small label over the top left corner of its parent. */
export const CornerBadge = ({ title }: { title?: string }) => (
  <View className="absolute top-0 left-0 z-10 rounded-tl-lg rounded-br-lg bg-primary px-1.5 py-0.5">
    <Text className="text-[10px] leading-3 text-white">{title}</Text>
  </View>
);
