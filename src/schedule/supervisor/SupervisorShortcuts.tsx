/*
 * Draws a grid of shortcuts to the task centres, the plans and the report centres. The entries are
 * built anew on each render, then filtered by `isShown`, which rests on held permissions for some
 * and on `isGrayUser` for the others. A tap first reports the use of the entry and then opens its
 * screen or web page.
 */
import { useNavigation } from '@react-navigation/native';
import { Pressable, View } from 'react-native';
import { report } from '@/shell/report';
import { holdsAny } from '@/shell/roles/permissionHooks';
import {
  reportEntrancePermissions,
  SchedulePermissionEnum,
} from '@/shell/routes/permissions/supervisorPermission';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { countText } from '@/task/countText';
import { Icon } from '@/ui/components/icon/Icon';
import { Text } from '@/ui/components/text/Text';

/** The ways to the task centres, the plans and the report centres, as far as the user may go them. */
export function SupervisorShortcuts({ planCount }: { planCount: number }) {
  const navigation = useNavigation();
  const isGrayUser = useGray((state) => state.isGrayUser);
  // What the user may see is that of the privileges held now.
  useAuth((state) => state.currentPrivilege);

  // `isShown` is worked out during the render, so it depends on the subscription above: without
  // that, changed privileges would not show until something else drew the grid again.
  const entries = [
    {
      title: '任务中心',
      icon: 'task',
      isShown: holdsAny([SchedulePermissionEnum.任务中心]),
      open: () => navigation.navigate('WebView', { url: '/tasks/list' }),
    },
    {
      title: '任务中心 (新)',
      icon: 'task',
      isShown: isGrayUser,
      abilityButton: '到店巡检',
      // This centre is a screen of the app, while the older one above opens as a web page; the
      // report centres below are split the same way.
      open: () => navigation.navigate('TaskCenterNormal'),
    },
    {
      title: '计划管理',
      icon: 'plan-manage',
      isShown: holdsAny([SchedulePermissionEnum.计划管理]),
      count: planCount,
      // The only entry with a count; the others leave it undefined and so get no badge.
      open: () => navigation.navigate('OnSiteTaskPlanList'),
    },
    {
      title: '报告中心',
      icon: 'report-center',
      isShown: holdsAny(reportEntrancePermissions),
      open: () => navigation.navigate('WebView', { url: '/mission?roletype=supervision' }),
    },
    {
      title: '报告中心 (新)',
      icon: 'report-center',
      isShown: isGrayUser,
      open: () => navigation.navigate('ReportCenter'),
    },
  ];

  // Titles double as React keys and must stay unique. Each entry takes a quarter of the width, so
  // a fifth one wraps to a second row. The `!!` before the count turns 0 into false, since a bare
  // number outside a `Text` cannot be drawn.
  return (
    <View className="mx-3 flex-row flex-wrap rounded-xl bg-white py-1">
      {entries
        .filter(({ isShown }) => isShown)
        .map(({ title, icon, count, abilityButton = title, open }) => (
          <Pressable
            key={title}
            role="button"
            className="w-1/4 items-center gap-1 py-1.5 active:opacity-60"
            onPress={() => {
              // The report goes out before the screen changes. It names the entry by its title
              // unless `abilityButton` is given, so the new task centre is reported as 到店巡检.
              report({ type: 'ability', page: '督导日程', abilityButton });
              open();
            }}
          >
            <View>
              <Icon name={icon} className="size-6 stroke-primary" />
              {!!count && (
                <View className="absolute -top-1.5 left-5 min-w-4 items-center rounded-full bg-danger px-1">
                  <Text className="text-[10px] leading-4 text-white">{countText(count)}</Text>
                </View>
              )}
            </View>
            <Text className="text-xs">{title}</Text>
          </Pressable>
        ))}
    </View>
  );
}
