/*
 * Wraps the native view registered as DatePicker. Bounds given as Date objects cross over as ISO
 * text while text bounds pass unchanged, and the date in a change event's native payload reaches
 * `onPick` as a bare string.
 */
import { type NativeSyntheticEvent, requireNativeComponent, type ViewProps } from 'react-native';
import type { DatePickerViewProps } from './types';

interface NativeProps extends ViewProps {
  date?: string;
  minDate?: string;
  maxDate?: string;
  mode?: string;
  onChange?: (event: NativeSyntheticEvent<{ date: string }>) => void;
}

const NativeDatePicker = requireNativeComponent<NativeProps>('DatePicker');

/** A native property holds no date, only its text. */
const textOf = (date?: string | Date) => (date instanceof Date ? date.toISOString() : date);

/** The host application's date wheels. */
export const DatePickerView = ({ minDate, maxDate, onPick, ...props }: DatePickerViewProps) => (
  <NativeDatePicker
    {...props}
    minDate={textOf(minDate)}
    maxDate={textOf(maxDate)}
    onChange={(event) => onPick?.(event.nativeEvent.date)}
  />
);
