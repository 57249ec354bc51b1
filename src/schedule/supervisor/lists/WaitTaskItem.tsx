import { useCallback, useMemo } from 'react';
import { useOnePage } from '@/components/useOnePage';
import type { PatrolTask } from '@/task/visit/patrolTask';
import { Inspection } from '@/visit/patrolCard/Inspection';
import {
  tasksOf,
  useInfiniteQueryCommentTaskList,
  useInfiniteQueryPatrolTaskList,
  useQueryWaitTaskList,
} from '@/visit/supervisorApi/scheduleTasks';
import { useQuerySupervisorTodoTaskTactics } from '@/visit/supervisorApi/supervisorTacticsApi';
import { type ReportToReview, ReviewCard } from '../cards/reportCards';
import type { ShopPatrols } from '../cards/shopPatrols';
import { TaskPatrolItem } from '../cards/TaskPatrolItem';
import { scheduleKeys } from '../scheduleRefresh';
import { reloadedByList, ScheduleList } from './ScheduleList';
import type { TaskListProps } from './TaskItem';

const useRenderPatrols = ({ isGrayUser, onHandTransfer }: TaskListProps) =>
  useCallback(
    (task: ShopPatrols) => (
      <TaskPatrolItem task={task} isGrayUser={isGrayUser} handleTransfer={onHandTransfer} />
    ),
    [isGrayUser, onHandTransfer],
  );

/** The patrols of the main service. */
function PatrolList(props: TaskListProps) {
  const { status, isGrayUser } = props;
  const { data, ...query } = useQueryWaitTaskList<ShopPatrols>({
    ...reloadedByList,
    queryKey: [scheduleKeys.waiting, status],
    params: { queryType: status },
  });
  const tasks = useMemo(() => data && tasksOf(data.data.data), [data]);
  return (
    <ScheduleList
      query={useOnePage(query, tasks)}
      isGrayUser={isGrayUser}
      renderTask={useRenderPatrols(props)}
    />
  );
}

/** Its patrol reports that wait for a review. */
function ReviewList(props: TaskListProps) {
  const { status, isGrayUser } = props;
  const query = useInfiniteQueryPatrolTaskList<ShopPatrols>({
    ...reloadedByList,
    queryKey: [scheduleKeys.reviews, status],
    params: { queryType: status },
  });
  return <ScheduleList query={query} isGrayUser={isGrayUser} renderTask={useRenderPatrols(props)} />;
}

const renderPatrol = (task: PatrolTask, handleUpdate: () => unknown) => (
  <Inspection {...task} className="mx-3" isShowHeadStatus={false} onRefresh={handleUpdate} />
);

/** The patrols of the task service. */
function StrategyPatrolList({ status }: TaskListProps) {
  const { data, ...query } = useQuerySupervisorTodoTaskTactics<PatrolTask>({
    ...reloadedByList,
    queryKey: [scheduleKeys.strategyWaiting, status],
    params: { queryType: status },
  });
  const tasks = useMemo(() => data && tasksOf(data), [data]);
  return <ScheduleList query={useOnePage(query, tasks)} isGrayUser renderTask={renderPatrol} />;
}

const renderReport = (report: ReportToReview) => <ReviewCard {...report} />;

/** Its reports that wait for a review. */
function CommentList({ status }: TaskListProps) {
  const query = useInfiniteQueryCommentTaskList<ReportToReview>({
    ...reloadedByList,
    queryKey: [scheduleKeys.comments, status],
  });
  return <ScheduleList query={query} isGrayUser renderTask={renderReport} />;
}

const reviews = ['ONLY_PATROL_REPORT_FIRST_REVIEW', 'ONLY_PATROL_REPORT_SECOND_REVIEW'];

/** What is still to be done of one kind, whatever its day. */
export function WaitTaskItem(props: TaskListProps) {
  if (props.status === 'COMMENT_TASK') return <CommentList {...props} />;
  if (reviews.includes(props.status)) return <ReviewList {...props} />;
  return props.isGrayUser ? <StrategyPatrolList {...props} /> : <PatrolList {...props} />;
}
