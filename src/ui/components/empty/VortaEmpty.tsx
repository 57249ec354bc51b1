/*
 * Draws a picture in one of three square sizes above a title, centred in the space that its parent
 * leaves.
 */
import { View } from 'react-native';
import vortaEmpty from '@/assets/images/vorta-empty.png';
import { cn } from '@/ui/cn';
import { VortaImage } from '../image/Image';
import { Text } from '../text/Text';

/**
 * The chosen size is merged after `imageClassName`, which is why a size given there does not win.
 */
const sides = { sm: 'size-20', base: 'size-30', lg: 'size-40' };

export interface VortaEmptyProps {
  emptyTitle?: string;
  size?: keyof typeof sides;
  className?: string;
  /** Cannot change the size. */
  imageClassName?: string;
}

/** The repair app's `Empty`. */
export function VortaEmpty({
  emptyTitle = '暂无设备',
  size = 'lg',
  className,
  imageClassName,
}: VortaEmptyProps) {
  return (
    <View className={cn('mt-20 flex-1 items-center', className)}>
      <VortaImage
        source={vortaEmpty}
        resizeMode="contain"
        showLoading={false}
        className={cn(imageClassName, sides[size])}
      />
      <Text className="mt-3 text-sm text-muted-foreground">{emptyTitle}</Text>
    </View>
  );
}
