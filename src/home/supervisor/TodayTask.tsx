/*
 * Shows what is due today: a sum over the kinds of task the user may see, a line for some of those
 * kinds, and shortcuts to related work. The counts come from `useTodayCounts`, while
 * `homeTaskTypes` says which member belongs to which kind and whether it is permitted. Those
 * permissions are getters that look up the privileges on every read, so sum and lines are worked
 * out anew in each render. Pressing a line passes its query type to the tab "Task".
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { CountPill } from '@/components/CountPill';
import { Permission } from '@/shell/roles/Permission';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { countText } from '@/task/countText';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';
import { BlockTitle } from '../shared/BlockTitle';
import { PendingCount } from '../shared/PendingCount';
import { ShortcutButton } from '../shared/ShortcutButton';
import { coachingTasksPage } from './coachingPages';
import { homeTaskTypes, sumOfPermitted } from './homeTaskTypes';
import { useTodayCounts } from './useTodayCounts';

const { HomePermissionEnum } = supervisorPermission;

/** Reviews are counted in the sum and have no line of their own, except those of self-checks. */
const ownLines = [
  'ONLY_SELF_TASK',
  'ONLY_ROUTINES_TASK',
  'ONLY_PATROL_TASK',
  'ONLY_FOOD_SAFETY_TASK',
  'ONLY_DISINFECTION_TASK',
];

/**
 * `count` may be missing and is handed to `countText` as it is, without a fallback here.
 */
const Tile = ({ label, count }: { label: string; count?: number }) => (
  <View className="flex-1 items-center gap-1 rounded-lg bg-panel py-3">
    <Text className="text-xl font-semibold">{countText(count)}</Text>
    <Text className="text-xs text-label">{label}</Text>
  </View>
);

/** What waits for the user today, by kind. */
export function TodayTask() {
  const navigation = useNavigation();
  // Coaching and rectifications get a button only above 0. Recruiting and appeals depend on a
  // permission instead and pass on their count whatever it is.
  const { tasks, rectifications, coaching, recruiting, appeals } = useTodayCounts();
  // The rows' permissions are those of the privileges held when they are read.
  useAuth(({ currentPrivilege }) => currentPrivilege);
  // Widened to a lookup by name, because the rows give the member to read as a plain string. A
  // name without a count yields undefined.
  const counts: Partial<Record<string, number>> = tasks;
  // Kinds without permission or without a count add 0, and so does "ALL", which has no `field` and
  // therefore cannot count the others twice. With 3 self-checks and 2 first patrol reviews, both
  // permitted, the sum is 5 although the patrol reviews get no line below.
  const sum = sumOfPermitted(counts, homeTaskTypes.dayTaskTypes);
  // `flatMap` selects and maps in one pass: an empty array drops the kind. The default for `field`
  // serves "ALL", whose lookup then finds no count.
  const lines = homeTaskTypes.dayTaskTypes.flatMap(({ title, field = '', queryType, permission }) => {
    const count = counts[field];
    // All three conditions must hold. A `patrolTodayFirstReviewCount` of 2 gives no line, as its
    // query type is not in `ownLines`; a `dayPatrolTaskCount` of 0 gives none either.
    return count && permission && ownLines.includes(queryType) ? { title, queryType, count } : [];
  });
  const openTasks = (queryType: string) => navigation.navigate('Task', { queryType });
  // Builds a press handler for a WebView page; nothing opens until the handler is called.
  const page = (url: string) => () => navigation.navigate('WebView', { url });

  return (
    <View className="gap-3">
      <View>
        <BlockTitle icon="today-task" title="今日任务">
          <Pressable
            role="button"
            aria-label="全部今日任务"
            className="min-h-10 w-24 flex-row items-center justify-end gap-1 active:opacity-60"
            onPress={() => openTasks('ALL')}
          >
            {sum > 0 && (
              <>
                <CountPill>{countText(sum)}</CountPill>
                <Icon name="arrowRight" className="size-3.5 fill-note" />
              </>
            )}
          </Pressable>
        </BlockTitle>
        <View className="min-h-12 rounded-xl bg-white px-3 py-1">
          {sum > 0 && (
            <Text className="py-2 text-sm text-body">
              您有<Text className="text-sm font-medium text-danger">{countText(sum)}</Text>
              项待处理任务未完成，请及时处理
            </Text>
          )}
          {lines.map(({ title, queryType, count }) => {
            // Self-checks are the one kind with two figures. For 3 reports from 2 shops the line
            // says 3, and the tiles below show 2 shops and 3 reports. The visible title is
            // shortened to "待点评", while the label of the count keeps the full one.
            const isReview = queryType === 'ONLY_SELF_TASK';
            return (
              <View key={title}>
                <View className="min-h-11 flex-row items-center justify-between">
                  <Text className="text-sm font-medium">{isReview ? '待点评' : title}</Text>
                  <PendingCount label={title} count={countText(count)} onPress={() => openTasks(queryType)} />
                </View>
                {isReview && (
                  <View className="flex-row gap-3 pb-2">
                    <Tile label="门店数" count={counts.daySelfTaskShopCount} />
                    <Tile label="报告数" count={count} />
                  </View>
                )}
              </View>
            );
          })}
        </View>
      </View>
      {coaching > 0 && (
        <ShortcutButton label="食安稽核到店辅导任务" count={coaching} onPress={page(coachingTasksPage)} />
      )}
      {rectifications > 0 && (
        <ShortcutButton
          label="整改待审核任务"
          count={rectifications}
          onPress={() => navigation.navigate('TaskRectification', { roleCategory: 'CORP' })}
        />
      )}
      <Permission permission={HomePermissionEnum.待审核招聘需求}>
        <ShortcutButton
          label="待审核招聘需求"
          count={recruiting}
          onPress={page('recruit/demand?tabKey=Pending')}
        />
      </Permission>
      <Permission permission={HomePermissionEnum.申诉待处理任务}>
        <ShortcutButton label="申诉待处理任务" count={appeals} onPress={page('complaint/waitForDeal')} />
      </Permission>
    </View>
  );
}
