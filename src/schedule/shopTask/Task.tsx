// biome-ignore lint/style/noRestrictedImports: each way to the tab brings parameters of its own.
import { type RouteProp, useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { useCallback, useState } from 'react';
import { Pressable, View } from 'react-native';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import type { TabParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { Icon } from '@/ui/components/icon/Icon';
import { FocusStatusBar } from '@/ui/components/statusBar/FocusStatusBar';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { ShopShortcuts } from './ShopShortcuts';
import { TaskTodoRectList } from './TaskTodoRectList';
import { TaskTodoStudy } from './TaskTodoStudy';
import { TaskTodoTab } from './TaskTodoTab';
import { TaskTabListEnum } from './taskTabs';
import { useTodoCounts } from './useTodoCounts';

/** The tab that is shown: the user's choice, until a navigation to the screen or another kind of shop overrules it. */
function useActiveTab(isGrayShop: boolean) {
  // The params object is compared by identity below, so a navigation that brings a new object
  // counts as a new request even if its content is the same.
  const { params } = useRoute<RouteProp<TabParams, 'Task'>>();
  // Builds the whole state from the current render. Without a `taskType` the key is undefined,
  // which `ShopTask` reads as no choice yet and answers with its first tab.
  const start = () => ({ params, isGrayShop, key: params?.taskType });
  const [active, setActive] = useState(start);
  // Set during render, so React repeats the render before the children see the outdated key.
  // `start` stores the two values that are compared here, so the repeated pass finds them equal
  // and the loop ends. A state that left one of them out would render without end.
  if (active.params !== params || active.isGrayShop !== isGrayShop) setActive(start);
  // Only the key is replaced. The stored params and shop kind must survive, or the check above
  // would take the choice for outdated and undo it.
  const choose = useCallback((key: string) => setActive((before) => ({ ...before, key })), []);
  useFocusEffect(
    useCallback(() => {
      // `taskType` sets the tab once for each new params object, whereas `key` is applied at each
      // focus. Coming back to the screen with the same params therefore selects `key` again, over
      // a tab pressed in the meantime.
      if (params?.key) choose(params.key);
    }, [params, choose]),
  );
  return [active.key, choose] as const;
}

const ShopRow = () => {
  const navigation = useNavigation();
  const shop = useAuth((state) => state.currentShopInfo);
  return (
    <Pressable
      role="button"
      className="h-11 flex-row items-center gap-2 px-4 active:opacity-60"
      onPress={() => navigation.navigate('ShopSelection')}
    >
      <Icon name="shop" className="size-5" />
      <Text className="shrink" numberOfLines={1}>
        {shop ? `${shop.shopId} ${shop.shopName ?? ''}` : '选择门店'}
      </Text>
      <Icon name="chevron-small-right" />
    </Pressable>
  );
};

function ShopTask() {
  const { top } = useInsets();
  const isGrayShop = useGray((state) => state.isGrayShop);
  const { selfTaskCount, rectTaskCount, todoStudyCount } = useTodoCounts();
  const [chosen, choose] = useActiveTab(isGrayShop);

  // The order matters, as the first entry left by the filter is the fallback. A gray shop keeps
  // all six and falls back to 待办任务_新; another shop keeps the three without `isGrayUser` and falls
  // back to 待办任务. The same component serves an old and a new tab, told apart by the flag.
  const tabs = [
    { key: TaskTabListEnum.待办任务_新, label: '待办任务 (新)', List: TaskTodoTab, isGrayUser: true },
    { key: TaskTabListEnum.待办整改_新, label: '待办整改 (新)', List: TaskTodoRectList, isGrayUser: true },
    { key: TaskTabListEnum.待办任务, label: `待办任务(${selfTaskCount})`, List: TaskTodoTab },
    { key: TaskTabListEnum.待办整改, label: `待办整改(${rectTaskCount})`, List: TaskTodoRectList },
    { key: TaskTabListEnum.待学习, label: `待学习(${todoStudyCount})`, List: TaskTodoStudy },
    { key: TaskTabListEnum.待学习_新, label: '待学习(新)', List: TaskTodoStudy, isGrayUser: true },
  ].filter(({ isGrayUser }) => isGrayShop || !isGrayUser);
  // Nobody has chosen yet, or another screen has asked for a tab that this shop lacks.
  const activeKey = (tabs.find(({ key }) => key === chosen) ?? tabs[0])?.key ?? '';

  // Each list gets the flag of its own tab, not that of the shop: in a gray shop the old tabs
  // still run with `isGrayUser` false. The resolved `activeKey` is passed on too, so that a list
  // can notice a change of tab.
  return (
    <View className="flex-1 bg-white" style={{ paddingTop: top }}>
      <FocusStatusBar translucent backgroundColor="transparent" barStyle="dark-content" />
      <Text className="px-4 pt-3 text-xl font-semibold">任务</Text>
      <ShopRow />
      <ShopShortcuts isGrayShop={isGrayShop} />
      <LibraryTabs
        tabAlign="left"
        textActiveClassName="font-semibold"
        divider
        activeKey={activeKey}
        onChange={choose}
      >
        {tabs.map(({ key, label, List, isGrayUser = false }) => (
          <LibraryTabs.TabPane key={key} tab={label} lazyRender>
            <List activeKey={activeKey} isGrayUser={isGrayUser} />
          </LibraryTabs.TabPane>
        ))}
      </LibraryTabs>
    </View>
  );
}

/** What the shop has to do. */
export const Task = WrapAuthorization(ShopTask, '$app$selftask', true);
