/*
 * Shows one application about a shop visit and lets the viewer cancel, reject or agree to it. The
 * screen loads the record and creates the decisions object, and the bar at the bottom asks
 * decisionsOn which buttons to offer. Cancelling and agreeing first ask for confirmation, while
 * rejecting first asks for a reason. Agreeing takes one of two paths: an inspector already named
 * in the application is sent at once, otherwise a sheet opens and the person chosen there
 * completes the agreement.
 */
import { useNavigation } from '@react-navigation/native';
import { useRef, useState } from 'react';
import { ScrollView, View } from 'react-native';
import { isMeant } from '@/components/isMeant';
import { RecordGate } from '@/components/RecordGate';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { timeText } from '@/task/clock';
import type { ServiceId } from '@/task/types';
import { TASK_STATUS } from '@/task/visit/patrolStates';
import { Button } from '@/ui/components/button/Button';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import { DecisionButtons } from '../DecisionButtons';
import { showErrorParams } from '../dialogs';
import { InfoLine } from '../InfoLine';
import {
  type PermissionType,
  type TransferApplication,
  transferDetailKey,
  useQueryPatrolTransferDetail,
} from '../patrolTransferApi';
import { InspectorSheet } from '../people/InspectorSheet';
import { nameOf } from '../people/PersonList';
import type { PopupSheetHandle } from '../people/PopupSheet';
import { TaskTransferReason } from '../reason/TaskTransferReason';
import { TransferApplyForTabKeys } from '../transferStates';
import { useDecisions } from '../useDecisions';
import { decisionsOn } from './decisions';
import { StatusLabel } from './StatusLabel';
import { idsOf, useDecisionRequests } from './useDecisionRequests';
import { usePermissionOutTransfer, useViewer } from './useViewer';

/** An application to hand over a shop visit. */
export function TransferApplyDetail() {
  const { id, tabKey } = useScreenParams<'TransferApplyForDetail'>();
  // The query waits until there is an id, since Number(undefined) would ask for NaN.
  const query = useQueryPatrolTransferDetail({ params: { id: Number(id) }, enabled: !!id });
  // Created above the gate, so its state belongs to the screen and not to the record view below,
  // which can be mounted anew.
  const decisions = useDecisions(transferDetailKey(id));
  return (
    <RecordGate query={query} failure="转办申请加载失败">
      {(application) => (
        <View className="flex-1 bg-white">
          <ScrollView contentContainerClassName="p-4">
            <VisitInfo application={application} tabKey={tabKey} />
          </ScrollView>
          <ApplyForOperateButton application={application} tabKey={tabKey} decisions={decisions} />
        </View>
      )}
    </RecordGate>
  );
}

interface VisitProps {
  application: TransferApplication;
  tabKey?: TransferApplyForTabKeys;
}

/**
 * The report can be opened only once the task's status is 已完成. The lines for the refusal and the
 * new inspector vanish when they have no text, while the other lines stay.
 */
const VisitInfo = ({ application, tabKey }: VisitProps) => {
  const navigation = useNavigation();
  const { applicant, createTime, reason, taskName, taskStatus, taskId, newInspector } = application;
  // A refusal can stand in either field, and rejectReason wins. Because of ||, an empty
  // rejectReason also gives way: '' with the remark 'on leave' shows 'on leave'.
  const refusal = application.rejectReason || application.confirmRemark;
  return (
    <View className="rounded-lg bg-page px-3 py-2">
      <InfoLine label="申请人员" extra={<StatusLabel application={application} tabKey={tabKey} />}>
        {applicant?.nickname}
      </InfoLine>
      <InfoLine label="申请时间">{timeText(createTime, 'YYYY-MM-DD HH:mm:ss')}</InfoLine>
      <InfoLine label="申请原因">{reason}</InfoLine>
      <InfoLine
        label="申请转办的任务"
        extra={
          taskStatus === TASK_STATUS.已完成 && (
            <Button
              size="sm"
              variant="link"
              className="h-6 px-0"
              hitSlop={12}
              onPress={() => navigation.navigate('WebView', { url: `/patrol/reportdetail?taskId=${taskId}` })}
            >
              <Text className="text-sm">点击查看</Text>
            </Button>
          )
        }
      >
        {taskName}
      </InfoLine>
      {refusal ? <InfoLine label="驳回原因">{refusal}</InfoLine> : null}
      {newInspector?.nickname ? <InfoLine label="转办人员">{newInspector.nickname}</InfoLine> : null}
    </View>
  );
};

