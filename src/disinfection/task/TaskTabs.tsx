import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { SubmitCover } from '@/task/answering/SubmitCover';
import { Tabs } from '@/ui/components/tabs/Tabs';
import { reportSubmitKey } from '../report/reportKeys';
import { TaskProgress } from './TaskProgress';

interface TaskTabsProps {
  /** Names the first tab. */
  title: string;
  /** What the first tab holds; it is given the position of the open one. */
  children: (tab: number) => ReactNode;
}

/** A screen about a task, with the task's history as its second tab. */
export function TaskTabs({ title, children }: TaskTabsProps) {
  const { id } = useScreenParams<'DisinfectionTaskDetail'>();
  const [tab, setTab] = useState(0);
  return (
    <View className="flex-1 bg-page">
      <Tabs className="bg-white" disableScrollEnabled tabs={[title, '任务进度']} onTabChange={setTab}>
        {children(tab)}
        <TaskProgress activeTabKey={tab} />
      </Tabs>
      {/* Whoever has left the sign-out could still write what the report no longer takes along. */}
      <SubmitCover submit={reportSubmitKey(id)} />
    </View>
  );
}
