import { useNavigation } from '@react-navigation/native';
import { useCallback } from 'react';
import { DisinfectionCard } from '@/disinfection/card/DisinfectionCard';
import type { DisinfectionTask } from '@/disinfection/types';
import { TaskNormalCardItem } from '@/schedule/routine/TaskNormalCardItem';
import { Inspection } from '@/visit/patrolCard/Inspection';
import { useQueryScheduleTaskList } from '@/visit/supervisorApi/scheduleTasks';
import { useInfiniteQuerySupervisorTodayTaskTactics } from '@/visit/supervisorApi/supervisorTacticsApi';
import { ReviewCard, TaskNewCard } from '../cards/reportCards';
import { type HandleTransfer, TaskPatrolItem } from '../cards/TaskPatrolItem';
import { scheduleKeys } from '../scheduleRefresh';
import { reloadedByList, ScheduleList } from './ScheduleList';
import type { DayTask, SharedDayTask, StrategyDayTask } from './scheduleTasks';

export interface TaskListProps {
  /** The kind of tasks. */
  status: string;
  /** The tasks come from the task service. */
  isGrayUser: boolean;
  onHandTransfer: HandleTransfer;
}

interface SharedCardProps {
  task: SharedDayTask;
  isGrayUser: boolean;
  handleUpdate: () => unknown;
  handleTransfer: HandleTransfer;
}

function SharedCard({ task, isGrayUser, handleUpdate, handleTransfer }: SharedCardProps) {
  const navigation = useNavigation();
  const openDisinfection = useCallback(
    ({ id }: DisinfectionTask) => {
      if (id !== undefined) navigation.navigate('OnSiteDisinfectionTaskDetail', { id });
    },
    [navigation],
  );
  switch (task.appStatisticTaskType) {
    case 'ROUTINES_TASK':
      return <TaskNormalCardItem task={task} handleUpdate={handleUpdate} />;
    case 'DISINFECTION_TASK':
      return (
        <DisinfectionCard
          dataSource={task}
          showExtraBottom={task.taskStatus === 'NEW'}
          className="mx-3 mb-3"
          onPress={openDisinfection}
        />
      );
    default:
      return <TaskPatrolItem task={task} isGrayUser={isGrayUser} handleTransfer={handleTransfer} />;
  }
}

const knownKinds: (string | undefined)[] = [
  'SELF_TASK',
  'ROUTINES_TASK',
  'PATROL_TASK',
  'FOOD_SAFETY_TASK',
  'PATROL_TASK_BATCH',
  'DISINFECTION_TASK',
] satisfies DayTask['appStatisticTaskType'][];

const isKnown = ({ appStatisticTaskType }: { appStatisticTaskType?: string }) =>
  knownKinds.includes(appStatisticTaskType);

function DayList({ status, onHandTransfer }: TaskListProps) {
  const query = useQueryScheduleTaskList<DayTask>([scheduleKeys.day, status], {
    firstQuery: true,
    queryType: status,
    queryConfig: reloadedByList,
  });
  const renderTask = useCallback(
    (task: DayTask, handleUpdate: () => unknown) => {
      if (task.appStatisticTaskType === 'SELF_TASK') return <TaskNewCard task={task} />;
      const isGrayUser = false;
      return task.appStatisticTaskType === 'PATROL_TASK' ? (
        <TaskPatrolItem task={task} isGrayUser={isGrayUser} handleTransfer={onHandTransfer} />
      ) : (
        <SharedCard {...{ task, isGrayUser, handleUpdate }} handleTransfer={onHandTransfer} />
      );
    },
    [onHandTransfer],
  );
  return <ScheduleList query={query} isGrayUser={false} renderTask={renderTask} isShown={isKnown} />;
}

/** The task service pages reports alone. */
const pagedKind = 'ONLY_REVIEW_TASK_REPORT';

function StrategyDayList({ status, onHandTransfer }: TaskListProps) {
  const query = useInfiniteQuerySupervisorTodayTaskTactics<StrategyDayTask>({
    ...reloadedByList,
    queryKey: [scheduleKeys.strategyDay, status],
    params: { firstQuery: true, queryType: status === 'ALL' ? undefined : status },
  });
  const renderTask = useCallback(
    (task: StrategyDayTask, handleUpdate: () => unknown) => {
      if (task.appStatisticTaskType === 'SELF_TASK') return <ReviewCard {...task} />;
      return task.appStatisticTaskType === 'PATROL_TASK' ? (
        <Inspection
          {...task}
          className="mx-3"
          isShowHeadStatus={false}
          isShowTime={false}
          isShowCallTelephone={false}
          isShowAddress={false}
          isShowShopType={false}
          isShowCarryOutEndTime
          onRefresh={handleUpdate}
        />
      ) : (
        <SharedCard task={task} isGrayUser handleUpdate={handleUpdate} handleTransfer={onHandTransfer} />
      );
    },
    [onHandTransfer],
  );
  return (
    <ScheduleList
      query={{ ...query, hasNextPage: query.hasNextPage && status === pagedKind }}
      isGrayUser
      renderTask={renderTask}
      isShown={isKnown}
    />
  );
}

/** What is due today, of one kind. */
export const TaskItem = (props: TaskListProps) =>
  props.isGrayUser ? <StrategyDayList {...props} /> : <DayList {...props} />;
