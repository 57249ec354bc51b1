import { useRef, useState } from 'react';
import { type Control, type FieldValues, type Path, useController } from 'react-hook-form';
import { Picker } from '@/ui/components/picker/Picker';
import type { PickerValue } from '@/ui/components/pickerView/columns';
import { settleWheels } from '@/ui/components/pickerView/Wheel';
import { dismissedBy } from '@/ui/components/popup/dismissedBy';
import { FormSelectRow } from './FormSelectRow';

interface PickerFieldProps<Values extends FieldValues> {
  control: Control<Values>;
  name: Path<Values>;
  title: string;
  /** What the user is told without a choice. */
  required: string;
  /** What a service gives to choose from; the open wheel shows it as soon as it is there. */
  choices: { data: { label: string; value: string | number }[]; isFetching: boolean };
}

/** A row of a form whose value is picked from a wheel. */
export function PickerField<Values extends FieldValues>(props: PickerFieldProps<Values>) {
  const { control, name, title, required, choices } = props;
  const { data, isFetching } = choices;
  const { value, onChange } = useController({ control, name, rules: { required } }).field;
  const [isOpen, setOpen] = useState(false);
  const turnedTo = useRef<PickerValue>(undefined);
  const close = () => setOpen(false);
  return (
    <>
      <FormSelectRow
        required
        title={title}
        desc={data.find((choice) => choice.value === value)?.label}
        onPress={() => setOpen(true)}
      />
      <Picker.Component
        title={title}
        visible={isOpen}
        destroyOnClosed
        columns={data}
        loading={isFetching && !data.length}
        onChange={([chosen]) => {
          turnedTo.current = chosen;
        }}
        onConfirm={() => {
          settleWheels();
          onChange(turnedTo.current);
          close();
        }}
        onCancel={close}
        {...dismissedBy(close)}
      />
    </>
  );
}
