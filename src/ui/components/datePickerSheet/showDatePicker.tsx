/*
 * Opens a date sheet over the app from a plain function call and returns what openRootOverlay
 * gives for it. The sheet notes the latest pick from the wheels, and the confirm button passes it
 * to the overlay's answer function. Cancelling answers with nothing, and the prepared cancel
 * record becomes the result.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { DatePickerView } from '@/platform/datePicker';
import type { DatePickerViewProps } from '@/platform/datePicker/types';
import type { Callbacks } from '@/ui/callbacks';
import { type ModalResult, openRootOverlay } from '../overlay/openRootOverlay';
import { ConfirmSheet } from './ConfirmSheet';

export interface DatePickerResult extends ModalResult {
  /** The date last turned to; absent when the wheels were not moved. */
  date?: string;
}

type Wheels = Pick<DatePickerViewProps, 'date' | 'minDate' | 'maxDate' | 'mode'>;

export interface ShowDatePickerOptions extends Wheels, Callbacks<DatePickerResult> {
  title?: string;
}

interface SheetProps extends Wheels {
  title: string;
  onCancel: () => void;
  onConfirm: (date?: string) => void;
}

function DatePickerSheet({ title, onCancel, onConfirm, ...wheels }: SheetProps) {
  // A ref is enough because nothing drawn depends on the pick; it is read at the moment of
  // confirming, so the last turn wins and no turn leaves undefined.
  const picked = useRef<string>(undefined);
  return (
    <ConfirmSheet title={title} onCancel={onCancel} onConfirm={() => onConfirm(picked.current)}>
      <View className="h-[220px] bg-white">
        <DatePickerView
          {...wheels}
          style={{ height: '100%' }}
          onPick={(date) => {
            picked.current = date;
          }}
        />
      </View>
    </ConfirmSheet>
  );
}

/** Lets the user turn to a date. A tap beside the sheet cancels. */
export function showDatePicker({
  title = '修改时间',
  mode = 'date',
  date,
  minDate,
  maxDate,
  ...callbacks
}: ShowDatePickerOptions = {}) {
  const errMsg = 'showDatePicker:ok';
  // Also carries the ok message, so callers must tell the outcomes apart by confirm and cancel.
  const canceled = { errMsg, confirm: false, cancel: true };
  return openRootOverlay<DatePickerResult>('showDatePicker', callbacks, canceled, (answer) => (
    <DatePickerSheet
      title={title}
      mode={mode}
      date={date}
      minDate={minDate}
      maxDate={maxDate}
      onCancel={() => answer()}
      onConfirm={(picked) => answer({ errMsg, confirm: true, cancel: false, date: picked })}
    />
  ));
}
