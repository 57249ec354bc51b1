import { useState } from 'react';
import { View } from 'react-native';
import { ActionSheetListItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { type ActionSheetOptions, actionSheet } from '@/ui/components/actionSheet/actionSheet';
import { Button } from '@/ui/components/button/Button';
import { Text } from '@/ui/components/text/Text';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import type { Demo } from '..';

const states = [
  { name: '全部', value: 'ALL' },
  { name: '待整改', value: 'WAIT' },
  { name: '已整改', value: 'DONE' },
];

const cases: Record<string, ActionSheetOptions> = {
  整改状态: { title: '整改状态', menuItems: states, selectedValue: 'WAIT' },
  '没有标题，居中': {
    title: null,
    menuItems: [{ name: '拍照' }, { name: '从相册选择' }],
    menuItemAlign: 'center',
  },
  带编号的长列表: {
    title: '请选择运营督导',
    showPrefix: true,
    menuItems: Array.from({ length: 14 }, (_, index) => ({
      name: `督导 ${index + 1}`,
      value: `${index * 97}`,
    })),
  },
};

function Menus() {
  const [answer, setAnswer] = useState('');
  return (
    <View className="gap-3 p-4">
      {Object.entries(cases).map(([name, options]) => (
        <Button
          key={name}
          variant="outline"
          onPress={() => actionSheet(options).then(({ value }) => setAnswer(String(value)))}
        >
          <Text>{name}</Text>
        </Button>
      ))}
      <Text>回答：{answer}</Text>
      <View className="flex-row flex-wrap gap-2">
        <TypeSelected title="任务状态" menuItems={states} initValue="ALL" />
        <TypeSelected
          title="任务状态"
          menuItems={states}
          initValue="DONE"
          allowClear
          clearToInitial={false}
        />
        <TypeSelected title="选择日期" isClear onPress={() => setAnswer('选择日期')} />
        <TypeSelected title="一个很长很长的门店名称会在这里被截断而不会换行显示出来" className="max-w-40" />
      </View>
      <View className="rounded-lg border border-border">
        <ActionSheetListItem name="门店甲" value="3301" showPrefix checked />
        <ActionSheetListItem name="门店乙" value="7" showPrefix rightIcon={<Text size="sm">更多</Text>} />
        <ActionSheetListItem name="停用的门店" disabled menuItemAlign="right" />
      </View>
    </View>
  );
}

export const demo: Demo = { title: '底部菜单和筛选标签 actionSheet, TypeSelected', draw: () => <Menus /> };
