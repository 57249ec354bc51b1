/*
 * Picks the task centre by the user's role: company members get the supervisor's screen, everybody
 * else gets two tabs with the work of a shop.
 */
import { View } from 'react-native';
import { useCheckCompanyMember } from '@/shell/roles/permissionHooks';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { Rectification } from '../rectification/list/Rectification';
import { SupervisorTaskCenterScreen } from '../supervisor/patrolCentre/patrolCentreScreens';
import { SelfInspection } from './SelfInspection';

/** What a shop has to do: its self-checks and its rectifications. */
const ShopTaskCenterScreen = () => (
  <View className="flex-1 bg-page">
    <LibraryTabs divider indicatorWidth={30}>
      <LibraryTabs.TabPane key="self" tab="自检任务" lazyRender>
        <SelfInspection />
      </LibraryTabs.TabPane>
      <LibraryTabs.TabPane key="rectification" tab="整改任务" lazyRender>
        <Rectification />
      </LibraryTabs.TabPane>
    </LibraryTabs>
  </View>
);

/** The task service's task centre. */
export function TaskCenterScreen() {
  // The two screens are separate components, so a change of role while this is open unmounts one
  // with its state and mounts the other afresh.
  return useCheckCompanyMember() ? <SupervisorTaskCenterScreen /> : <ShopTaskCenterScreen />;
}
