import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { ScrollView, View } from 'react-native';
import { isMeant } from '@/components/isMeant';
import { RecordGate } from '@/components/RecordGate';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { timeText } from '@/task/clock';
import { Button } from '@/ui/components/button/Button';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import { DecisionButtons } from '../DecisionButtons';
import { type InfoEntry, InfoLines } from '../InfoLine';
import { InspectorSheet } from '../people/InspectorSheet';
import { nameOf } from '../people/PersonList';
import type { PopupSheetHandle } from '../people/PopupSheet';
import { TaskTransferReason } from '../reason/TaskTransferReason';
import { StatusText } from '../StatusText';
import { useDecisions } from '../useDecisions';
import {
  ApplyTypeEnum,
  type FoodSafeApplication,
  foodSafeDetailKey,
  isPeriodChange,
  statusesOf,
  useMutationAgreeApply,
  useMutationRejectApply,
  useQueryFoodSafeApplyDetail,
} from './foodSafeApplyApi';

const secondsText = (time?: string) => timeText(time, 'YYYY-MM-DD HH:mm:ss');
const personText = (name?: string, phone?: string) => name && (phone ? `${name}(${phone.slice(-4)})` : name);

/** What there is to read of an application, by the kind of the list that it was opened from. */
export const linesOf = (application: FoodSafeApplication, type?: string): InfoEntry[] => {
  const { applyReason, createUserName, createPhone } = application;
  const common: InfoEntry[] = [
    ['任务创建时间', secondsText(application.taskCreateTime)],
    ['任务名称', application.taskName],
    ['申请人员', personText(createUserName, createPhone)],
    ['申请时间', secondsText(application.createTime)],
  ];
  if (isPeriodChange(type)) {
    return [
      ...common,
      ['申请原因', applyReason || '食安稽核到店辅导任务执行时段由24小时调整为48小时'],
      ['处理人员', application.handlerUserName],
      ['驳回原因', application.handlerRemark],
      ['处理时间', secondsText(application.handlerTime)],
    ];
  }
  const hours = application.type === ApplyTypeEnum.执行人员调整申请 ? 48 : 72;
  return [
    ...common,
    ['任务执行时段确认情况', applyReason || `超出${hours}小时能到店完成任务`],
    ['指派人员', personText(application.assignUserName, application.assignUserPhone)],
  ];
};

/** An application to change a coaching task, with the decision on it. */
export function FoodSafeApplyDetail() {
  const { id, type } = useScreenParams<'WorkExecuteEditApplyDetail'>();
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const title = isPeriodChange(type) ? '执行时段修改申请详情' : '食安到店辅导转交申请详情';
    if (type) navigation.setOptions({ title });
  }, [navigation, type]);
  const query = useQueryFoodSafeApplyDetail({ params: { id: Number(id) }, enabled: !!id });
  const decisions = useDecisions(foodSafeDetailKey(id));
  return (
    <RecordGate query={query} failure="申请加载失败">
      {(application) => {
        const look = statusesOf(type).find(({ value }) => value === application.status);
        return (
          <View className="flex-1 bg-white">
            <ScrollView contentContainerClassName="p-4">
              <View className="flex-row items-center justify-between gap-3 pb-3">
                <Text className="flex-1 font-medium">{`${application.shopId ?? ''}  ${application.shopName ?? ''}`}</Text>
                <StatusText look={look} />
              </View>
              <InfoLines lines={linesOf(application, type)} />
            </ScrollView>
            {application.status === 'TO_BE_AUDITED' && (
              <Actions application={application} decisions={decisions} />
            )}
          </View>
        );
      }}
    </RecordGate>
  );
}

interface ActionsProps {
  application: FoodSafeApplication;
  decisions: ReturnType<typeof useDecisions>;
}

function Actions({ application, decisions }: ActionsProps) {
  const { id, taskId, type } = application;
  const { isBusy, run, send } = decisions;
  const reason = useRef<PopupHandle>(null);
  const people = useRef<PopupSheetHandle>(null);
  const { mutateAsync: agree } = useMutationAgreeApply();
  const { mutateAsync: reject } = useMutationRejectApply();
  const ids = id && taskId ? { id, taskId } : undefined;
  const agreed = { done: '同意成功', failed: '同意申请失败: ' };

  if (!isPeriodChange(type)) {
    return (
      <>
        <ScreenFooter>
          <Button className="flex-1" disabled={isBusy} onPress={() => people.current?.onOpen()}>
            <Text>修改任务指派人员</Text>
          </Button>
        </ScreenFooter>
        <InspectorSheet
          popupSheetRef={people}
          onSelect={(person) =>
            run(async () => {
              if (!(await isMeant(`确定指派${nameOf(person)}？`)) || !ids) return;
              await send(() => agree({ ...ids, assignUserId: person.userId }), agreed);
            })
          }
        />
      </>
    );
  }
  const press = {
    驳回: () => reason.current?.onOpen(),
    同意: () =>
      run(async () => {
        if ((await isMeant('确定同意修改申请？')) && ids) await send(() => agree(ids), agreed);
      }),
  };
  return (
    <>
      <DecisionButtons allowed={['驳回', '同意']} isBusy={isBusy} press={press} />
      <TaskTransferReason
        popupRef={reason}
        title="驳回理由"
        placeholder="请填写申请驳回的理由，最多150个字"
        onConfirm={(text) => {
          if (!ids) return;
          const outcome = { done: '驳回成功', failed: '驳回失败: ' };
          run(() => send(() => reject({ ...ids, reason: text }), outcome));
        }}
      />
    </>
  );
}
