import { View } from 'react-native';
import { Text } from '@/ui/components/text/Text';
import { LoadingView } from '@/ui/components/toastOverlay/LoadingView';

/** Stands where the first screen will be. */
export const Starting = () => (
  <View className="flex-1 items-center justify-center gap-2 bg-white">
    <LoadingView />
    <Text className="text-sm text-muted-foreground">加载中...</Text>
  </View>
);
