import { View } from 'react-native';
import { Checkbox as KitCheckbox } from '@/ui/components/checkbox/Checkbox';
import type { CheckboxGroupProps } from '@/ui/components/checkbox/CheckboxGroup';
import { ErrorText, LabelRow } from './fieldParts';
import { type FieldProps, useField } from './useField';

interface CheckboxProps extends FieldProps {
  checkboxProps: CheckboxGroupProps;
}

/** One or several of a few options. */
export function Checkbox({ label, checkboxProps, ...controller }: CheckboxProps) {
  const { value, onChange, error } = useField(controller);
  return (
    <View className="gap-2">
      <LabelRow label={label} rules={controller.rules} />
      <KitCheckbox.Group
        {...checkboxProps}
        value={value}
        onChange={(next, options) => {
          // The form would show its default again in place of an absent value.
          onChange(next ?? null);
          checkboxProps.onChange?.(next, options);
        }}
      />
      <ErrorText error={error} />
    </View>
  );
}
