import { useState } from 'react';
import { View } from 'react-native';
import { Tabs } from '@/ui/components/tabs/Tabs';
import { TaskDetailTabs } from '../disinfectionEnums';
import { TaskDetail } from './TaskDetail';
import { TaskProgress } from './TaskProgress';

const tabs = [TaskDetailTabs.任务详情, TaskDetailTabs.任务进度];

/** A disinfection task: to be read, assigned, signed in to and scored. */
export function Detail() {
  const [tab, setTab] = useState(TaskDetailTabs.任务详情);
  return (
    <View className="flex-1 bg-page">
      <Tabs
        className="bg-white"
        disableScrollEnabled
        tabs={tabs.map((each) => TaskDetailTabs[each])}
        onTabChange={setTab}
      >
        <TaskDetail activeTabKey={tab} />
        <TaskProgress activeTabKey={tab} />
      </Tabs>
    </View>
  );
}
