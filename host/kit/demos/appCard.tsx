/*
 * Draws cards, list rows, notices and radio groups in one scrolling page, with short, overlong and
 * missing content side by side. Presses on a notice or on the first card's corner text end in a
 * toast, while the radio choice is kept in a small component of its own.
 */
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { AppIcon } from '@/ui/components/appIcon/AppIcon';
import { Card } from '@/ui/components/card/Card';
import { ListItem } from '@/ui/components/card/ListItem';
import { Notification } from '@/ui/components/notification/Notification';
import { RadioGroup } from '@/ui/components/radioGroup/RadioGroup';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { Demo } from '..';

/**
 * The second title is long on purpose of width. The page passes all three notices, then the first
 * alone, then an empty list, so each of these cases can be seen.
 */
const notices = [
  { id: 1, title: '第一条：十一月食品安全自检安排' },
  { id: 2, title: '第二条：关于加强冷链设备巡检和温度记录的通知，请各门店认真执行' },
  { id: 3, title: '第三条：消杀服务时间调整' },
];
/**
 * Drops what showToast returns, so the press handlers give nothing back.
 */
const tell = (title: string) => void showToast({ title, icon: 'none' });

/**
 * Holds the state because draw is a plain function called for its elements, and hooks need a
 * component.
 */
function Expiry() {
  // Undefined until the first press, so the upper group starts with nothing chosen; the lower one
  // is disabled and fixed on UNSOLD.
  const [id, setId] = useState<string>();
  const radioButtons = [
    { id: 'STOCKOUT', label: '缺货' },
    { id: 'UNSOLD', label: '未售' },
  ];
  return (
    <>
      <RadioGroup layout="row" radioButtons={radioButtons} selectedId={id} onPress={setId} />
      <RadioGroup disabled radioButtons={radioButtons} selectedId="UNSOLD" />
    </>
  );
}

export const demo: Demo = {
  title: '卡片、列表行、公告与单选 Card, ListItem, Notification, RadioGroup',
  draw: () => (
    <ScrollView className="bg-muted" contentContainerClassName="gap-3 p-3">
      <Notification data={notices} onPress={({ title }) => tell(title)} />
      <Notification data={notices.slice(0, 1)} showIcon />
      <Notification data={[]} />
      <Card title="食品安全自检" extraRight="查看全部" rightIcon extraClick={() => tell('查看全部')}>
        <Text size="sm">内容</Text>
      </Card>
      <Card
        title="标题很长很长很长很长很长很长很长很长很长很长的卡片"
        titleExtra={<AppIcon name="help" className="size-4" />}
        extraRight="更多"
      >
        <Text size="sm">标题只占一行</Text>
      </Card>
      <Card extra={() => <Text className="rounded-t-xl bg-primary p-3 text-white">自己的标题</Text>}>
        <Text className="p-3">没有内边距</Text>
      </Card>
      <View className="bg-white px-3">
        <ListItem leftIcon={<AppIcon name="shop" />} count={12} division>
          <Text className="ml-2 flex-1">巡检整改</Text>
        </ListItem>
        <ListItem
          count={3}
          countColor="#0928BB"
          rightNode={<Text size="xs">待处理</Text>}
          showRightIcon={false}
        >
          <Text className="flex-1">自检整改</Text>
        </ListItem>
      </View>
      <View className="bg-white">
        <Expiry />
      </View>
    </ScrollView>
  ),
};
