/*
 * Compares the tab components side by side: SimpleTabs controlled by a key held in state, and Tabs
 * and TabBar given titles plus one page per title. The last TabBar draws its own tab items and
 * switches through the onChangeTab it receives.
 */
import { useState } from 'react';
import { Pressable, View } from 'react-native';
import { SimpleTabs } from '@/ui/components/tabs/SimpleTabs';
import { TabBar } from '@/ui/components/tabs/TabBar';
import { Tabs } from '@/ui/components/tabs/Tabs';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * The key is set here so the function can be passed straight to map; titles within one list must
 * therefore differ.
 */
const page = (title: string) => (
  <View key={title} className="flex-1 items-center justify-center bg-muted">
    <Text>{title}</Text>
  </View>
);
const tasks = ['待办任务', '待办整改', '任务中心'];
const many = ['食品安全', '设备设施', '清洁消毒', '人员卫生', '虫害控制', '证照管理'];

const categories = many.map((tab) => ({ key: tab, tab }));

function Categories() {
  // Both bars share this key. The second shows just the first two categories, so picking 清洁消毒 in
  // the first leaves the second with an active key that none of its tabs has.
  const [key, setKey] = useState('食品安全');
  return (
    <View className="gap-2 p-2">
      <SimpleTabs tabs={categories} activeTabKey={key} setActiveTabKey={setKey} />
      <SimpleTabs tabs={categories.slice(0, 2)} activeTabKey={key} setActiveTabKey={setKey} />
    </View>
  );
}

export const demo: Demo = {
  title: '标签页 Tabs, TabBar',
  draw: () => (
    <View className="flex-1 gap-2">
      <Categories />
      <Tabs tabs={tasks} selectedIndex={1} animation extra={<Text className="p-2">筛选</Text>}>
        {tasks.map(page)}
      </Tabs>
      <TabBar tabs={many} isTabAdaption>
        {many.map(page)}
      </TabBar>
      <TabBar
        tabs={['我处理的', '我提交的']}
        index={1}
        renderTabItem={({ tabName, isActive, onChangeTab }) => (
          <Pressable className="m-2 items-center rounded bg-muted p-2" onPress={() => onChangeTab()}>
            <Text className={isActive ? 'text-primary' : undefined}>{tabName}</Text>
          </Pressable>
        )}
      >
        {page('我处理的申请')}
        {page('我提交的申请')}
      </TabBar>
    </View>
  ),
};
