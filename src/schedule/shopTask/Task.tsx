import { useFocusEffect } from '@react-navigation/native';
import { useCallback } from 'react';
import { View } from 'react-native';
import { WrapAuthorization } from '@/shell/guard/WrapAuthorization';
import { useAuth } from '@/shell/stores/useAuth';
import { selfTaskCountKey, useQueryTodaySelfTaskCount } from '@/task/taskApi/taskLists';
import { Icon } from '@/ui/components/icon/Icon';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { TaskTodoTab } from './TaskTodoTab';

/** The tabs of the screen by what they hold; other screens may ask for one. */
export const TaskTabListEnum = { 待办任务: 'todoSelfTask' } as const;

/** How many self-checks the shop still has to do, counted anew whenever the screen comes to the front. */
function useSelfTaskCount() {
  const shopId = useAuth((state) => state.currentShopInfo?.shopId);
  const { data = 0, refetch } = useQueryTodaySelfTaskCount({
    params: { shopId },
    queryKey: [selfTaskCountKey, shopId],
    enabled: !!shopId,
    staleTime: 0,
    gcTime: 0,
  });
  useFocusEffect(
    useCallback(() => {
      if (shopId) refetch();
    }, [shopId, refetch]),
  );
  return data;
}

function ShopTask() {
  const { top } = useInsets();
  const shop = useAuth((state) => state.currentShopInfo);
  const selfTaskCount = useSelfTaskCount();

  return (
    <View className="flex-1 bg-white" style={{ paddingTop: top }}>
      <Text className="px-4 pt-3 text-xl font-semibold">任务</Text>
      {shop && (
        <View className="flex-row items-center gap-2 px-4 py-3">
          <Icon name="shop" className="size-5" />
          <Text className="flex-1" numberOfLines={1}>
            {shop.shopId} {shop.shopName}
          </Text>
        </View>
      )}
      <LibraryTabs tabAlign="left" textActiveClassName="font-semibold" divider>
        <LibraryTabs.TabPane key={TaskTabListEnum.待办任务} tab={`待办任务(${selfTaskCount})`}>
          <TaskTodoTab />
        </LibraryTabs.TabPane>
      </LibraryTabs>
    </View>
  );
}

/** What the shop has to do. */
export const Task = WrapAuthorization(ShopTask, '$app$selftask', true);
