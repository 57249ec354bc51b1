import type { ReactNode } from 'react';
import { Picker as KitPicker, type PickerOptions } from '@/ui/components/picker/Picker';
import { ChoiceCell, LabelRow, type UnitProps } from './fieldParts';
import { type FieldProps, useField } from './useField';

interface PickerProps extends FieldProps, UnitProps {
  picker: PickerOptions;
  /** The value in words; the value itself when absent. */
  formatValue?: ReactNode;
}

/** One value of a wheel. */
export function Picker({ label, picker, formatValue, lefUnit, rightUnit, ...controller }: PickerProps) {
  const { value, onChange, error } = useField(controller);
  return (
    <ChoiceCell
      title={<LabelRow label={label} rules={controller.rules} />}
      lefUnit={lefUnit}
      rightUnit={rightUnit}
      error={error}
      choose={() => KitPicker({ ...picker, onConfirm: ([first]) => onChange(first) })}
    >
      {formatValue ?? value}
    </ChoiceCell>
  );
}
