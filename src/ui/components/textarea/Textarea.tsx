import type { Ref } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { cn } from '@/ui/cn';
import { usePlaceholderColor } from '../input/usePlaceholderColor';

export interface TextareaProps extends TextInputProps {
  ref?: Ref<TextInput>;
  placeholderClassName?: string;
}

/** A bordered text field of several lines. */
export function Textarea({ className, placeholderClassName, ...props }: TextareaProps) {
  return (
    <TextInput
      multiline
      textAlignVertical="top"
      placeholderTextColor={usePlaceholderColor(placeholderClassName)}
      className={cn(
        'min-h-20 w-full rounded-md border border-input bg-background px-3 py-2 text-base text-foreground',
        props.editable === false && 'opacity-50',
        className,
      )}
      {...props}
    />
  );
}
