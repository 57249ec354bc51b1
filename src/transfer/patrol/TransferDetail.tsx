/*
 * Shows one application about a diagnosis task, with the diagnosed shop beneath it, and offers the
 * decisions the viewer may take. The screen loads the record and creates the decisions object; the
 * information and the action bar stay in place while the shop part scrolls and can be pulled to
 * reload. Cancelling and rejecting are completed here. Agreeing is completed here only in some
 * cases and otherwise moves on to the screen where a person is chosen.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import { RefreshControl, ScrollView, View } from 'react-native';
import { isMeant } from '@/components/isMeant';
import { RecordGate } from '@/components/RecordGate';
import { ShopItem } from '@/diagnosis/components/ShopItem';
import { AlarmLevelEnum } from '@/diagnosis/diagnosisEnums';
import { personTitle } from '@/diagnosis/personTitle';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { timeText } from '@/task/clock';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { Text } from '@/ui/components/text/Text';
import { usePull } from '@/ui/hooks/usePull';
import { DecisionButtons } from '../DecisionButtons';
import { showErrorParams } from '../dialogs';
import { type InfoEntry, InfoLines } from '../InfoLine';
import {
  type TransferApplication,
  transferDetailKey,
  useQueryTransferApplicationDetail,
} from '../patrolTransferApi';
import { TaskTransferReason } from '../reason/TaskTransferReason';
import { TransferApplyForTabKeys } from '../transferStates';
import { useDecisions } from '../useDecisions';
import { decisionsOn, isViewer } from './decisions';
import { StatusLabel } from './StatusLabel';
import { idsOf, useDecisionRequests } from './useDecisionRequests';
import { useViewer } from './useViewer';

/** An application to hand over a diagnosis task, with the diagnosis from which the task came. */
export function TransferDetail() {
  const { id, tabKey } = useScreenParams<'DiagnoseWeekReport'>();
  const navigation = useNavigation();
  // A layout effect runs before the screen is painted, so the title does not visibly change after
  // the first frame.
  useLayoutEffect(() => navigation.setOptions({ title: '转办申请详情' }), [navigation]);
  const query = useQueryTransferApplicationDetail({
    params: { id: Number(id) },
    enabled: !!id,
  });
  // Uses the same key function as the shop visit's detail, so both screens name a record in one
  // way.
  const decisions = useDecisions(transferDetailKey(id));
  return (
    <RecordGate query={query} failure="转办申请加载失败">
      {(application) => (
        <Detail application={application} tabKey={tabKey} decisions={decisions} refetch={query.refetch} />
      )}
    </RecordGate>
  );
}

interface DetailProps {
  application: TransferApplication;
  tabKey?: TransferApplyForTabKeys;
  decisions: ReturnType<typeof useDecisions>;
  /**
   * Must return the promise of the reload, which is handed to usePull.
   */
  refetch: () => Promise<unknown>;
}

/**
 * A component of its own because usePull is a hook and cannot be called inside the gate's render
 * callback.
 */
function Detail({ application, tabKey, decisions, refetch }: DetailProps) {
  const pull = usePull(refetch);
  return (
    <View className="flex-1 bg-page">
      <TransferInfo application={application} tabKey={tabKey} />
      <ScrollView contentContainerClassName="pt-3" refreshControl={<RefreshControl {...pull} />}>
        {application.diagnosticInfo && <ShopItem item={application.diagnosticInfo} />}
      </ScrollView>
      <ActionBar application={application} tabKey={tabKey} decisions={decisions} />
    </View>
  );
}

const TransferInfo = ({ application, tabKey }: Pick<DetailProps, 'application' | 'tabKey'>) => {
  const { applicant, createTime, reason, newInspector, rejectReason } = application;
  // The new inspector's name is passed on in the tab 我处理的 alone; elsewhere the entry carries
  // undefined.
  const lines: InfoEntry[] = [
    ['申请时间', timeText(createTime, 'YYYY-MM-DD HH:mm:ss')],
    ['申请原因', reason],
    ['转办人员', tabKey === TransferApplyForTabKeys.我处理的 ? newInspector?.nickname : undefined],
    ['驳回原因', rejectReason],
  ];
  return (
    <View className="bg-white p-4">
      <View className="mb-3 flex-row items-center justify-between gap-3">
        <Text className="flex-1 text-lg font-medium">{personTitle(applicant)}</Text>
        <StatusLabel application={application} tabKey={tabKey} />
      </View>
      <InfoLines lines={lines} />
    </View>
  );
};

function ActionBar({ application, tabKey, decisions }: Omit<DetailProps, 'refetch'>) {
  const navigation = useNavigation();
  const viewer = useViewer(tabKey);
  const requests = useDecisionRequests(tabKey);
  const reason = useRef<PopupHandle>(null);
  const { isBusy, run, send } = decisions;
  const allowed = decisionsOn('DIAGNOSTIC', application, viewer);
  // Has to stay below the hooks: allowed can become empty after a decision, and React needs the
  // same hooks in the same order on each render.
  if (!allowed.length) return null;

  const ids = idsOf(application, application.id);
  const agree = async () => {
    const { diagnosticInfo, newInspector, applicant, taskId, id: applicationId } = application;
    // Agreement is given directly for an orange alarm, or when the viewer is the new inspector
    // named in the application. Otherwise someone must be chosen first. Viewer 2 with new
    // inspector 3 and another alarm level goes to the selection; viewer 3 stays here. Missing
    // diagnosticInfo counts as not orange.
    if (diagnosticInfo?.alarmLevel !== AlarmLevelEnum.橙色告警 && !isViewer(newInspector, viewer.userId)) {
      // The flag makes the next screen agree to this application instead of creating one, and the
      // applicant's id goes into its query for candidates.
      const mode = { isTransferApplyAgree: true, filterUserId: applicant?.userId };
      // Leaves without asking or sending anything, since the selection screen has its own
      // confirmation and request.
      navigation.navigate('TransferPersonnelSelect', { ...mode, taskId, applicationId });
      return;
    }
    // Asked before the ids are checked, so declining ends quietly, without even the parameter
    // error.
    if (!(await isMeant('确定同意转办申请？'))) return;
    // Here ids go alone, with no inspector added, unlike the agreement to a shop visit.
    if (!ids) showErrorParams();
    else await send(() => requests.agree(ids), { done: '操作成功', failed: '同意转办申请失败: ' });
  };
  const cancel = async () => {
    if (!(await isMeant('确定取消转办申请？'))) return;
    if (!ids) showErrorParams();
    else await send(() => requests.cancel(ids), { done: '操作成功', failed: '取消转办申请失败: ' });
  };
  // The reason form's own confirmation stands in for the question that agreeing and cancelling
  // ask.
  const reject = (text: string) => {
    const outcome = { done: '操作成功', failed: '驳回转办申请失败: ' };
    if (!ids) showErrorParams();
    else run(() => send(() => requests.reject({ ...ids, reason: text }), outcome));
  };

  // Opening the reason form sends nothing, so it stays outside run; reject enters run once the
  // text is there.
  const press = { 同意: () => run(agree), 取消: () => run(cancel), 驳回: () => reason.current?.onOpen() };
  return (
    <>
      <DecisionButtons allowed={allowed} isBusy={isBusy} press={press} />
      <TaskTransferReason
        popupRef={reason}
        title="转办驳回理由"
        placeholder="请填写转办申请驳回的理由，最多150个字"
        onConfirm={reject}
      />
    </>
  );
}
