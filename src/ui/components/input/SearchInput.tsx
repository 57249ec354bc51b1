/*
 * Lays an icon and a native text field in one rounded bar. The caller's props are spread last, so
 * they win over the placeholder and cursor colours set here. `className` is taken out beforehand
 * and merged, so it adds to the field's classes instead of replacing them.
 */
import { TextInput, View } from 'react-native';
import { cn } from '@/ui/cn';
import { Icon } from '../icon/Icon';
import { usePlaceholderColor } from './usePlaceholderColor';
import type { VortaInputProps } from './VortaInput';

/** A search bar; `className` styles the text field in it, not the bar. */
export function SearchInput({ className, placeholderClassName, ...props }: VortaInputProps) {
  return (
    <View className="h-12 w-full flex-row items-center gap-2 overflow-hidden rounded-full bg-white px-3">
      <Icon name="vorta-search-icon" />
      <TextInput
        placeholderTextColor={usePlaceholderColor(placeholderClassName)}
        cursorColor="#00BBB4"
        className={cn(
          'h-full flex-1 py-0 text-[14px] text-foreground',
          props.editable === false && 'opacity-50',
          className,
        )}
        {...props}
      />
    </View>
  );
}
