/*
 * Shows the tab bar in its two uses: with the index held by the parent, and with none given.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { VortaTabBar } from '@/ui/components/tabBar/VortaTabBar';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

/**
 * Each name is a tab, the title of its page and the page's key, so no two may be equal.
 */
const many = ['待审批', '已审批', '维修中', '待验收', '已完成', '已关闭', '全部服务单'];

function Page({ title }: { title: string }) {
  return (
    <View className="flex-1 items-center justify-center bg-muted">
      <Text>{title}</Text>
    </View>
  );
}

function Controlled() {
  // A tab change comes in through `onTabChange` and goes back as `index`.
  const [index, setIndex] = useState(1);
  return (
    <VortaTabBar
      tabs={['待审批', '已审批']}
      index={index}
      onTabChange={setIndex}
      tabBarHeaderClassName="w-screen"
      tabClassName="flex-1"
    >
      <Page title="待审批的服务单" />
      <Page title="已审批的服务单" />
    </VortaTabBar>
  );
}

export const demo: Demo = {
  title: '维修应用的标签页 TabBar',
  draw: () => (
    <View className="flex-1 gap-4">
      <Controlled />
      <VortaTabBar tabs={many}>
        {many.map((title) => (
          <Page key={title} title={title} />
        ))}
      </VortaTabBar>
    </View>
  ),
};
