import { attachPropertiesToComponent } from '@/ui/kitUtils';
import { openOverlay } from '../overlay/openOverlay';
import { portalLayer } from '../portal/portalLayer';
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
  openOverlay<DatePickerResult>(portalLayer, {
    onClosed,
    onDismiss: ({ resolve }) => resolve({ action: 'cancel', value: options.defaultValue ?? new Date() }),
    draw: ({ resolve, remove }) => (
      <DateSheet {...options} onAnswer={(action, value) => resolve({ action, value })} onClosed={remove} />
    ),
  });

/** Opens the editor of a span and gives the pair with the way the sheet was closed. */
const range = ({ onClosed, ...options }: RangeSheetProps = {}) =>
  openOverlay<DateRangeResult>(portalLayer, {
    onClosed,
    onDismiss: ({ resolve }) => resolve({ action: 'cancel', values: options.defaultValue ?? [null, null] }),
    draw: ({ resolve, remove }) => (
      <RangeSheet {...options} onAnswer={(action, values) => resolve({ action, values })} onClosed={remove} />
    ),
  });

export const DatePicker = attachPropertiesToComponent(Instance, { range, RangeView });
