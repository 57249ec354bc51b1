import type { ReactNode } from 'react';
import { Pressable, View } from 'react-native';
import { cn } from '@/ui/cn';

interface ControlProps {
  /** What a screen reader says. */
  label: string;
  disabled?: boolean;
  callback?: () => void;
  className?: string;
  children: ReactNode;
}

/** Something to press that shows no press. */
export const Control = ({ label, disabled, callback, className, children }: ControlProps) => (
  <Pressable
    role="button"
    aria-label={label}
    className={className}
    disabled={disabled}
    hitSlop={8}
    onPress={callback}
  >
    {children}
  </Pressable>
);

/** The frame of a control's drawing; in full screen a dark disc sets it off the picture. */
export const Icon = ({ fullscreen, children }: { fullscreen?: boolean; children: ReactNode }) => (
  <View
    className={cn('size-7 items-center justify-center', fullscreen && 'size-14 rounded-full bg-black/40')}
  >
    {children}
  </View>
);
