/*
 * Loads one application by the id in the route and shows its facts, its shop and the decisions
 * open to the user. The record passes through RecordGate into the parts below, which read it
 * without loading it again. A decision goes from a button through a question or a sheet to a
 * mutation, and the ids of task and application go with it. Busy state and sending are shared
 * through one useDecisions result.
 */
import { useState } from 'react';
import { Pressable, ScrollView, View } from 'react-native';
import { isMeant } from '@/components/isMeant';
import { RecordGate } from '@/components/RecordGate';
import { ShopItem } from '@/diagnosis/components/ShopItem';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useAuth } from '@/shell/stores/useAuth';
import { usePrivilege } from '@/shell/stores/usePrivilege';
import { timeText } from '@/task/clock';
import type { ServiceId } from '@/task/types';
import { Icon } from '@/ui/components/icon/Icon';
import { useLoadedPopup } from '@/ui/components/popup/useLoadedPopup';
import { Text } from '@/ui/components/text/Text';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { DecisionButtons } from '../DecisionButtons';
import { InfoLine } from '../InfoLine';
import { nameOf } from '../people/PersonList';
import { TransferPersonSelectPopup } from '../people/TransferPersonSelectPopup';
import { TransferReasonPopup } from '../reason/TransferReasonPopup';
import {
  getOperationRecord,
  type StrategyTransferDetail,
  type TransferOperationRecord,
  transferRecordKey,
  useMutationAgreeTransfer,
  useMutationCancelTransfer,
  useMutationRejectTransfer,
  useTransferRecord,
} from '../strategyTransferApi';
import { useDecisions } from '../useDecisions';
import { strategyDecisionsOn } from './decisions';
import { OprRecordPopup } from './OprRecordPopup';
import { StrategyStatus } from './StrategyStatus';
import { TimeSelectFlagPopup } from './TimeSelectFlagPopup';

/** An application to hand a task over, with what the user may decide on it. */
export function ApplyDetail() {
  const { id } = useScreenParams<'StrategyTransferApplyDetail'>();
  const query = useTransferRecord(id);
  // Called above RecordGate and handed down, so its state does not depend on Actions staying
  // mounted.
  const decisions = useDecisions(transferRecordKey(id));
  return (
    <RecordGate query={query} failure="转办申请加载失败">
      {(application) => (
        <View className="flex-1 bg-page">
          <ScrollView contentContainerClassName="pb-3">
            <ApplicationInfo application={application} />
            {application.diagnosticInfo && <ShopItem item={application.diagnosticInfo} isGrayUser />}
          </ScrollView>
          <Actions application={application} decisions={decisions} />
        </View>
      )}
    </RecordGate>
  );
}

/**
 * The rejection reason and the new inspector get a line only when they have a value; the other
 * lines stay in place regardless.
 */
const ApplicationInfo = ({ application }: { application: StrategyTransferDetail }) => {
  const { applicantInfo, createTime, reason, taskName, rejectReason, newInspectorInfo } = application;
  return (
    <View className="mb-3 gap-3 bg-white p-4">
      <StrategyStatus status={application.transferApplicationStatus} />
      <View className="rounded-lg bg-page px-3 py-2">
        <InfoLine label="申请人员">{applicantInfo?.nickname}</InfoLine>
        <InfoLine label="申请时间">{timeText(createTime, 'YYYY-MM-DD HH:mm')}</InfoLine>
        <InfoLine label="申请原因">{reason}</InfoLine>
        <InfoLine label="申请转办的任务">{taskName}</InfoLine>
        {rejectReason ? <InfoLine label="驳回原因">{rejectReason}</InfoLine> : null}
        {newInspectorInfo?.nickname ? (
          <InfoLine label="转办人员">{newInspectorInfo.nickname}</InfoLine>
        ) : null}
      </View>
      <OperationRecord taskId={application.taskId} />
    </View>
  );
};

/**
 * The record is requested on the press and not with the page. It is looked up by task, not by
 * application.
 */
function OperationRecord({ taskId }: { taskId: ServiceId }) {
  const { data, openWith, popup } = useLoadedPopup<TransferOperationRecord[]>();
  // The row is disabled while a request runs, so a second tap does not start another one.
  const { isBusy, run } = useRunOnce();
  return (
    <>
      <Pressable
        role="button"
        disabled={isBusy}
        className="min-h-10 flex-row items-center justify-between active:opacity-60"
        onPress={() => run(() => openWith(getOperationRecord(taskId)))}
      >
        <Text className="text-sm">操作记录</Text>
        <Icon name="chevron-small-right" className="size-4" />
      </Pressable>
      <OprRecordPopup {...popup} data={data} />
    </>
  );
}

