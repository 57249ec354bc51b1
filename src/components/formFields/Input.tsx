/*
 * Binds a text input to a form field, with a border and a message below it while the form reports
 * an error. `inputOptions` is spread after the form's bindings, so a `value`, `onChangeText` or
 * `onBlur` in it replaces the form's own and cuts that link.
 */
import { TextInput, type TextInputProps, View } from 'react-native';
import { cn } from '@/ui/cn';
import { ErrorText, LabelRow } from './fieldParts';
import { type FieldProps, useField } from './useField';

interface InputProps extends FieldProps {
  inputOptions?: TextInputProps;
}

/** A text. */
export function Input({ label, inputOptions, ...controller }: InputProps) {
  const { value, onChange, onBlur, ref, error } = useField(controller);
  return (
    <View className="gap-2">
      <LabelRow label={label} rules={controller.rules} />
      <TextInput
        ref={ref}
        value={value ?? ''}
        onChangeText={onChange}
        onBlur={onBlur}
        placeholderTextColor="#B8B8B8"
        {...inputOptions}
        className={cn(
          'rounded-md bg-muted px-3 py-2 text-sm text-foreground',
          inputOptions?.multiline && 'min-h-24 align-top',
          inputOptions?.className,
          error && 'border border-coral',
        )}
      />
      <ErrorText error={error} />
    </View>
  );
}
