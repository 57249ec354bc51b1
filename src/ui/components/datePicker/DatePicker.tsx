import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { openInPortal } from '../portal/openInPortal';
import { type DateAction, DateSheet, type DateSheetProps } from './DateSheet';
import { type RangeAction, RangeSheet, type RangeSheetProps } from './RangeSheet';
import { type DateRange, RangeView } from './RangeView';

export interface DatePickerResult {
  action: DateAction;
  value: Date;
}

export interface DateRangeResult {
  action: RangeAction;
  values: DateRange;
}

/** Opens a date wheel and gives the date with the way the sheet was closed. */
const Instance = ({ onClosed, ...options }: DateSheetProps = {}) =>
  openInPortal<DatePickerResult>(({ resolve, remove }) => {
    const settle = (action: DateAction, handler?: (date: Date) => void) => (value: Date) => {
      handler?.(value);
      resolve({ action, value });
    };
    return (
      <DateSheet
        {...options}
        onConfirm={settle('confirm', options.onConfirm)}
        onCancel={settle('cancel', options.onCancel)}
        onPressOverlay={settle('overlay', options.onPressOverlay)}
        onClosed={() => {
          onClosed?.();
          remove();
        }}
      />
    );
  });

/** Opens the editor of a span and gives the pair with the way the sheet was closed. */
const range = ({ onClosed, ...options }: RangeSheetProps = {}) =>
  openInPortal<DateRangeResult>(({ resolve, remove }) => {
    const settle = (action: RangeAction, handler?: (range: DateRange) => void) => (values: DateRange) => {
      handler?.(values);
      resolve({ action, values });
    };
    return (
      <RangeSheet
        {...options}
        onConfirm={settle('confirm', options.onConfirm)}
        onCancel={settle('cancel', options.onCancel)}
        onPressOverlay={settle('overlay', options.onPressOverlay)}
        onClear={settle('clear', options.onClear)}
        onClosed={() => {
          onClosed?.();
          remove();
        }}
      />
    );
  });

export const DatePicker = attachPropertiesToComponent(Instance, { range, RangeView });
