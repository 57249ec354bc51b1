import { Image, View } from 'react-native';
import { Text } from '@/ui/components/text/Text';

export const SubmitResult = ({ resultText, message }: { resultText: string; message: string }) => (
  <View className="items-center gap-2">
    <Image source={require('@/assets/images/vorta-success-result.png')} className="size-24" />
    <Text className="text-lg font-medium">{resultText}</Text>
    <Text className="text-center text-sm text-muted-foreground">{message}</Text>
  </View>
);
