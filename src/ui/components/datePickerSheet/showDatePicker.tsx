import { useRef } from 'react';
import { Pressable, View } from 'react-native';
import { DatePickerView } from '@/platform/datePicker';
import type { DatePickerViewProps } from '@/platform/datePicker/types';
import type { Callbacks } from '@/ui/callbacks';
import { cn } from '@/ui/cn';
import { useInsets } from '@/ui/hooks/useInsets';
import { PopupLayer } from '../modalPopup/Popup';
import { type ModalResult, openRootOverlay } from '../overlay/openRootOverlay';
import { Text } from '../text/Text';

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

const HeaderButton = ({
  label,
  className,
  onPress,
}: Record<'label' | 'className', string> & { onPress: () => void }) => (
  <Pressable accessibilityRole="button" hitSlop={12} className="active:opacity-60" onPress={onPress}>
    <Text className={cn('text-lg', className)}>{label}</Text>
  </Pressable>
);

function DatePickerSheet({ title, onCancel, onConfirm, ...wheels }: SheetProps) {
  const picked = useRef<string>(undefined);
  const { bottom } = useInsets();
  return (
    <PopupLayer show closeOnBack onClose={onCancel} className="justify-end">
      <View className="rounded-t-2xl bg-white" style={{ paddingBottom: bottom }}>
        <View className="flex-row items-center justify-between p-4">
          <HeaderButton label="取消" className="text-[#B8B8B8]" onPress={onCancel} />
          <Text className="shrink text-center text-lg font-medium text-dark">{title}</Text>
          <HeaderButton
            label="确认"
            className="font-medium text-primary"
            onPress={() => onConfirm(picked.current)}
          />
        </View>
        <View className="h-[220px] bg-white">
          <DatePickerView
            {...wheels}
            style={{ height: '100%' }}
            onPick={(date) => {
              picked.current = date;
            }}
          />
        </View>
      </View>
    </PopupLayer>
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
  return openRootOverlay<DatePickerResult>('showDatePicker', callbacks, (answer) => (
    <DatePickerSheet
      title={title}
      mode={mode}
      date={date}
      minDate={minDate}
      maxDate={maxDate}
      onCancel={() => answer({ errMsg, confirm: false, cancel: true })}
      onConfirm={(picked) => answer({ errMsg, confirm: true, cancel: false, date: picked })}
    />
  ));
}
