import type { Ref } from 'react';
import { Pressable, type PressableProps, type View } from 'react-native';
import { cn } from '@/ui/cn';
import { TextClassContext } from '../text/Text';

export interface ButtonBodyProps extends PressableProps {
  ref?: Ref<View>;
}

/** A pressable that gives the `Text` inside it the label's classes, also those of the pressed state. */
export function ButtonBody({
  className,
  labelClassName,
  disabled,
  children,
  ...props
}: ButtonBodyProps & { labelClassName: (pressed: boolean) => string }) {
  return (
    <Pressable
      role="button"
      disabled={disabled}
      className={cn(className, disabled && 'opacity-50 active:opacity-50')}
      {...props}
    >
      {(state) => (
        <TextClassContext value={labelClassName(state.pressed)}>
          {typeof children === 'function' ? children(state) : children}
        </TextClassContext>
      )}
    </Pressable>
  );
}
