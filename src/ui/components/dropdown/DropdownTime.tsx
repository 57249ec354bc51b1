/*
 * Holds a span of time or a single date, shows it through `timeTitle` and lets a press open the
 * time panel. The values do not come from the popup's promise but through `onConfirm`, which may
 * run several times while the panel is open; each report goes to the owner's `onConfirm` and then
 * to `change`. The fulfilled value of the promise is not used, and its rejection is swallowed.
 */
import { useControllableValue } from '@/ui/hooks/useControllableValue';
import type { DateRange } from '../datePicker/RangeView';
import { type PanelSettings, usePanelSettings } from './config';
import { DropdownText, type DropdownTextProps } from './DropdownText';
import { DropdownTimePopup, type TimePanelOptions } from './DropdownTimePopup';
import type { BarPlace } from './framePlace';
import { type TimeValue, timeTitle } from './timeTitle';
import { useBarPanel } from './useBarPanel';

interface TimeTitleProps
  extends PanelSettings,
    Omit<
      TimePanelOptions,
      keyof BarPlace | keyof PanelSettings | 'method' | 'value' | 'diasbledDate' | 'onConfirm'
    >,
    Omit<DropdownTextProps, 'title' | 'active' | 'badge' | 'onPress' | 'className'> {
  loading?: boolean;
  titleClassName?: string;
}

interface HeldValue<Value> {
  value?: Value | null;
  onChange?: (value: Value) => void;
  /** Called with the held value at a confirm; true refuses it. */
  diasbledDate?(value: Value): boolean;
  /** Told at every confirm and clear, before `onChange`. */
  onConfirm?(value: Value): void;
}

/**
 * `method` selects the type of the value: leaving it out means a `DateRange`, and only 'Single'
 * holds a `Date`.
 */
export type DropdownTimeProps = TimeTitleProps &
  (({ method?: 'Range' } & HeldValue<DateRange>) | ({ method: 'Single' } & HeldValue<Date>));

/** A title that holds a span of time, or one date. */
export function DropdownTime(props: DropdownTimeProps) {
  const {
    method,
    mode,
    value: _value,
    onChange: _onChange,
    initialValue,
    min,
    max,
    clearable,
    clearButtonText,
    confirmButtonText,
    diasbledDate,
    onConfirm,
    onCancel,
    loading = false,
    disabled = false,
    duration,
    zIndex,
    closeOnPressOutside,
    titleClassName,
    ...cell
  } = props;
  // As the default, a single date takes the current moment, and a span takes `initialValue` or
  // else a pair of nulls.
  const [chosen, change] = useControllableValue<TimeValue | null | undefined>(props, {
    defaultValue: method === 'Single' ? new Date() : (initialValue ?? [null, null]),
  });
  const settings = usePanelSettings({ duration, zIndex, closeOnPressOutside });
  // The owner's callback takes a `DateRange` or a `Date` depending on `method`, and such a union
  // cannot be called with a plain `TimeValue`. Widening its type here lets the handler below pass
  // on whatever the panel reports.
  const told: Pick<TimePanelOptions, 'onConfirm'> = { onConfirm };
  const [active, press] = useBarPanel((place) =>
    DropdownTimePopup({
      ...place,
      ...settings,
      method,
      mode,
      value: chosen,
      initialValue,
      min,
      max,
      clearable,
      clearButtonText,
      confirmButtonText,
      diasbledDate,
      // A cleared panel stays open and may be confirmed later: the title follows each of its reports.
      onConfirm: (value) => {
        told.onConfirm?.(value);
        change(value);
      },
      onCancel,
    }).catch(() => {}),
  );
  return (
    <DropdownText
      {...cell}
      title={loading ? '加载中...' : timeTitle(chosen, mode)}
      active={active}
      disabled={disabled || loading}
      className={titleClassName}
      onPress={press}
    />
  );
}
