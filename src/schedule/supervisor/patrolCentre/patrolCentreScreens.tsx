import { View } from 'react-native';
import { LibraryTabs } from '@/ui/components/tabs/LibraryTabs';
import { InspectionPage } from './InspectionPage';

const base = '/jx-api/corp/patrol/task-center';

/** The user's own patrols. */
export const TaskCenterNormalScreen = () => <InspectionPage url={`${base}/list-by-user`} />;

/** The patrols of the user's shops. */
export const SupervisorTaskCenterScreen = () => (
  <View className="flex-1 bg-page">
    <LibraryTabs divider indicatorWidth={30}>
      <LibraryTabs.TabPane key="patrol" tab="巡检">
        <InspectionPage url={`${base}/list-by-shop`} />
      </LibraryTabs.TabPane>
    </LibraryTabs>
  </View>
);