interface OperateProps extends VisitProps {
  decisions: ReturnType<typeof useDecisions>;
}

/**
 * Holds the buttons together with the two popups they open. The popups are driven through refs, so
 * opening one needs no state here.
 */
function ApplyForOperateButton({ application, tabKey, decisions }: OperateProps) {
  const { isBusy, run, send } = decisions;
  const { hasInspectionPermissionOutTransfer } = usePermissionOutTransfer();
  // Controlled here and not in the sheet, because the agreement must send the type along with the
  // chosen person.
  const [permissionType, setPermissionType] = useState<PermissionType>('IN');
  const reason = useRef<PopupHandle>(null);
  const people = useRef<PopupSheetHandle>(null);
  const requests = useDecisionRequests(tabKey);
  // Can come out empty, so the handlers below test it before they send and show the parameter
  // error instead.
  const ids = idsOf(application, application.id);
  const allowed = decisionsOn('NORMAL', application, useViewer(tabKey));

  // Common end of both ways to agree. It asks nothing itself, so callers must have had the user's
  // confirmation. The permission type is left out when the application had already named the
  // inspector.
  const sendAgreement = async (inspector: {
    newInspector: ServiceId;
    newInspectorPermissionType?: PermissionType;
  }) => {
    if (!ids) showErrorParams();
    else
      await send(() => requests.agree({ ...ids, ...inspector }), {
        done: '同意成功',
        failed: '同意申请失败: ',
      });
  };
  const agree = async () => {
    // In this tab the buttons can go to the person named as new inspector, so the question is
    // about carrying out the task, not about approving someone else.
    const isOutside = tabKey === TransferApplyForTabKeys.权限外转办;
    if (!(await isMeant(isOutside ? '确认执行该任务？' : '确定同意申请转办人员？'))) return;
    const newInspector = application.newInspector?.userId;
    // With newInspector.userId 3 the request goes out as { newInspector: 3 }. Without one, opening
    // the sheet ends this run, and the later choice starts a run of its own.
    if (!ids) showErrorParams();
    else if (newInspector) await sendAgreement({ newInspector });
    else people.current?.onOpen();
  };
  const cancel = async () => {
    if (!(await isMeant('确定取消转办申请？'))) return;
    if (!ids) showErrorParams();
    else await send(() => requests.cancel(ids), { done: '取消成功', failed: '取消转办申请失败: ' });
  };
  // Called with the text from the reason form. It calls run itself because the button press that
  // opened the form was not wrapped in one.
  const reject = (text: string) => {
    const outcome = { done: '驳回成功', failed: '驳回失败: ' };
    if (!ids) showErrorParams();
    else run(() => send(() => requests.reject({ ...ids, reason: text }), outcome));
  };

  // Keys are the decisions that decisionsOn can return, so a new decision there needs a handler
  // here.
  const press = { 取消: () => run(cancel), 驳回: () => reason.current?.onOpen(), 同意: () => run(agree) };
  return (
    <>
      <DecisionButtons isEven allowed={allowed} isBusy={isBusy} press={press} />
      <TaskTransferReason
        popupRef={reason}
        title="转办驳回理由"
        placeholder="请填写转办驳回的理由，最多150个字"
        onConfirm={reject}
      />
      <InspectorSheet
        popupSheetRef={people}
        canNameOutside={hasInspectionPermissionOutTransfer}
        type={permissionType}
        onTypeChange={setPermissionType}
        onSelect={(person) =>
          run(async () => {
            // The confirmation is awaited inside run, so the question and the request belong to
            // one action. Declining ends it with nothing sent.
            if (!(await isMeant(`确定指派${nameOf(person)}？`))) return;
            await sendAgreement({
              newInspector: person.userId,
              newInspectorPermissionType: permissionType,
            });
          })
        }
      />
    </>
  );
}
