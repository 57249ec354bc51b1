import { TaskDetail } from './TaskDetail';
import { TaskTabs } from './TaskTabs';

/** A disinfection task: to be read, assigned, signed in to and scored. */
export const Detail = () => (
  <TaskTabs title="任务详情">{(tab) => <TaskDetail activeTabKey={tab} />}</TaskTabs>
);
