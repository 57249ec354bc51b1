import { useState } from 'react';
import { ScrollView } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { DatePicker } from '@/ui/components/datePicker/DatePicker';
import { DatePickerView } from '@/ui/components/datePickerView/DatePickerView';
import { Picker } from '@/ui/components/picker/Picker';
import type { PickerOption } from '@/ui/components/pickerView/columns';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

const level = (value: string, children?: PickerOption[]): PickerOption =>
  children ? { label: value, value, children } : { label: value, value };
const scores = Array.from({ length: 9 }, (_, at) => ({ label: at + 1, value: at + 1 }));

const calls: [string, () => Promise<object>][] = [
  ['单列', () => Picker({ title: '紧急程度', columns: ['一般', '紧急', '特急'].map((text) => level(text)) })],
  ['多列打分', () => Picker({ title: '请打分', columns: [[level('得')], scores, [level('分')]] })],
  [
    '级联',
    () =>
      Picker({
        title: '选择地区',
        columns: [
          level('上海', [level('黄浦区'), level('静安区')]),
          level('浙江', [level('杭州', [level('西湖区'), level('余杭区')]), level('宁波')]),
        ],
      }),
  ],
  ['日期', () => DatePicker({ title: '有效期至', mode: 'Y-D' })],
  ['日期范围', () => DatePicker.range({ title: '选择时间', clearable: true })],
];

function Pickers() {
  const [result, setResult] = useState('');
  return (
    <ScrollView contentContainerClassName="gap-3 p-4">
      {calls.map(([label, call]) => (
        <Button
          key={label}
          variant="outline"
          onPress={() => call().then((answer) => setResult(JSON.stringify(answer)))}
        >
          <Text>{label}</Text>
        </Button>
      ))}
      <Text size="xs">{result}</Text>
      <DatePickerView />
    </ScrollView>
  );
}

export const demo: Demo = { title: '滚轮与日期 Picker, DatePicker', draw: () => <Pickers /> };