/**
 * One value stands for the three sheets, so two of them can never be visible together; undefined
 * closes whichever is up.
 */
type Sheet = 'person' | 'reason' | 'time';

interface ActionsProps {
  application: StrategyTransferDetail;
  decisions: ReturnType<typeof useDecisions>;
}

/**
 * Turns the permitted decisions into buttons and runs them. Agreeing and cancelling ask first,
 * while rejecting opens a sheet whose answer is the confirmation.
 */
function Actions({ application, decisions }: ActionsProps) {
  const { taskId, id: applicationId, newInspectorInfo, adjustTaskExecuteTimeFlag } = application;
  const { isBusy, run, send } = decisions;
  const [sheet, setSheet] = useState<Sheet>();
  const userId = useAuth((state) => state.user?.shUserId);
  const roles = usePrivilege((state) => state.roleInfoList);
  const cancelTransfer = useMutationCancelTransfer();
  const rejectTransfer = useMutationRejectTransfer();
  const agreeTransfer = useMutationAgreeTransfer();
  // The application, the user's id and the role ids together settle which buttons appear. With
  // none allowed the sheets are not drawn either. The hooks have to stay above that early return,
  // as React needs the same calls in each render.
  const allowed = strategyDecisionsOn(application, { userId, roleIds: roles.map(({ roleId }) => roleId) });
  if (!allowed.length) return null;

  const ids = { taskId, applicationId };
  const close = () => setSheet(undefined);
  // The question is asked inside run, so the action lasts from the press until the answer has been
  // dealt with. A refusal ends it without a request.
  const cancel = async () => {
    if (!(await isMeant('确定取消转办申请？'))) return;
    const outcome = { done: '取消成功', failed: '取消申请失败: ' };
    await send(() => cancelTransfer.mutateAsync(ids), outcome);
  };
  // Takes either a written reason or the choice about the execution time, depending on which sheet
  // was opened. The returned promise goes back to the reason sheet, which closes after its short
  // delay without waiting for the outcome.
  const reject = (answer: { reason: string } | { executeDurationAddFlag: boolean }) =>
    run(() => {
      const outcome = { done: '驳回成功', failed: '驳回失败: ' };
      return send(() => rejectTransfer.mutateAsync({ ...answer, ...ids }), outcome);
    });
  // Does not call run itself, because both of its callers are already inside one.
  const sendAgreement = (newInspector: ServiceId) => {
    const outcome = { done: '同意成功', failed: '同意申请失败: ' };
    return send(() => agreeTransfer.mutateAsync({ newInspector, ...ids }), outcome);
  };
  // An application that names a new inspector is agreed to at once. Otherwise this action ends by
  // opening the person sheet, and the choice made there starts an action of its own.
  const agree = async () => {
    if (!(await isMeant('确定同意申请？'))) return;
    const inspector = newInspectorInfo?.userId;
    if (inspector) await sendAgreement(inspector);
    else setSheet('person');
  };

  const press = {
    取消: () => run(cancel),
    // The flag on the application picks the sheet: set, the user answers about the time; unset, a
    // reason is written.
    驳回: () => setSheet(adjustTaskExecuteTimeFlag ? 'time' : 'reason'),
    同意: () => run(agree),
  };
  return (
    <>
      <DecisionButtons allowed={allowed} isBusy={isBusy} press={press} />
      <TransferReasonPopup
        visible={sheet === 'reason'}
        title="转办驳回理由"
        placeholder="请填写转办驳回的理由，最多150个字"
        onConfirm={(reason) => reject({ reason })}
        onClose={close}
      />
      <TimeSelectFlagPopup
        visible={sheet === 'time'}
        title="驳回选择"
        auditAddExecuteDuration={application.auditAddExecuteDuration}
        onConfirm={(isExtended) => {
          // False is an answer and is sent, so the test is against undefined and not for a truthy
          // value.
          if (isExtended !== undefined) reject({ executeDurationAddFlag: isExtended });
        }}
        onClose={close}
      />
      <TransferPersonSelectPopup
        visible={sheet === 'person'}
        title="请选择转办人员"
        onSelect={(person) =>
          run(async () => {
            // The sheet closes right after onSelect without waiting for this question. Declining
            // therefore leaves the user on the page with nothing sent.
            if (await isMeant(`确定指派${nameOf(person)}？`)) await sendAgreement(person.userId);
          })
        }
        onClose={close}
      />
    </>
  );
}
