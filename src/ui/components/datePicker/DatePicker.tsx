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
  openInPortal<DatePickerResult>(({ resolve, remove }) => (
    <DateSheet
      {...options}
      onAnswer={(action, value) => resolve({ action, value })}
      onClosed={() => {
        onClosed?.();
        remove();
      }}
    />
  ));

/** Opens the editor of a span and gives the pair with the way the sheet was closed. */
const range = ({ onClosed, ...options }: RangeSheetProps = {}) =>
  openInPortal<DateRangeResult>(({ resolve, remove }) => (
    <RangeSheet
      {...options}
      onAnswer={(action, values) => resolve({ action, values })}
      onClosed={() => {
        onClosed?.();
        remove();
      }}
    />
  ));

export const DatePicker = attachPropertiesToComponent(Instance, { range, RangeView });
