import { useScreenParams } from '@/shell/routes/useScreenParams';
import { TaskDetail } from './TaskDetail';
import { TaskTabs } from './TaskTabs';

/** A disinfection task: to be read, assigned, signed in to and scored. */
export function Detail() {
  const { id } = useScreenParams<'DisinfectionTaskDetail'>();
  // A notification opened over this screen changes its parameters.
  return (
    <TaskTabs key={String(id)} title="任务详情">
      {(tab) => <TaskDetail activeTabKey={tab} />}
    </TaskTabs>
  );
}
