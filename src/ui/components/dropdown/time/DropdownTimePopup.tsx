import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { LibraryButton } from '../../button/LibraryButton';
import { type DateRange, RangeView } from '../../datePicker/RangeView';
import { DatePickerView } from '../../datePickerView/DatePickerView';
import { openOverlay, turnAway } from '../../overlay/openOverlay';
import { useShowing } from '../../overlay/showOverlay';
import { settleWheels } from '../../pickerView/Wheel';
import { dismissedBy } from '../../popup/dismissedBy';
import { portalLayer } from '../../portal/portalLayer';
import { Text } from '../../text/Text';
import { Toast } from '../../toast/Toast';
import type { PanelSettings } from '../config';
import { DropdownPopup } from '../DropdownPopup';
import type { BarPlace } from '../framePlace';
import type { TimeValue } from './timeTitle';

export interface TimePanelOptions extends BarPlace, PanelSettings {
  /** A span unless another method is named. */
  method?: 'Range' | 'Single';
  /** The first and the last column of the wheel. */
  mode?: string;
  value?: TimeValue | null;
  /** The span that a reset restores; the moment of opening without one. */
  initialValue?: DateRange | null;
  /** Give the same dates while the bounds do not change. */
  min?: Date | null;
  max?: Date | null;
  /** Shows the button that empties a span. */
  clearable?: boolean;
  clearButtonText?: string;
  confirmButtonText?: string;
  /** True refuses the confirm; tell the user why. */
  diasbledDate?(value: TimeValue): boolean;
  /** Told at every confirm and clear. */
  onConfirm?(value: TimeValue): void;
  onCancel?: () => void;
}

export interface TimeResult {
  /** The span of the method "Range". */
  values?: TimeValue;
  value?: TimeValue;
}

/** Opens the time panel and gives the first confirm or clear; a dismissal rejects with an error without a message. */
export const DropdownTimePopup = (options: TimePanelOptions) =>
  openOverlay<TimeResult>(portalLayer, {
    onDismiss: turnAway,
    draw: (answer) => (
      <TimePanel
        {...options}
        onConfirm={(value) => {
          options.onConfirm?.(value);
          answer.resolve(options.method === 'Range' ? { values: value } : { value });
        }}
        onCancel={() => {
          options.onCancel?.();
          turnAway(answer);
        }}
        onClosed={answer.remove}
      />
    ),
  });

const empty: DateRange = [null, null];

function TimePanel({
  method = 'Range',
  mode,
  value,
  initialValue,
  min,
  max,
  clearable,
  clearButtonText,
  confirmButtonText = '确定',
  diasbledDate,
  onConfirm,
  onCancel,
  ...frame
}: TimePanelOptions & { onClosed: () => void }) {
  const { visible, isOver, end } = useShowing();
  const [now] = useState(() => new Date());
  const [range, setRange] = useState(Array.isArray(value) ? value : empty);
  const [date, setDate] = useState(value instanceof Date ? value : now);
  const latest = useRef(date);
  const turnTo = (next: Date) => {
    latest.current = next;
    setDate(next);
  };

  const confirm = (held: TimeValue) => {
    if (isOver()) return;
    if (Array.isArray(held) && !held[1]) {
      Toast({ type: 'text', message: '请选择结束时间' });
      return;
    }
    if (diasbledDate?.(held)) return;
    end(() => onConfirm?.(held));
  };
  /** A clear leaves the panel open. */
  const clear = (emptied: TimeValue) => {
    if (!isOver()) onConfirm?.(emptied);
  };
  const dismiss = () => end(onCancel);

  return (
    <DropdownPopup
      {...frame}
      visible={visible}
      contentClassName="py-3"
      onPressShade={dismiss}
      {...dismissedBy(dismiss)}
    >
      {/* A small phone may leave less room than the wheel and its buttons take. */}
      <ScrollView className="shrink grow-0" bounces={false}>
        {method === 'Range' ? (
          <RangeView
            mode={mode}
            min={min}
            max={max}
            value={range}
            initialValue={initialValue ?? [now, now]}
            onChange={setRange}
            clearable={clearable}
            clearButtonText={clearButtonText}
            confirmButtonText={confirmButtonText}
            onConfirm={confirm}
            onClear={() => {
              setRange(empty);
              clear(empty);
            }}
          />
        ) : (
          <>
            <DatePickerView mode={mode} min={min} max={max} value={date} onChange={turnTo} />
            <View className="mt-3 flex-row gap-3 px-4">
              <LibraryButton
                size="xs"
                variant="secondary"
                className="flex-1 px-2"
                onPress={() => {
                  settleWheels();
                  const today = new Date();
                  turnTo(today);
                  clear(today);
                }}
              >
                <Text>重置</Text>
              </LibraryButton>
              <LibraryButton
                size="xs"
                className="flex-1 px-2"
                onPress={() => {
                  settleWheels();
                  confirm(latest.current);
                }}
              >
                <Text>{confirmButtonText}</Text>
              </LibraryButton>
            </View>
          </>
        )}
      </ScrollView>
    </DropdownPopup>
  );
}
