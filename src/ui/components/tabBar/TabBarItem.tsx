/*
 * Draws one pressable tab with an animated label. `onLayout` and `style` go to the Pressable, so
 * the whole tab is measured, while `labelStyle` scales and fades only the text and leaves that
 * measurement alone.
 */
import {
  Animated,
  type LayoutChangeEvent,
  Pressable,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { cn } from '@/ui/cn';

interface TabBarItemProps {
  title: string;
  className?: string;
  labelClassName?: string;
  onPress?: () => void;
  onLayout?: (event: LayoutChangeEvent) => void;
  style?: StyleProp<ViewStyle>;
  labelStyle?: Animated.WithAnimatedValue<StyleProp<TextStyle>>;
}

export const TabBarItem = ({ title, className, labelClassName, labelStyle, ...props }: TabBarItemProps) => (
  <Pressable role="tab" className={cn('h-full items-center justify-center', className)} {...props}>
    <Animated.Text className={cn('text-base font-normal text-black', labelClassName)} style={labelStyle}>
      {title}
    </Animated.Text>
  </Pressable>
);
