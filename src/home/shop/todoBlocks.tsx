/*
 * Draws three blocks of the shop's home: today's self-checks, those near or past their deadline,
 * and the rectifications still open. Each block takes the current shop from `useShopId`, loads its
 * own data under a key that holds that shop, and so follows a switch by itself. The two counts are
 * loaded again when the screen gains focus, and a press on either leads to the task screen.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { useRefetchOnFocus } from '@/shell/hooks/useRefetchOnFocus';
import { useShopId } from '@/shell/stores/useShopId';
import { rectTaskCountKey, useQueryTodayRectTaskCount } from '@/task/taskApi/rectifications';
import { selfTaskCountKey, useQueryTodaySelfTaskCount } from '@/task/taskApi/taskLists';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { useSelfTaskController } from '../api/shopApi';
import { BlockTitle } from '../shared/BlockTitle';
import { PendingCount } from '../shared/PendingCount';

/** How many self-checks the shop still has to do today. */
export function TodayTodo() {
  const navigation = useNavigation();
  const shopId = useShopId();
  // With the shop in the key, another shop's count is a separate entry, and the former number is
  // not shown for it.
  const tasks = useQueryTodaySelfTaskCount({
    queryKey: [selfTaskCountKey, shopId],
    params: { shopId },
    enabled: !!shopId,
  });
  // Without a shop the reload is held back as well, matching `enabled` above.
  useRefetchOnFocus(tasks, !!shopId);
  // Zero stands in while the count is loading and also after a failure, so the markup below asks
  // `isLoadingError` first and then shows no number. That flag is set only when the first load
  // fails; if a later reload fails, the last known count stays.
  const count = tasks.data ?? 0;
  return (
    <Pressable
      role="button"
      className="active:opacity-60"
      // Given anew at every press, they lead back to the first tab.
      onPress={() => navigation.navigate('Task', {})}
    >
      <BlockTitle icon="shop" title="待办任务">
        <View className="flex-row items-center gap-1">
          {!tasks.isLoadingError && <CountPill>{count}</CountPill>}
          <Icon name="arrowRight" className="size-3.5 fill-note" />
        </View>
      </BlockTitle>
      <View className="rounded-xl bg-white p-3">
        {tasks.isLoadingError ? (
          <Text className="text-sm text-body">待办任务加载失败</Text>
        ) : (
          <Text className="text-sm text-body">
            您今天有<Text className="text-sm font-medium text-danger">{count}</Text>
            项待处理任务未完成，请及时处理
          </Text>
        )}
      </View>
    </Pressable>
  );
}

/**
 * The title stays even when there are no tasks to name; an empty text leaves out the second line.
 */
const Delayed = ({ title, tasks }: { title: string; tasks?: string }) => (
  <View className="flex-1 gap-1">
    <Text className="text-sm font-medium">{title}</Text>
    {!!tasks && <Text className="text-sm text-label">{tasks}</Text>}
  </View>
);

/** The self-checks that are about to pass, or have passed, their deadline. */
export function TodoTask() {
  const shopId = useShopId();
  const { data } = useSelfTaskController({
    queryKey: ['todoTask', shopId],
    params: { shopId },
    enabled: !!shopId,
  });
  // While loading, or after a failure without earlier data, the whole block is left out, heading
  // included.
  if (!data) return null;
  return (
    <View>
      <BlockTitle icon="history" title="延期任务" />
      <View className="flex-row gap-3 rounded-xl bg-white p-3">
        <Delayed title="即将延期任务" tasks={data.beforeDeadlineTitle} />
        <Delayed title="已延期任务" tasks={data.afterDeadlineTitle} />
      </View>
    </View>
  );
}

/** What the shop has to put right. */
export function RectificationTask() {
  const navigation = useNavigation();
  const shopId = useShopId();
  // With a `staleTime` of 0 the count is out of date as soon as it arrives, so it is not held back
  // from being loaded anew.
  const issues = useQueryTodayRectTaskCount({
    queryKey: [rectTaskCountKey, shopId],
    params: { shopId: shopId ?? '' },
    staleTime: 0,
  });
  useRefetchOnFocus(issues);
  // Covers three cases at once: not loaded, failed, and a count of 0. A shop with nothing to put
  // right sees no row.
  if (!issues.data) return null;
  return (
    <View className="min-h-12 flex-row items-center justify-between rounded-xl bg-white px-3">
      <Text className="font-semibold">整改任务</Text>
      <PendingCount
        label="整改任务"
        count={issues.data}
        onPress={() => navigation.navigate('Task', { taskType: 'todoRectTask' })}
      />
    </View>
  );
}
