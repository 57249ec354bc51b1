/*
 * Shows brand staff their tasks in tabs, with shortcuts above and a button for creating tasks
 * below. `useTab` derives the active tab from the user's last choice and the route's params, and
 * that tab decides which list is mounted, for which service and with which counts. One popup ref
 * is shared by the list, the transfer dialog and `useSendTransfer`, which also gets `recount` from
 * the hook that supplies the counts.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { View } from 'react-native';
import { Permission } from '@/shell/roles/Permission';
import { SchedulePermissionEnum } from '@/shell/routes/permissions/supervisorPermission';
import { useGray } from '@/shell/stores/useGray';
import { TaskTransferReason } from '@/transfer/reason/TaskTransferReason';
import { Button } from '@/ui/components/button/Button';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { LinearGradient } from '@/ui/components/linearGradient/LinearGradient';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Text } from '@/ui/components/text/Text';
import { useInsets } from '@/ui/hooks/useInsets';
import { ShopConfigProvider } from '@/visit/patrolCard/ShopConfig';
import { TodayTask, WaitTodoTask } from './lists/ScheduleTabs';
import { SupervisorShortcuts } from './SupervisorShortcuts';
import { useScheduleCounts } from './useScheduleCounts';
import { useSendTransfer } from './useSendTransfer';
import { type ScheduleTab, useScheduleRows, useWantedKind } from './useTabs';

/** Where a kind of tasks is looked for: what leads here counts those of the main service. */
const inOrder: ScheduleTab[] = ['day', 'waiting', 'strategyDay', 'strategyWaiting'];

/** The chosen tab, until the user is led here for a kind of tasks. */
function useTab(isGrayUser: boolean) {
  const rows = useScheduleRows();
  const { params, wanted } = useWantedKind();
  // The choice is stored with the params that were current when it was made. The initial tab is
  // read once, so a later change of `isGrayUser` does not move it.
  const [choice, setChoice] = useState<{ tab: ScheduleTab; params?: unknown }>({
    tab: isGrayUser ? 'strategyDay' : 'day',
  });
  // The order on screen, which differs from `inOrder`: users with both services see the new tabs
  // first.
  const tabs: ScheduleTab[] = isGrayUser
    ? ['strategyDay', 'strategyWaiting', 'day', 'waiting']
    : ['day', 'waiting'];
  // A stored strategy tab is no longer on offer once `isGrayUser` turns false, so the choice falls
  // back to `day`.
  const chosen = tabs.includes(choice.tab) ? choice.tab : 'day';
  const offers = (tab: ScheduleTab) => rows[tab].some(({ queryType }) => queryType === wanted);
  // Params are compared by identity. On arrival with a wanted kind the choice holds none, so the
  // user is led; a tap stores the current object and the choice then holds until a new params
  // object comes.
  const isLed = !!wanted && choice.params !== params;
  // Only tabs on screen are searched. A kind found in both `day` and `strategyDay` opens `day`,
  // though `strategyDay` stands first on screen; a kind found in no tab opens `day` as well.
  return {
    tabs,
    active: isLed ? (inOrder.find((tab) => tabs.includes(tab) && offers(tab)) ?? 'day') : chosen,
    choose: (tab: string) => setChoice({ tab: tab as ScheduleTab, params }),
  };
}

/** The work of brand staff: what is due today and what else waits, of both services. */
export function SupervisorScheduleScreen() {
  const navigation = useNavigation();
  const { top } = useInsets();
  const isGrayUser = useGray((state) => state.isGrayUser);
  const { tabs, active, choose } = useTab(isGrayUser);
  const popupRef = useRef<PopupHandle>(null);
  const { counts, plans, recount } = useScheduleCounts();
  const sendTransfer = useSendTransfer(popupRef, recount);

  // The titles of the main service's tabs show 0 as long as their counts are missing.
  const titles: Record<ScheduleTab, string> = {
    strategyDay: '今日任务 (新)',
    strategyWaiting: '待办任务 (新)',
    day: `今日任务 (${counts.day?.dayTaskCountSum || 0})`,
    waiting: `待办任务 (${counts.waiting?.unfinishedTaskCount || 0})`,
  };
  // Two tabs share each component, so the list below is keyed by the active tab: without the key,
  // switching from `day` to `strategyDay` would keep the state of the first list. The tab panes
  // themselves are empty and serve as headings.
  const ShownTasks = active === 'day' || active === 'strategyDay' ? TodayTask : WaitTodoTask;

  return (
    <View className="flex-1 bg-page" style={{ paddingTop: top }}>
      <LinearGradient colors={['#cfe2ff', '#f6f6f6']} className="absolute inset-x-0 top-0 h-56" />
      <Text className="px-4 py-2 text-xl font-semibold">任务</Text>
      <ShopConfigProvider>
        <SupervisorShortcuts planCount={plans} />
        <View className="mt-2 flex-1">
          <LibraryTabs
            tabAlign={isGrayUser ? 'left' : undefined}
            textActiveClassName="font-semibold"
            divider
            activeKey={active}
            onChange={choose}
          >
            {tabs.map((tab) => (
              <LibraryTabs.TabPane key={tab} tab={titles[tab]} />
            ))}
          </LibraryTabs>
          <ShownTasks
            key={active}
            isGrayUser={active === 'strategyDay' || active === 'strategyWaiting'}
            taskCountSum={counts[active]}
            popupRef={popupRef}
          />
        </View>
      </ShopConfigProvider>
      <Permission permission={SchedulePermissionEnum.创建任务}>
        <View className="border-t border-accent bg-white px-4 py-1.5">
          <Button
            variant="outline"
            className="h-11 border-primary"
            onPress={() => navigation.navigate('CreateTask')}
          >
            <Text className="text-primary">创建任务</Text>
          </Button>
        </View>
      </Permission>
      <TaskTransferReason popupRef={popupRef} onConfirm={sendTransfer} />
    </View>
  );
}
