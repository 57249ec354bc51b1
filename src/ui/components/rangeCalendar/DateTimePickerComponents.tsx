import 'dayjs/locale/zh-cn';
import dayjs from 'dayjs';
import { type ComponentType, useState } from 'react';
import { View } from 'react-native';
import DateTimePicker, { type DatePickerBaseProps, type DateType } from 'react-native-ui-datepicker';
import './midnight';

// The calendar sets the language of all dates when it is drawn. Set from the start, it changes nothing then.
dayjs.locale('zh-cn');

/** What the calendar says after a press; an end that is not chosen yet is absent. */
export interface DateRange {
  startDate?: DateType;
  endDate?: DateType;
}

type CalendarProps = DatePickerBaseProps & {
  /** The first press after a whole range begins a new one. */
  allowRangeReset?: boolean;
};

export interface CalendarOptions extends Omit<CalendarProps, 'onChange'> {
  /** Shows the neighbouring months' days too. */
  displayFullDays?: boolean;
}

export interface DateTimePickerComponentsProps extends CalendarOptions {
  onChangeDate?: (range: DateRange) => void;
}

// Its own type wants the mode written in place.
const Calendar = DateTimePicker as ComponentType<CalendarProps>;

const blue = '#378BFF';
const round = { borderRadius: 8 };
const grey = { color: '#858585' };

const look: DatePickerBaseProps['styles'] = {
  day: round,
  day_cell: { paddingVertical: 2 },
  day_label: { color: '#141414', fontSize: 16 },
  month: round,
  month_label: { color: '#141414', fontSize: 16 },
  year: round,
  year_label: { color: '#141414', fontSize: 16 },
  weekday_label: { ...grey, fontSize: 14 },
  month_selector_label: { color: '#141414', fontSize: 17, fontWeight: '500' },
  year_selector_label: { color: '#141414', fontSize: 17, fontWeight: '500' },
  outside_label: { color: '#B8B8B8' },
  disabled_label: { color: '#DCDCDC' },
  range_fill: { backgroundColor: '#E8F1FF' },
  selected_month: { backgroundColor: blue },
  selected_month_label: { color: '#FFFFFF' },
  selected_year: { backgroundColor: blue },
  selected_year_label: { color: '#FFFFFF' },
};

/** Colours that no option replaces. */
const fixedLook: DatePickerBaseProps['styles'] = {
  button_prev_image: { tintColor: blue },
  button_next_image: { tintColor: blue },
  selected: { backgroundColor: blue },
  selected_label: { color: '#FFFFFF', fontWeight: 'bold' },
  today: { borderWidth: 1, borderColor: blue },
};

/** A month in which a range of days is marked. */
export function DateTimePickerComponents({
  startDate,
  endDate,
  displayFullDays = false,
  onChangeDate,
  styles,
  ...options
}: DateTimePickerComponentsProps) {
  const [range, setRange] = useState<DateRange>({ startDate, endDate });
  return (
    <View className="px-3 pb-2">
      <Calendar
        locale="zh-cn"
        mode="range"
        firstDayOfWeek={1}
        allowRangeReset
        showOutsideDays={displayFullDays}
        {...options}
        {...range}
        styles={{ ...look, ...styles, ...fixedLook }}
        onChange={(next: DateRange) => {
          setRange(next);
          onChangeDate?.(next);
        }}
      />
    </View>
  );
}
