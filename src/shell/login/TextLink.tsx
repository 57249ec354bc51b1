import { Pressable, type PressableProps } from 'react-native';
import { cn } from '@/ui/cn';
import { Text } from '@/ui/components/text/Text';

interface TextLinkProps extends PressableProps {
  title: string;
  textClassName?: string;
}

/** A text of the login screens that can be pressed, with room for a thumb around it. */
export const TextLink = ({ title, textClassName, className, ...props }: TextLinkProps) => (
  <Pressable
    accessibilityRole="link"
    hitSlop={8}
    className={cn('py-2 active:opacity-60', className)}
    {...props}
  >
    <Text className={cn('text-sm text-primary', textClassName)}>{title}</Text>
  </Pressable>
);
