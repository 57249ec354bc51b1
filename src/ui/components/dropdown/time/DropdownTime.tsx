import { useControllableValue } from '@/ui/hooks/useControllableValue';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import type { DateRange } from '../../datePicker/RangeView';
import type { PanelSettings } from '../config';
import type { BarPlace } from '../framePlace';
import { PanelTitle, type PanelTitleOptions } from '../PanelTitle';
import { DropdownTimePopup, type TimePanelOptions } from './DropdownTimePopup';
import { type TimeValue, timeTitle } from './timeTitle';

interface TimeTitleProps
  extends PanelTitleOptions,
    Omit<
      TimePanelOptions,
      keyof BarPlace | keyof PanelSettings | 'method' | 'value' | 'diasbledDate' | 'onConfirm'
    > {
  /** How the title writes a date, where `mode` would take more room than there is. */
  titleFormat?: string;
}

interface HeldValue<Value> {
  value?: Value | null;
  onChange?: (value: Value) => void;
  /** Called with the held value at a confirm; true refuses it. */
  diasbledDate?(value: Value): boolean;
  /** Told at every confirm and clear, before `onChange`. */
  onConfirm?(value: Value): void;
}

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
    titleFormat,
    ...title
  } = props;
  const [chosen, change] = useControllableValue<TimeValue | null | undefined>(props, {
    defaultValue: method === 'Single' ? new Date() : (initialValue ?? [null, null]),
  });
  // What a method's panel gives is what its own `onConfirm` takes, though the types no longer say which method it is.
  const told: Pick<TimePanelOptions, 'onConfirm'> = { onConfirm };
  // A cleared panel stays open and may be confirmed later: the title follows each of its reports.
  const report = usePersistFn((reported: TimeValue) => {
    told.onConfirm?.(reported);
    change(reported);
  });
  return (
    <PanelTitle
      {...title}
      title={timeTitle(chosen, mode, titleFormat)}
      open={(panel) =>
        DropdownTimePopup({
          ...panel,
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
          onConfirm: report,
          onCancel,
        }).catch(() => {})
      }
    />
  );
}
