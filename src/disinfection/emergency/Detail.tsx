/*
 * Shows a stored emergency request for reading only. The record comes in as a prop, while the
 * configured situations and the latest refusal are loaded here and fill in when they arrive, so
 * the page does not wait for either. The ticks join what is configured with what was reported, and
 * the refusal adds its lines at the end.
 */
import { useQuery } from '@tanstack/react-query';
import { uniq } from 'es-toolkit';
import { ScrollView, View } from 'react-native';
import type { ServiceId } from '@/task/types';
import { Text } from '@/ui/components/text/Text';
import { disinfectionKeys, getDisinfectionTaskProcessList } from '../disinfectionApi';
import { formatTime, processOf, readRemark } from '../processes';
import type { ExigencyReportedDetail } from '../types';
import { RequestFiles } from './RequestFiles';
import { SituationTick } from './SituationTick';
import { otherSituation } from './useDisinfectionService';
import { useSituations } from './useSituations';

/** Why brand staff has turned the request down, most lately. */
function Refusal({ taskId }: { taskId: ServiceId }) {
  const { data } = useQuery({
    queryKey: [disinfectionKeys.processes, taskId],
    // Newest first, since of several refusals the first in the list is the one shown.
    queryFn: async () => (await getDisinfectionTaskProcessList({ taskId, orderType: 'DESC' })) ?? [],
  });
  // Without a remark that can be read, both fields are undefined and neither line is drawn.
  const { reason, remark } = readRemark(processOf('REJECT_TASK', data)) ?? {};
  return (
    <>
      {reason ? <Text className="text-xs text-hint">{`驳回原因：${reason}`}</Text> : null}
      {remark ? <Text className="text-xs text-hint">{`驳回备注：${remark}`}</Text> : null}
    </>
  );
}

/** An emergency request as it was made. */
export function Detail({ detail }: { detail: ExigencyReportedDetail }) {
  // Loading and failure are not shown here: until the list is there, only the reported situations
  // are drawn.
  const { data } = useSituations();
  const {
    taskId,
    shopId = '',
    shopName = '',
    positiveSituationsExplain: explanation,
    positiveSituationsImageFiles: files,
  } = detail;
  // The record keeps the free situation as a flag outside the list, so it is turned back into its
  // label to be ticked like the rest. With 鼠迹, 蟑螂 and 其他 configured and only 鼠迹 reported, three
  // rows are drawn and the first is ticked.
  const reported = [
    ...(detail.positiveSituations ?? []),
    ...(detail.otherPositiveSituation ? [otherSituation] : []),
  ];
  return (
    <ScrollView className="bg-white" contentContainerClassName="gap-3 p-4">
      <Text className="text-lg font-bold text-heading">{`${shopId}-${shopName}`}</Text>
      <View className="gap-1">
        <Text className="text-sm text-hint">{`创建人：${detail.createUserName ?? ''}`}</Text>
        <Text className="text-sm text-hint">{`创建时间：${formatTime(detail.createTime)}`}</Text>
      </View>
      <Text className="text-base font-bold text-heading">情况说明</Text>
      <View className="flex-row flex-wrap gap-x-4 gap-y-3">
        {/* What is no longer configured was reported all the same. */}
        {uniq([...(data?.value ?? []), ...reported]).map((situation) => (
          <SituationTick key={situation} situation={situation} checked={reported.includes(situation)} />
        ))}
      </View>
      {explanation ? (
        <Text className="rounded-md bg-panel px-3 py-2 text-sm text-body">{explanation}</Text>
      ) : null}
      {files?.length ? (
        <>
          <Text className="text-base font-bold text-heading">照片说明</Text>
          <RequestFiles files={files} />
        </>
      ) : null}
      {taskId !== undefined && <Refusal taskId={taskId} />}
    </ScrollView>
  );
}
