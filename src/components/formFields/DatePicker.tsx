import dayjs from 'dayjs';
import { DatePicker as KitDatePicker } from '@/ui/components/datePicker/DatePicker';
import type { DateSheetProps } from '@/ui/components/datePicker/DateSheet';
import { ChoiceCell, LabelRow, type UnitProps } from './fieldParts';
import { type FieldProps, useField } from './useField';

interface DatePickerProps extends FieldProps, UnitProps {
  datePicker?: DateSheetProps;
  /** How the form holds and shows the date. */
  dateFormat?: string;
}

/** A date, held as text. */
export function DatePicker({
  label,
  datePicker,
  dateFormat = 'YYYY-MM-DD HH:mm:ss',
  lefUnit,
  rightUnit,
  ...controller
}: DatePickerProps) {
  const { value, onChange, error } = useField(controller);
  return (
    <ChoiceCell
      title={<LabelRow label={label} rules={controller.rules} />}
      lefUnit={lefUnit}
      rightUnit={rightUnit}
      error={error}
      choose={() =>
        KitDatePicker({ ...datePicker, onConfirm: (date) => onChange(dayjs(date).format(dateFormat)) })
      }
    >
      {value ? dayjs(value).format(dateFormat) : ''}
    </ChoiceCell>
  );
}
