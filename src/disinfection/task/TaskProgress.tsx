/*
 * Shows the history of a task as a timeline. The steps come from a query sorted newest first, and
 * the task's creation, read from the task itself, is added as the last one. Each step names the
 * operator and the action; Details adds what its remark or picture tells, such as a late
 * assignment, a signature or a reason. The process list is considered stale at once, while the
 * task is asked for with an endless stale time.
 */
import { useQuery } from '@tanstack/react-query';
import { ScrollView, View } from 'react-native';
import { LoadFailure } from '@/components/LoadFailure';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { Loading } from '@/ui/components/loading/Loading';
import { previewImage } from '@/ui/components/preview/previews';
import { Text } from '@/ui/components/text/Text';
import { TextLink } from '@/ui/components/textLink/TextLink';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { disinfectionKeys, getDisinfectionTaskProcessList } from '../disinfectionApi';
import { disinfectionTypeMap, operateInfoMap } from '../disinfectionDisplayTables';
import { TaskDetailTabs } from '../disinfectionEnums';
import { formatTime, processPicture, readRemark } from '../processes';
import type { DisinfectionProcess } from '../types';
import { useTaskQuery } from '../useOpenDisinfection';
import { Steps } from './Steps';

const day = (time?: string) => formatTime(time, 'YYYY-MM-DD');

/** What the remark of a step tells, line by line. */
const remarkLines = (process: DisinfectionProcess) => {
  // A process without a readable remark adds no lines.
  const details = readRemark(process);
  if (!details) return [];
  const { reason, otherReason, remark, before, after } = details;
  switch (process.operateAction) {
    case 'SUSPEND_TASK':
      // An empty reason reads as "其他", and the free text follows on a line of its own when there
      // is one.
      return [`理由：${reason || '其他'}`, ...(otherReason ? [otherReason] : [])];
    case 'UPDATE_TASK_ARRIVE_TIME':
      // Only the days are told: a move from 2030-01-02 10:00:00 to 2030-01-04 09:00:00 reads
      // "2030-01-02改为 2030-01-04".
      return [`${day(before)}改为 ${day(after)}`];
    case 'REJECT_TASK':
      // Reason and note are independent, so a rejection can give two lines, one or none.
      return [...(reason ? [`驳回原因：${reason}`] : []), ...(remark ? [`驳回备注：${remark}`] : [])];
    default:
      return [];
  }
};

function Details({ process }: { process: DisinfectionProcess }) {
  const { run } = useRunOnce();
  // Only the picture of a submission is offered as a signature; pictures of other actions are not
  // shown here.
  const signature = process.operateAction === 'SUBMIT_TASK' ? processPicture(process) : undefined;
  // Needs exactly true in the remark; a missing remark or flag leaves the step unmarked.
  const isLate = process.operateAction === 'ASSIGN_COMPANY' && readRemark(process)?.isOverdue === true;
  return (
    <>
      {isLate && <Text className="text-sm text-late">逾期分配</Text>}
      {signature && (
        <TextLink
          title="电子签名"
          className="self-start py-1"
          textClassName="text-azure"
          onPress={() => run(() => previewImage({ url: signature }))}
        />
      )}
      {remarkLines(process).map((line) => (
        <Text key={line} className="text-sm text-dove">
          {line}
        </Text>
      ))}
    </>
  );
}

interface StepProps {
  name?: string;
  label?: string;
  time?: string;
  process?: DisinfectionProcess;
}

/**
 * The bottom padding belongs to the step itself, so that the joining line of Steps runs through
 * the gap. The creation step passes no process and so shows no details.
 */
const Step = ({ name, label, time, process }: StepProps) => (
  <View className="flex-row justify-between gap-2 pb-5">
    <View className="w-3/5">
      <Text className="text-sm">{`${name ?? ''} ${label ?? ''}`}</Text>
      {process && <Details process={process} />}
    </View>
    <Text className="text-xs leading-5 text-dove">{formatTime(time, 'YYYY/MM/DD HH:mm')}</Text>
  </View>
);

/** What has happened to a task, the newest first. Both screens that show it have it as their second tab. */
export function TaskProgress({ activeTabKey }: { activeTabKey: number }) {
  const { id } = useScreenParams<'DisinfectionTaskDetail'>();
  const isActive = activeTabKey === TaskDetailTabs.任务进度;
  // Its own beginning stands in none of the task's steps.
  const { data: task } = useTaskQuery(id, isActive, Number.POSITIVE_INFINITY);
  // Runs only while this tab is in front and an id is known; the empty string merely satisfies the
  // type of the request. A stale time of 0 lets the steps be fetched anew when the tab is opened
  // again.
  const { data, isFetching, isError, refetch } = useQuery({
    queryKey: [disinfectionKeys.processes, id],
    queryFn: async () =>
      (await getDisinfectionTaskProcessList({ taskId: id ?? '', orderType: 'DESC' })) ?? [],
    enabled: isActive && id !== undefined,
    staleTime: 0,
  });

  // Also true for a repeated fetch, so older steps give way to the loading view until the answer
  // is in. If that fetch fails, they come back, because the failure notice needs data to be
  // missing. With no steps at all, creation takes position 0 and is the one that stands out.
  if (isFetching) return <Loading className="flex-1 justify-center" />;
  const type = task?.disinfectionType && disinfectionTypeMap[task.disinfectionType];
  return (
    <ScrollView contentContainerClassName="gap-3 p-3">
      <Steps className="rounded-xl bg-white px-3 pt-4">
        {data?.map((process, position) => (
          <Step
            key={process.id ?? position}
            name={process.operatorName}
            label={process.operateAction && operateInfoMap[process.operateAction]}
            time={process.createTime}
            process={process}
          />
        ))}
        <Step
          key="created"
          name={task?.createUserName}
          label={`发起了${type ?? ''}`}
          time={task?.createTime}
        />
      </Steps>
      {isError && !data && (
        <LoadFailure className="rounded-xl pb-6" reason="任务进度加载失败" onReload={refetch} />
      )}
    </ScrollView>
  );
}
