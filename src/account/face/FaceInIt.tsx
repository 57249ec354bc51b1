import { Image, View } from 'react-native';
import guide from '@/assets/images/face-guide.png';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';

export interface FaceInItProps {
  text: string;
  loading?: boolean;
  onPress: () => void;
}

/** How the user holds the phone, and the button that begins. */
export const FaceInIt = ({ text, loading, onPress }: FaceInItProps) => (
  <View className="flex-1 items-center bg-white px-8 pt-12">
    <Image source={guide} style={{ width: 240, height: 240 }} />
    <Text className="mt-8 text-lg font-medium">请将人脸对准取景框拍摄</Text>
    <Text className="mt-2 text-center text-sm text-muted-foreground">免冠、无墨镜、面部清晰、光线充足</Text>
    <SubmitButton className="mt-10 w-full" title={text} isBusy={loading} onPress={onPress} />
  </View>
);
