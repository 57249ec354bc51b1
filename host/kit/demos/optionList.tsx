/*
 * Shows the sidebar in four states next to each other: default look, custom look, loading and
 * empty.
 */
import { View } from 'react-native';
import { Sidebar } from '@/ui/components/sidebar/Sidebar';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * The values must differ, since defaultActiveValue selects by value: 2 picks 食品效期. The entries
 * also cover a badge with a count, a badge as a dot and a disabled option.
 */
const options = [
  { value: 1, label: '后厨卫生' },
  { value: 2, label: '食品效期' },
  { value: 3, label: '前厅服务与环境', badge: { count: 3 } },
  { value: 4, label: '设备', disabled: true },
  { value: 5, label: '证照', badge: { dot: true } },
];

export const demo: Demo = {
  title: '侧边选项 Sidebar',
  // The second sidebar hides the indicator and draws its own labels; renderItem is told whether
  // the item is active and styles the text by that.
  draw: () => (
    <View className="flex-1 flex-row gap-2 bg-rule">
      <Sidebar options={options} defaultActiveValue={2} />
      <Sidebar
        options={options}
        defaultActiveValue={1}
        showIndicator={false}
        itemClassName="bg-azure-wash"
        activeItemClassName="bg-white"
        renderItem={({ label }, active) => (
          <Text className={active ? 'text-sm font-medium text-primary' : 'text-sm'}>{label}</Text>
        )}
      />
      <Sidebar loading options={options} />
      <Sidebar options={[]} />
    </View>
  ),
};
