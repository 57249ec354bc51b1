/*
 * Lists names that can be swiped away, followed by a separate row with a custom left action. The
 * names share one SwipeActionProvider, while the last row stands outside it.
 */
import { useState } from 'react';
import { View } from 'react-native';
import { SwipeAction } from '@/ui/components/swipeAction/SwipeAction';
import { SwipeActionProvider } from '@/ui/components/swipeAction/SwipeActionProvider';
import { Text } from '@/ui/components/text/Text';
import type { Demo } from '..';

function Contacts() {
  // A name is both the React key and what the removal compares, so names must be distinct:
  // removing 李雷 keeps the entries that differ from it, leaving 王小明 and 韩梅梅.
  const [names, setNames] = useState(['王小明', '李雷', '韩梅梅']);
  return (
    <View className="flex-1 gap-3 bg-muted p-4">
      <SwipeActionProvider>
        {names.map((name) => (
          <SwipeAction
            key={name}
            enableLeftSwipe={false}
            onRightAction={() => setNames(names.filter((other) => other !== name))}
          >
            <Text>{name}</Text>
            <Text size="sm" className="text-muted-foreground">
              向左滑动删除
            </Text>
          </SwipeAction>
        ))}
      </SwipeActionProvider>
      <SwipeAction leftAction={<Text className="text-white">置顶</Text>}>
        <Text>两边都可滑动</Text>
      </SwipeAction>
    </View>
  );
}

export const demo: Demo = { title: '滑动操作 SwipeAction', draw: () => <Contacts /> };
