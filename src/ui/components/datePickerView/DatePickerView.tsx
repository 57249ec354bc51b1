import { useEffect, useState } from 'react';
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { PickerView } from '../pickerView/PickerView';
import { clampDate, formatDate } from './dates';
import { type DateColumns, useDateMinMax, useDatePicker } from './useDatePicker';

interface DatePickerViewProps extends Partial<DateColumns> {
  value?: Date;
  defaultValue?: Date;
  onChange?: (date: Date) => void;
  loading?: boolean;
  testID?: string;
}

/** A wheel for a date that never leaves its bounds. */
function DatePickerViewRoot(props: DatePickerViewProps) {
  const { mode = 'Y-m', min, max, renderLabel, loading, testID } = props;
  const [now] = useState(() => new Date());
  const [held, setDate] = useControllableValue<Date | undefined>(props);
  const date = held ?? now;
  const [selection, columns, change, lower, upper] = useDatePicker({
    mode,
    value: date,
    onChange: setDate,
    min,
    max,
    renderLabel,
  });

  // A date beyond the bounds is shown by the nearest row.
  const shown = selection.map((number, at) => {
    const column = columns[at] ?? [];
    return Math.min(Math.max(number, column[0]?.value ?? number), column.at(-1)?.value ?? number);
  });

  const isFree = !('value' in props) && !('defaultValue' in props);
  // A date that nobody gave starts at now, within the bounds, and does so again when a bound moves.
  // biome-ignore lint/correctness/useExhaustiveDependencies: the bounds count as instants.
  useEffect(() => {
    if (isFree) setDate(clampDate(new Date(), lower, upper));
  }, [lower.getTime(), upper.getTime()]);

  return (
    <PickerView
      columns={columns}
      value={shown}
      loading={loading}
      testID={testID}
      onChange={(values) => change(values.map(Number))}
    />
  );
}

export const DatePickerView = attachPropertiesToComponent(DatePickerViewRoot, {
  formatDate,
  useDateMinMax,
  useDatePicker,
});
