/*
 * Keeps its own record of what was typed, next to whatever `value` the owner passes, and uses that
 * record to decide whether the clear button is drawn. Typing and clearing both run through
 * `change`, so the owner hears of either in the same way. `className` goes to the outermost view,
 * while the props not taken out here are spread last onto the native field and so replace defaults
 * such as the placeholder.
 */
import { type ReactNode, type Ref, useRef, useState } from 'react';
import { Pressable, TextInput, type TextInputProps, View } from 'react-native';
import { cn } from '@/ui/cn';
import { AppIcon } from '../appIcon/AppIcon';
import { Text } from '../text/Text';

export interface InputProps extends TextInputProps {
  ref?: Ref<TextInput>;
  icon?: ReactNode;
  /** Reddens the underline and stands below it, when not empty. */
  errorText?: string;
  allowClear?: boolean;
  /** Drawn inside the underline, right of the text. */
  children?: ReactNode;
  /** Drawn right of the underline. */
  renderChildren?: ReactNode;
  inputBodyClassName?: string;
  inputClassName?: string;
}

/** The main app's underlined text field. */
export function Input({
  ref,
  icon,
  errorText,
  allowClear = false,
  children,
  renderChildren,
  onChangeText,
  className,
  inputBodyClassName,
  inputClassName,
  ...field
}: InputProps) {
  const own = useRef<TextInput>(null);
  // Holds text that came through `change`, not the owner's `value`: a field prefilled by its owner
  // shows no clear button until the user types.
  const [typed, setTyped] = useState('');
  const change = (text: string) => {
    onChangeText?.(text);
    setTyped(text);
  };
  return (
    <View className={className}>
      <View className="h-12 flex-row items-center">
        <View
          className={cn(
            'h-full flex-1 flex-row items-center border-b border-line',
            errorText && 'border-danger',
            inputBodyClassName,
          )}
        >
          {icon}
          <TextInput
            ref={(input) => {
              // The field is needed here for `clear()` and may be wanted by the owner too, so one
              // callback serves both, whether the owner's ref is a function or an object.
              own.current = input;
              if (typeof ref === 'function') ref(input);
              else if (ref) ref.current = input;
            }}
            className={cn('min-w-0 flex-1 p-3 text-base leading-5 text-black outline-none', inputClassName)}
            placeholder="请输入中台账号"
            placeholderTextColor="#B8B8B8"
            onChangeText={change}
            {...field}
          />
          {allowClear && typed !== '' && (
            <Pressable
              aria-label="清除"
              className="mr-2 active:opacity-80"
              hitSlop={12}
              onPress={() => {
                own.current?.clear();
                // Reports the empty text to the owner and sets `typed` back to '', which takes the
                // button away.
                change('');
              }}
            >
              <AppIcon name="clear" className="size-4 fill-silver" />
            </Pressable>
          )}
          {children}
        </View>
        {renderChildren}
      </View>
      {errorText ? <Text className="mt-2 text-sm text-danger">{errorText}</Text> : null}
    </View>
  );
}
