/*
 * Shows a form's date as text and opens a date sheet to change it. The form holds the text made
 * with `dateFormat`, and dayjs parses that text again for display, so the format must be one that
 * dayjs can read back.
 */
import dayjs from 'dayjs';
import { DatePicker as KitDatePicker } from '@/ui/components/datePicker/DatePicker';
import type { DateSheetProps } from '@/ui/components/datePicker/DateSheet';
import { ChoiceField, type UnitProps } from './fieldParts';
import type { FieldProps } from './useField';

interface DatePickerProps extends FieldProps, UnitProps {
  datePicker?: DateSheetProps;
  /** How the form holds and shows the date. */
  dateFormat?: string;
}

/** A date, held as text. */
export const DatePicker = ({ datePicker, dateFormat = 'YYYY-MM-DD HH:mm:ss', ...field }: DatePickerProps) => (
  <ChoiceField
    {...field}
    choose={({ onChange }) =>
      KitDatePicker({ ...datePicker, onConfirm: (date) => onChange(dayjs(date).format(dateFormat)) })
    }
  >
    {(value) => (value ? dayjs(value).format(dateFormat) : '')}
  </ChoiceField>
);
