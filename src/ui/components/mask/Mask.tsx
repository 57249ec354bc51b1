import type { ReactNode } from 'react';
import { Animated, Pressable, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { cn } from '@/ui/cn';

export interface MaskProps {
  transparent?: boolean;
  onPress?: () => void;
  /** The mask only dims; its children handle their own touches. */
  isViewMask?: boolean;
  className?: string;
  style?: StyleProp<ViewStyle>;
  /** The movement of the content while the mask itself stands still. */
  contentStyle?: Animated.WithAnimatedValue<StyleProp<ViewStyle>>;
  children?: ReactNode;
}

/** Dims the screen behind a popup and turns a tap beside the content into `onPress`. */
export function Mask({
  transparent = false,
  onPress,
  isViewMask = false,
  className,
  style,
  contentStyle,
  children,
}: MaskProps) {
  const layer = cn('flex-1', !transparent && 'bg-black/60', className);
  if (isViewMask) {
    return (
      <View aria-label="mask" className={layer} style={style}>
        {children}
      </View>
    );
  }
  return (
    <View className={layer} style={style}>
      {/* Beneath the content, not around it: an iPhone scrolls nothing inside of what takes a press. */}
      <Pressable
        accessible={false}
        aria-label="mask"
        style={StyleSheet.absoluteFill}
        onPress={() => onPress?.()}
      />
      <Animated.View style={[styles.content, contentStyle]}>{children}</Animated.View>
    </View>
  );
}

Mask.displayName = 'Mask';

const styles = StyleSheet.create({ content: { flexShrink: 1 } });
