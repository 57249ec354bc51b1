import type { ReactNode } from 'react';
import { Pressable, type PressableProps } from 'react-native';
import { cn } from '@/ui/cn';
import { Circular } from '../loading/Circular';
import { Text } from '../text/Text';

interface TextLinkProps extends PressableProps {
  title: string;
  /** Stands before the title. */
  icon?: ReactNode;
  /** Stands behind it. */
  extra?: ReactNode;
  /** What a press has started is still under way: no further one is taken. */
  isBusy?: boolean;
  textClassName?: string;
}

/** A text that can be pressed, with room for a thumb around it. */
export const TextLink = ({
  title,
  icon,
  extra,
  isBusy,
  disabled,
  textClassName,
  className,
  ...props
}: TextLinkProps) => (
  <Pressable
    role="link"
    disabled={disabled || isBusy}
    hitSlop={8}
    className={cn('flex-row items-center gap-1 py-2 active:opacity-60', className)}
    {...props}
  >
    {isBusy ? <Circular size={12} /> : icon}
    <Text className={cn('text-sm text-primary', textClassName)}>{title}</Text>
    {extra}
  </Pressable>
);
