/*
 * Draws a section heading on a gradient that fades out from left to right, with a coloured bar and
 * the title on the left and the extra content on the right.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { cn } from '@/ui/cn';
import { LinearGradient } from '@/ui/components/linearGradient/LinearGradient';
import { Text } from '@/ui/components/text/Text';
import { isText } from '@/ui/kitUtils';

interface LinearGradientTitleProps {
  /**
   * A text is set in semibold on one line and cut when it is too long; another node is drawn as it
   * is and brings its own style.
   */
  title: ReactNode;
  /** Stands at the other end. */
  extra?: ReactNode;
  className?: string;
}

/** Heads a section of the handbook. */
export const LinearGradientTitle = ({ title, extra, className }: LinearGradientTitleProps) => (
  <LinearGradient
    colors={['rgba(55, 139, 255, 0.11)', 'rgba(0, 187, 180, 0)']}
    start={{ x: 0, y: 0 }}
    end={{ x: 1, y: 0 }}
    className={cn('min-h-11 flex-row items-center justify-between gap-3 pr-4', className)}
  >
    <View className="shrink flex-row items-center gap-3">
      <View className="h-4 w-1 bg-primary" />
      {isText(title) ? (
        <Text className="shrink font-semibold" numberOfLines={1}>
          {title}
        </Text>
      ) : (
        title
      )}
    </View>
    {extra}
  </LinearGradient>
);
