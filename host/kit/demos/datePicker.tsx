import { useState } from 'react';
import { View } from 'react-native';
import { Button } from '@/ui/components/button/Button';
import { type ShowDatePickerOptions, showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { type ShowFilerModalOptions, showFilerModal } from '@/ui/components/filterDrawer/showFilerModal';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import type { Demo } from '..';

const dates: Record<string, ShowDatePickerOptions> = {
  日期: {},
  日期和时间: { title: '请选择时间', mode: 'dateminute', date: '2026-02-28T09:30:00+08:00' },
  有界限: {
    title: '选择到店日期',
    mode: 'datetime',
    minDate: new Date(),
    maxDate: new Date(Date.now() + 6e8),
  },
};

const children = (
  <TypeSelected
    title="整改状态"
    menuItems={[
      { name: '待整改', value: '0' },
      { name: '已整改', value: '1' },
    ]}
  />
);

const drawers: Record<string, ShowFilerModalOptions> = {
  筛选抽屉: { children },
  自定底部: { children, title: '自定底部', customizeFooter: <Text className="px-3">共 12 条</Text> },
};

function Examples() {
  const [answer, setAnswer] = useState('');
  const tell = (result: unknown) => setAnswer(JSON.stringify(result));
  return (
    <View className="gap-3 p-4">
      {Object.entries(dates).map(([name, options]) => (
        <Button key={name} variant="outline" onPress={() => showDatePicker(options).then(tell)}>
          <Text>{name}</Text>
        </Button>
      ))}
      {Object.entries(drawers).map(([name, options]) => (
        <Button key={name} variant="outline" onPress={() => showFilerModal(options).then(tell)}>
          <Text>{name}</Text>
        </Button>
      ))}
      <Text>回答：{answer}</Text>
    </View>
  );
}

export const demo: Demo = { title: '日期和筛选 showDatePicker, showFilerModal', draw: () => <Examples /> };
