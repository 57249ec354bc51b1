/*
 * Wraps the native text field with the look of a bordered box and leaves its text and events to
 * the caller, whose props are spread last. The field is dimmed when `editable` is exactly false;
 * leaving it out counts as editable.
 */
import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { cn } from '@/ui/cn';
import { usePlaceholderColor } from './usePlaceholderColor';

export interface VortaInputProps extends TextInputProps {
  ref?: Ref<TextInput>;
  /**
   * Read for its colour alone; without one the placeholder falls back to #B8B8B8.
   */
  placeholderClassName?: string;
}

/** The repair app's `Input`: a bordered field of one line. */
export function VortaInput({ className, placeholderClassName, ...props }: VortaInputProps) {
  return (
    <TextInput
      placeholderTextColor={usePlaceholderColor(placeholderClassName)}
      className={cn(
        'h-12 rounded-md border border-input bg-background px-3 text-[18px] text-foreground',
        props.editable === false && 'opacity-50',
        className,
      )}
      {...props}
    />
  );
}
VortaInput.displayName = 'Input';
