/*
 * Puts the span editor into a bottom popup and answers with the pair and the way it was closed.
 * `RangeView` reports each change into a ref, and its confirm and clear buttons and the header's
 * close button all end in `close`, which hands that pair to the matching handler. The editor keeps
 * its own state; the ref is only the sheet's copy for the answer.
 */
import { useRef } from 'react';
import { View } from 'react-native';
import { useInsets } from '@/ui/hooks/useInsets';
import type { Interceptor } from '@/ui/kitUtils';
import { type Answering, useClosingSheet } from '../picker/useClosingSheet';
import { PopupComponent } from '../popup/PopupComponent';
import { PopupHeader } from '../popup/PopupHeader';
import { Text } from '../text/Text';
import type { DateAction, SheetPopup } from './DateSheet';
import { type DateRange, RangeView, type RangeViewProps } from './RangeView';

export type RangeAction = DateAction | 'clear';

/**
 * Leaves out what the sheet sets on the editor itself.
 */
type Editor = Omit<
  RangeViewProps,
  'value' | 'defaultValue' | 'onChange' | 'initialValue' | 'loading' | 'onConfirm' | 'onClear' | 'testID'
>;

export interface RangeSheetProps extends Editor, SheetPopup {
  title?: string;
  subTitle?: string;
  /** Counts only as a list of two. */
  defaultValue?: DateRange;
  beforeClose?: Interceptor<[RangeAction, DateRange]>;
  onCancel?: (range: DateRange) => void;
  onConfirm?: (range: DateRange) => void;
  onPressOverlay?: (range: DateRange) => void;
  /**
   * Receives the pair as it stood at the press, not an emptied one.
   */
  onClear?: (range: DateRange) => void;
}

/** A bottom sheet with the editor of a span. */
export function RangeSheet({
  title,
  subTitle,
  defaultValue,
  mode,
  min,
  max,
  renderLabel,
  placeholder,
  clearable,
  clearButtonText,
  resetButtonText,
  confirmButtonText,
  beforeClose,
  onCancel,
  onConfirm,
  onPressOverlay,
  onClear,
  onAnswer,
  ...options
}: RangeSheetProps & Answering<RangeAction, [DateRange]>) {
  const { bottom } = useInsets();
  // A missing default or a list of another length becomes a pair of nulls. The editor fills an
  // empty start as soon as it mounts, so an untouched sheet can already answer with a start and a
  // null end.
  const range = useRef<DateRange>(defaultValue?.length === 2 ? defaultValue : [null, null]);
  const { popup, loading, close } = useClosingSheet<RangeAction, [DateRange]>({
    read: () => [range.current],
    beforeClose,
    handlers: { confirm: onConfirm, cancel: onCancel, overlay: onPressOverlay, clear: onClear },
    onAnswer,
  });
  // Named one by one so that these props go to the editor and the rest in `options` to the popup.
  const editor = {
    mode,
    min,
    max,
    renderLabel,
    placeholder,
    clearable,
    clearButtonText,
    resetButtonText,
    confirmButtonText,
  };
  return (
    <PopupComponent {...options} {...popup} position="bottom" round>
      <PopupHeader title={title} onClose={() => close('cancel')} />
      {subTitle ? <Text className="text-center text-xs text-note">{subTitle}</Text> : null}
      <RangeView
        {...editor}
        defaultValue={range.current}
        loading={loading}
        onChange={(next) => {
          range.current = next;
        }}
        onConfirm={() => close('confirm')}
        onClear={() => close('clear')}
      />
      <View style={{ height: bottom }} />
    </PopupComponent>
  );
}
