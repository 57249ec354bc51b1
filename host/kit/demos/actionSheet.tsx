/*
 * Shows the menu sheet, the filter tags and the sheet's rows on one page. A press on an example
 * hands its options to actionSheet, and the chosen value comes back through a promise to be
 * written below the buttons. The tags and rows are drawn as children beneath that answer and do
 * not report to it.
 */
import { View } from 'react-native';
import { ActionSheetListItem } from '@/ui/components/actionSheet/ActionSheetListItem';
import { actionSheet, type MenuSheetOptions } from '@/ui/components/actionSheet/actionSheet';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { TypeSelected } from '@/ui/components/typeSelected/TypeSelected';
import type { Demo } from '..';
import { Examples } from '../Examples';

/**
 * Shared by the first sheet and two of the tags, so a change here shows in all three.
 */
const states = [
  { name: '全部', value: 'ALL' },
  { name: '待整改', value: 'WAIT' },
  { name: '已整改', value: 'DONE' },
];

/**
 * The keys are the button texts. In the long list the values are multiples of 97, from 0 to 1261,
 * so they have one to four digits.
 */
const cases: Record<string, MenuSheetOptions> = {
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

export const demo: Demo = {
  title: '底部菜单和筛选标签 actionSheet, TypeSelected',
  // String() matters for rows without a value: undefined becomes a readable word, while Examples
  // would show no answer for undefined itself.
  draw: () => (
    <Examples
      cases={cases}
      open={(options, tell) => actionSheet(options).then(({ value }) => tell(String(value)))}
    >
      <View className="flex-row flex-wrap gap-2">
        <TypeSelected title="任务状态" menuItems={states} initValue="ALL" />
        <TypeSelected
          title="任务状态"
          menuItems={states}
          initValue="DONE"
          allowClear
          clearToInitial={false}
        />
        <TypeSelected
          title="选择日期"
          isClear
          onPress={() => showToast({ title: '选择日期', icon: 'none' })}
        />
        <TypeSelected title="一个很长很长的门店名称会在这里被截断而不会换行显示出来" className="max-w-40" />
      </View>
      <View className="rounded-lg border border-border">
        <ActionSheetListItem name="门店甲" value="3301" showPrefix checked />
        <ActionSheetListItem name="门店乙" value="7" showPrefix rightIcon={<Text size="sm">更多</Text>} />
        <ActionSheetListItem name="停用的门店" disabled menuItemAlign="right" />
      </View>
    </Examples>
  ),
};
