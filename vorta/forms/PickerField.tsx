import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';
import { Picker } from '@/ui/components/picker/Picker';
import { FormSelectRow } from './FormSelectRow';

interface PickerFieldProps<Values extends FieldValues> {
  control: Control<Values>;
  name: Path<Values>;
  title: string;
  /** What the user is told without a choice. */
  required: string;
  choices: { label: string; value: string | number }[];
}

/** A row of a form whose value is picked from a wheel. */
export function PickerField<Values extends FieldValues>(props: PickerFieldProps<Values>) {
  const { control, name, title, required, choices } = props;
  const { value, onChange } = useController({ control, name, rules: { required } }).field;
  return (
    <FormSelectRow
      required
      title={title}
      desc={choices.find((choice) => choice.value === value)?.label}
      onPress={() => {
        Picker({ title, columns: choices, onConfirm: ([chosen]) => onChange(chosen) }).catch(() => {});
      }}
    />
  );
}
