/*
 * Opens the pickers for single, multiple and cascading columns and for dates, and shows the inline
 * views beneath. Each case is a function returning a promise, and what it resolves to is passed to
 * tell. The small builders at the top make the column options.
 */
import { ScrollView } from 'react-native';
import { DatePicker } from '@/ui/components/datePicker/DatePicker';
import { DatePickerView } from '@/ui/components/datePickerView/DatePickerView';
import { Picker } from '@/ui/components/picker/Picker';
import type { PickerOption } from '@/ui/components/pickerView/columns';
import { PickerView } from '@/ui/components/pickerView/PickerView';
import type { Demo } from '..';
import { Examples } from '../Examples';

/**
 * Uses the text as both label and value, and leaves the children key out altogether for an option
 * without a next level.
 */
const level = (value: string, children?: PickerOption[]): PickerOption =>
  children ? { label: value, value, children } : { label: value, value };
/**
 * Counts from 1, so numbers(30, '天') runs from 1天 to 30天 with the values 1 to 30.
 */
const numbers = (count: number, unit = '') =>
  Array.from({ length: count }, (_, at) => ({ label: `${at + 1}${unit}`, value: at + 1 }));
/**
 * There are 864e5 milliseconds in a day; day(10) is this same time ten days ahead.
 */
const day = (from: number) => new Date(Date.now() + from * 864e5);

const cases: Record<string, () => Promise<unknown>> = {
  单列: () => Picker({ title: '紧急程度', columns: ['一般', '紧急', '特急'].map((text) => level(text)) }),
  期限: () => Picker({ title: '整改期限', columns: numbers(30, '天') }),
  多列打分: () => Picker({ title: '请打分', columns: [[level('得')], numbers(9), [level('分')]] }),
  // The middle column is empty on purpose, between two that hold one option each.
  没有选项: () => Picker({ title: '请打分', columns: [[level('得')], [], [level('分')]] }),
  // The branches differ in depth: 上海 ends after two levels, 杭州 goes on to a third and 宁波 does not,
  // so the number of columns has to follow the choice.
  级联: () =>
    Picker({
      title: '选择地区',
      toolbarPosition: 'bottom',
      columns: [
        level('上海', [level('黄浦区'), level('静安区')]),
        level('浙江', [level('杭州', [level('西湖区'), level('余杭区')]), level('宁波')]),
      ],
    }),
  日期: () => DatePicker({ title: '有效期至', mode: 'Y-D' }),
  // Months count from 0, so this is 31 December 2099.
  长期有效: () => DatePicker({ title: '有效期至', mode: 'Y-D', defaultValue: new Date(2099, 11, 31) }),
  // The limits are worked out when the case is run, so they start from that moment and not from
  // when the page loaded.
  十天之内: () => DatePicker({ title: '到店时间', min: day(0), max: day(10) }),
  日期范围: () => DatePicker.range({ title: '选择时间', subTitle: '最近十年', max: day(0), clearable: true }),
};

export const demo: Demo = {
  title: '滚轮与日期 Picker, DatePicker',
  draw: () => (
    <ScrollView>
      <Examples cases={cases} open={(open, tell) => open().then(tell)}>
        <DatePickerView />
        <DatePicker.RangeView placeholder={['最早', '最晚']} mode="M-D" />
        <PickerView loading columns={numbers(3, '级')} />
      </Examples>
    </ScrollView>
  ),
};
