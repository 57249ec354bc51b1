import { Image, View } from 'react-native';
import college from '@/assets/images/college.png';
import { Text } from '@/ui/components/text/Text';

/** Tells that a part of the app is still being built. */
export function PlaceholderScreen() {
  return (
    <View className="flex-1 items-center justify-center gap-4 bg-page">
      <Image source={college} style={{ width: 240, height: 158 }} resizeMode="contain" />
      <Text className="w-40 px-1 text-center text-sm text-muted-foreground">
        此部分内容还在完善中 暂未开放敬请期待
      </Text>
    </View>
  );
}
