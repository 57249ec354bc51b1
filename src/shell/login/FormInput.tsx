import { type FieldValues, type UseControllerProps, useController } from 'react-hook-form';
import { View } from 'react-native';
import { Input, type InputProps } from '@/ui/components/input/Input';

export type FormInputProps<Form extends FieldValues> = UseControllerProps<Form> &
  Omit<InputProps, 'value' | 'defaultValue' | 'errorText' | 'onChangeText'> & {
    /** Told after the form has taken the text. */
    onTyped?: (text: string) => void;
  };

/** An underlined field of a form, with the message of the rule it breaks. */
export function FormInput<Form extends FieldValues>({
  control,
  name,
  rules,
  onTyped,
  icon,
  ...input
}: FormInputProps<Form>) {
  const { field, fieldState } = useController({ control, name, rules });
  return (
    <Input
      {...input}
      icon={<View className="w-5 items-center">{icon}</View>}
      ref={field.ref}
      value={field.value ?? ''}
      onBlur={field.onBlur}
      errorText={fieldState.error?.message}
      onChangeText={(text) => {
        field.onChange(text);
        onTyped?.(text);
      }}
    />
  );
}
