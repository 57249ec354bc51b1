import { Image, type ImageSourcePropType, View } from 'react-native';
import shopEmpty from '@/assets/images/shop-empty.png';
import { cn } from '@/ui/cn';
import { Text } from '../text/Text';

export interface EmptyProps {
  text?: string;
  image?: ImageSourcePropType | null;
  className?: string;
}

/** Fills the place of a list that has nothing to show. */
export function Empty({ text, image, className }: EmptyProps) {
  return (
    <View className={cn('items-center justify-center', className)}>
      {/* The files hold the pictures at three times this size. */}
      <Image source={image ?? shopEmpty} resizeMode="contain" className="mt-20 h-[140px] w-[200px]" />
      <Text className="mt-4 text-center text-sm font-medium text-pewter">{text}</Text>
    </View>
  );
}
