import type { ReactNode } from 'react';
import { Picker as KitPicker, type PickerOptions } from '@/ui/components/picker/Picker';
import { ChoiceField, type UnitProps } from './fieldParts';
import type { FieldProps } from './useField';

interface PickerProps extends FieldProps, UnitProps {
  picker: PickerOptions;
  /** The value in words; the value itself when absent. */
  formatValue?: ReactNode;
}

/** One value of a wheel. */
export const Picker = ({ picker, formatValue, ...field }: PickerProps) => (
  <ChoiceField
    {...field}
    choose={({ onChange }) => KitPicker({ ...picker, onConfirm: ([first]) => onChange(first) })}
  >
    {(value) => formatValue ?? value}
  </ChoiceField>
);
