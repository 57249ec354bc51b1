/*
 * Opens a confirm sheet with a calendar in the root overlay and gives back the range the user
 * settled on. The calendar reports to a ref inside the sheet, and the confirm button hands the
 * last report to the answer. Both outcomes build on the dates the caller passed.
 */
import { useRef } from 'react';
import type { Callbacks } from '@/ui/callbacks';
import { ConfirmSheet } from '../datePickerSheet/ConfirmSheet';
import { type ModalResult, openRootOverlay } from '../overlay/openRootOverlay';
import {
  type CalendarOptions,
  type CalendarRange,
  DateTimePickerComponents,
} from './DateTimePickerComponents';

export interface DateTimePickerResult extends ModalResult, CalendarRange {}

export interface ShowDateTimePickerOptions extends CalendarOptions, Callbacks<DateTimePickerResult> {
  title?: string;
}

interface SheetProps extends CalendarOptions {
  title?: string;
  onCancel: () => void;
  /** Told what the calendar said last; nothing when it was not touched. */
  onConfirm: (range?: CalendarRange) => void;
}

function RangeSheet({ title, onCancel, onConfirm, ...calendar }: SheetProps) {
  // A ref and not state, since nothing drawn depends on it and a new range needs no redraw. It is
  // undefined until the calendar's first report.
  const chosen = useRef<CalendarRange>(undefined);
  return (
    <ConfirmSheet title={title} onCancel={onCancel} onConfirm={() => onConfirm(chosen.current)}>
      <DateTimePickerComponents
        {...calendar}
        onChangeDate={(range) => {
          chosen.current = range;
        }}
      />
    </ConfirmSheet>
  );
}

/** Lets the user mark a range of days. A tap beside the sheet cancels, which gives the range passed. */
export function showDateTimePicker({
  title,
  success,
  fail,
  complete,
  ...calendar
}: ShowDateTimePickerOptions = {}) {
  // Base of both outcomes. On confirm the calendar's range is spread last and wins; an untouched
  // calendar leaves undefined, whose spread adds nothing, so these dates remain.
  const passed = {
    errMsg: 'showDateTimePicker:ok',
    startDate: calendar.startDate,
    endDate: calendar.endDate,
  };
  return openRootOverlay<DateTimePickerResult>(
    'showDateTimePicker',
    { success, fail, complete },
    { ...passed, confirm: false, cancel: true },
    (answer) => (
      <RangeSheet
        {...calendar}
        title={title}
        onCancel={() => answer()}
        onConfirm={(range) => answer({ ...passed, confirm: true, cancel: false, ...range })}
      />
    ),
  );
}
