/*
 * Shows a date wheel with a toolbar in a bottom popup and answers with the date and the way it was
 * closed. The wheel writes each change into a ref; the toolbar buttons call `close`, and
 * `useClosingSheet` gets the date through `read` along with the handler for each action. While
 * `loading` is set, toolbar and wheel are told so.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { useInsets } from '@/ui/hooks/useInsets';
import type { Interceptor } from '@/ui/kitUtils';
import { DatePickerView } from '../datePickerView/DatePickerView';
import type { DateColumns } from '../datePickerView/useDatePicker';
import { PickerToolbar } from '../picker/PickerToolbar';
import { type Answering, useClosingSheet } from '../picker/useClosingSheet';
import { PopupComponent, type PopupComponentProps } from '../popup/PopupComponent';

export type DateAction = 'confirm' | 'cancel' | 'overlay';

/** What a choosing sheet sets of its popup itself. */
export type SheetPopup = Omit<
  PopupComponentProps,
  'visible' | 'position' | 'round' | 'children' | 'onPressOverlay' | 'onRequestClose'
>;

export interface DateSheetProps extends Partial<DateColumns>, SheetPopup {
  title?: string;
  cancelButtonText?: string;
  confirmButtonText?: string;
  defaultValue?: Date;
  beforeClose?: Interceptor<[DateAction, Date]>;
  onCancel?: (date: Date) => void;
  onConfirm?: (date: Date) => void;
  /**
   * Receives the date, unlike the popup's own prop of this name, which `SheetPopup` leaves out for
   * that reason.
   */
  onPressOverlay?: (date: Date) => void;
}

/** A bottom sheet with a date wheel. */
export function DateSheet({
  title,
  cancelButtonText = '取消',
  confirmButtonText = '确定',
  defaultValue,
  mode,
  min,
  max,
  renderLabel,
  beforeClose,
  onCancel,
  onConfirm,
  onPressOverlay,
  onAnswer,
  ...options
}: DateSheetProps & Answering<DateAction, [Date]>) {
  const { bottom } = useInsets();
  // A ref is enough, as nothing drawn here depends on the date. Until the wheel reports a change,
  // the answer is the default or the moment of the first render.
  const date = useRef(defaultValue ?? new Date());
  const { popup, loading, close } = useClosingSheet<DateAction, [Date]>({
    // Read at the time of the call; a plain value would be the date of the last render, and
    // turning the wheel does not render the sheet.
    read: () => [date.current],
    beforeClose,
    handlers: { confirm: onConfirm, cancel: onCancel, overlay: onPressOverlay },
    onAnswer,
  });
  // `popup` is spread after `options`, so what the closing logic sets wins over the caller's
  // props.
  return (
    <PopupComponent {...options} {...popup} position="bottom" round>
      <PickerToolbar
        title={title}
        cancelText={cancelButtonText}
        confirmText={confirmButtonText}
        disabled={loading}
        onCancel={() => close('cancel')}
        onConfirm={() => close('confirm')}
      />
      <DatePickerView
        mode={mode}
        min={min}
        max={max}
        renderLabel={renderLabel}
        loading={loading}
        onChange={(next) => {
          date.current = next;
        }}
        {...(defaultValue && { defaultValue })}
      />
      <View style={{ height: bottom }} />
    </PopupComponent>
  );
}
