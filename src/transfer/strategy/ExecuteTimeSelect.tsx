/*
 * Loads a transfer record by the id of the route and asks in which of two periods the task can be
 * done. RecordGate hands the loaded record to PeriodQuestion, which holds the chosen answer. A yes
 * is sent straight away, while a no first opens the popup for a reason. Both ways end in
 * submitAnswer, which sends through the decisions made for the record's key and then leaves the
 * screen.
 */
import { StackActions, useNavigation } from '@react-navigation/native';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { RecordGate } from '@/components/RecordGate';
import { ScreenFooter } from '@/components/ScreenFooter';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { submitSafely } from '@/task/answering/submits';
import { timeText } from '@/task/clock';
import { TaskTransferStatus } from '@/task/taskApi/rectificationSteps';
import type { ServiceId } from '@/task/types';
import { SubmitButton } from '@/ui/components/button/SubmitButton';
import { Text } from '@/ui/components/text/Text';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { InfoLine } from '../InfoLine';
import { TransferReasonPopup } from '../reason/TransferReasonPopup';
import {
  getTransferConfirmDetail,
  type StrategyTransferDetail,
  transferRecordKey,
  useMutationHandleSubmit,
  useTransferRecord,
} from '../strategyTransferApi';
import { useDecisions } from '../useDecisions';
import { AnswerRow } from './AnswerRow';

export const ShopTypeEnum = {
  NORMAL: 'NORMAL',
  ABNORMAL: 'ABNORMAL',
  RECHECK: 'RECHECK',
  BASE: 'BASE',
} as const;

/**
 * A code outside these four gives undefined, and the line for the shop's type then has a label
 * without a text.
 */
export const ShopTypeCN: Readonly<Record<string, string>> = {
  [ShopTypeEnum.NORMAL]: '常规门店',
  [ShopTypeEnum.ABNORMAL]: '不合格门店',
  [ShopTypeEnum.RECHECK]: '复检门店',
  [ShopTypeEnum.BASE]: '作战基地',
};

/** Asks whether the shop can be reached within the period of a task that came to the user. */
export function ExecuteTimeSelect() {
  const { id } = useScreenParams<'ExecuteTimeSelect'>();
  const query = useTransferRecord(id);
  const decisions = useDecisions(transferRecordKey(id));
  return (
    <RecordGate query={query} failure="任务加载失败">
      {(record) => <PeriodQuestion id={id ?? ''} record={record} decisions={decisions} />}
    </RecordGate>
  );
}

interface PeriodQuestionProps {
  id: ServiceId;
  record: StrategyTransferDetail;
  /**
   * Made by the parent, outside the gate, so its state does not go when the question unmounts.
   */
  decisions: ReturnType<typeof useDecisions>;
}

function PeriodQuestion({ id, record, decisions }: PeriodQuestionProps) {
  const { taskId, shop, applicantInfo, newInspectorInfo, patrolShopType } = record;
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  // Undefined until a row is pressed. False is an answer of its own, the later period, and must
  // not be taken for no choice.
  const [isOnTime, setOnTime] = useState<boolean>();
  const [isAsking, setAsking] = useState(false);
  const { isBusy, run, send } = decisions;
  const { mutateAsync: answer } = useMutationHandleSubmit();
  const deadline = timeText(record.expiredTime, 'YYYY-MM-DD HH:mm');

  const submitAnswer = async (period: Parameters<typeof answer>[0]) => {
    // Reads the application again to learn whether an answer has arrived, which matters when the
    // reply to it was lost. Any state but 待确认 means yes: APPROVED gives true, WAITING_CONFIRM
    // gives false. A missing record or state counts as not taken, so that success is not reported
    // without proof.
    const isTaken = async () => {
      const status = (await getTransferConfirmDetail(id))?.transferApplicationStatus;
      return !!status && status !== TaskTransferStatus.待确认;
    };
    // The key names the task and not the answer, so a yes and a no for task 6 both run under
    // "period 6". A failure has to reject here, since nothing below looks at a result and the
    // screen would close.
    await send(() => submitSafely(`period ${taskId}`, () => answer(period), isTaken), {
      done: '提交成功',
      failed: '提交失败: ',
    });
    // The user may have moved elsewhere while the answer was on its way. Popping to the list is
    // right only while this screen is in front; otherwise leave deals with this screen's own place
    // in the stack.
    if (navigation.isFocused()) navigation.dispatch(StackActions.popTo('ExecuteConfirm'));
    else leave();
  };
  // The check for undefined comes first, because false has to reach the last branch, where the
  // reason is asked for before anything is sent.
  const submit = () => {
    if (isOnTime === undefined) showToast({ title: '请选择执行时段', icon: 'none' });
    else if (isOnTime) run(() => submitAnswer({ taskId, confirmedOnTime: true }));
    else setAsking(true);
  };
  return (
    <View className="flex-1 bg-white">
      <ScrollView contentContainerClassName="gap-4 p-4">
        <Text className="text-lg font-medium">{`${shop?.shopId ?? ''} ${shop?.shopName ?? ''}`}</Text>
        <View className="rounded-lg bg-page px-3 py-2">
          <InfoLine label="任务创建时间">{timeText(record.beginTime, 'YYYY-MM-DD HH:mm')}</InfoLine>
          <InfoLine label="任务名称">{record.taskName}</InfoLine>
          <InfoLine label="申请人员">{applicantInfo?.nickname}</InfoLine>
          <InfoLine label="申请时间">{timeText(record.createTime, 'YYYY-MM-DD HH:mm')}</InfoLine>
          {patrolShopType ? <InfoLine label="门店类型">{ShopTypeCN[patrolShopType]}</InfoLine> : null}
        </View>
        <View role="radiogroup">
          <Text className="pb-1 font-medium">请确认以下哪个执行时段内能完成任务</Text>
          <AnswerRow
            text={`${deadline}能完成到店`}
            isChosen={isOnTime === true}
            onPress={() => setOnTime(true)}
          />
          <AnswerRow
            text={`超过${deadline}内能完成到店`}
            isChosen={isOnTime === false}
            onPress={() => setOnTime(false)}
          />
        </View>
        {newInspectorInfo?.nickname ? <Text>指派人员:{newInspectorInfo.nickname}</Text> : null}
      </ScrollView>
      <ScreenFooter>
        <SubmitButton className="flex-1" title="提交" isBusy={isBusy} onPress={submit} />
      </ScreenFooter>
      <TransferReasonPopup
        visible={isAsking}
        title="原因"
        placeholder="请填写原因，最多150个字"
        onConfirm={(reason) => run(() => submitAnswer({ taskId, confirmedOnTime: false, reason }))}
        onClose={() => setAsking(false)}
      />
    </View>
  );
}
