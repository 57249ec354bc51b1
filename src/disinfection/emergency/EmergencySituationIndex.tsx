/*
 * Loads a task together with its emergency report and lets the user hand the task to a company.
 * Both calls belong to one query, so the page has either both records or a failure to show. The
 * chosen company lives in this screen's state: CompanyField sets it, and the button at the foot
 * passes it to assign, which is bound to the same id.
 */
import { useQuery } from '@tanstack/react-query';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { RecordGate } from '@/components/RecordGate';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { ServiceId } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import { useAssignment } from '../company/useAssignment';
import { getDisinfectionTaskDetail, getDisinfectionTaskEmergencyDetail } from '../disinfectionApi';
import { disinfectionTypeMap } from '../disinfectionDisplayTables';
import { formatTime } from '../processes';
import type { DisinfectionTask, ExigencyReportedDetail } from '../types';
import { CompanyField } from './CompanyField';
import { RequestFiles } from './RequestFiles';

/**
 * A route without an id gives the empty string, which disables the query, so neither call is made.
 * With staleTime 0 a cached result counts as old at once and is read again on the next mount.
 */
const useEmergency = (id: ServiceId = '') =>
  useQuery({
    queryKey: ['disinfectionTaskDetailAndEmergencyDetail', id],
    queryFn: async () => {
      // The calls run side by side, and if either fails the whole query fails.
      const [task, request] = await Promise.all([
        getDisinfectionTaskDetail({ id }),
        getDisinfectionTaskEmergencyDetail({ id }),
      ]);
      // Empty objects stand in for missing answers, so the cards can read their fields without
      // checks.
      return { task: task ?? {}, request: request ?? {} };
    },
    enabled: id !== '',
    staleTime: 0,
  });

/**
 * Missing fields become empty texts, so the word undefined is not printed, and a task without a
 * type leaves the badge blank.
 */
const TaskCard = ({ task }: { task: DisinfectionTask }) => (
  <View className="gap-2 rounded-lg bg-white p-3">
    <View className="flex-row">
      <Text className="rounded bg-azure px-1.5 py-0.5 text-xs text-white">
        {task.disinfectionType && disinfectionTypeMap[task.disinfectionType]}
      </Text>
    </View>
    <Text className="text-base font-bold text-heading">{`${task.shopId ?? ''} ${task.shopName ?? ''}`}</Text>
    <View className="gap-1 rounded-md bg-panel px-3 py-2">
      <Text className="text-sm text-body">{`创建人：${task.createUserName ?? ''}`}</Text>
      <Text className="text-sm text-body">{`创建时间：${formatTime(task.createTime)}`}</Text>
    </View>
  </View>
);

const Situation = ({ request }: { request: ExigencyReportedDetail }) => {
  const { positiveSituations, otherPositiveSituation, positiveSituationsExplain } = request;
  // The flag becomes one more tag after the listed ones: 鼠迹 with the flag set reads #鼠迹 #其他.
  const situations = [...(positiveSituations ?? []), ...(otherPositiveSituation ? ['其他'] : [])];
  return (
    <View className="gap-3 rounded-lg bg-white p-3">
      <Text className="text-base font-bold text-heading">情况说明</Text>
      <Text className="text-sm text-body">阳性情况：</Text>
      <View className="flex-row flex-wrap gap-x-3 gap-y-1">
        {situations.map((situation) => (
          <Text key={situation} className="text-sm text-azure">{`#${situation}`}</Text>
        ))}
      </View>
      {positiveSituationsExplain ? (
        <Text className="rounded-md bg-panel px-3 py-2 text-sm text-body">{positiveSituationsExplain}</Text>
      ) : null}
      <RequestFiles files={request.positiveSituationsImageFiles} />
    </View>
  );
};

/** A new emergency as its shop has reported it, for brand staff to give to a company. */
export function EmergencySituationIndex() {
  const { id } = useScreenParams<'EmergencySituation'>();
  const query = useEmergency(id);
  // Kept here and not in CompanyField, so the choice survives while the loading view replaces the
  // page. It is undefined until a company is picked, and goes to assign as it is.
  const [company, setCompany] = useState<ServiceId>();
  const { isBusy, assign } = useAssignment(id);

  // Read again in sight: a company may have it by now.
  if (query.isFetching) return <Loading className="flex-1 justify-center" />;
  // A disabled query is not fetching, so a route without an id gets past the loading view and ends
  // at the gate, which shows the failure with no offer to reload.
  return (
    <RecordGate query={query} failure="紧急消杀任务加载失败">
      {({ task, request }) => (
        <View className="flex-1 bg-panel">
          <ScrollView contentContainerClassName="gap-3 p-3">
            <TaskCard task={task} />
            <Situation request={request} />
            <View className="rounded-lg bg-white px-3">
              <CompanyField value={company} onChange={setCompany} />
            </View>
          </ScrollView>
          <ScreenFooter>
            <SubmitButton className="flex-1" title="分配" isBusy={isBusy} onPress={() => assign(company)} />
          </ScreenFooter>
        </View>
      )}
    </RecordGate>
  );
}
