/*
 * Leads one task through being handed over, in up to two popups. `startTransfer` picks the first
 * step from the task: the reason popup, a separate selection screen, or the person popup, whose
 * confirmed choice leads on to the reason. The `transfer` state carries the task's id and the
 * chosen person from step to step until `send` posts them with the reason. `sheet` names the
 * visible popup, so the two are not shown together. The caller has to render `sheets`, or the
 * popups have nowhere to appear.
 */
import { useState } from 'react';
import { stepError } from '@/http/stepError';
import { useAuth } from '@/shell/stores/useAuth';
import { earlierTaken } from '@/task/answering/submits';
import type { ServiceId } from '@/task/types';
import type { PatrolSubTask } from '@/task/visit/patrolTask';
import { useVisitNavigation } from '@/task/visit/shopVisit';
import { TaskSubType } from '@/task/vocabulary/taskCommonEnums';
import { nameOf, type Person } from '@/transfer/people/PersonList';
import { TransferPersonSelectPopup } from '@/transfer/people/TransferPersonSelectPopup';
import { TransferReasonPopup } from '@/transfer/reason/TransferReasonPopup';
import { useMutationCreateTransfer } from '@/transfer/strategyTransferApi';
import { showModal } from '@/ui/components/modal/showModal';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';

interface Transfer {
  taskId: ServiceId;
  newInspector?: ServiceId;
}

/** Asks to hand one of a card's tasks over; the card draws `sheets` while it has one to hand over. */
export const useCardTransfer = (onRefresh?: () => void) => {
  const navigation = useVisitNavigation();
  const { mutateAsync: apply } = useMutationCreateTransfer();
  const [sheet, setSheet] = useState<'person' | 'reason'>();
  const [transfer, setTransfer] = useState<Transfer>();
  const close = () => setSheet(undefined);

  // Replaces the whole transfer on opening. Closing a popup leaves the old one in place, so
  // without this a person chosen earlier could stick to another task.
  const openSheet = (name: 'person' | 'reason', next: Transfer) => {
    setTransfer(next);
    setSheet(name);
  };

  const startTransfer = ({ id: taskId, supportChooseTransfer, taskSubType }: PatrolSubTask) => {
    // Without a choice of person `newInspector` stays out of the transfer, and so out of the
    // request.
    if (!supportChooseTransfer) openSheet('reason', { taskId });
    else if (taskSubType === TaskSubType.Diagnostic) {
      const filterUserId = useAuth.getState().user?.shUserId;
      navigation.navigate('TransferPersonnelSelect', { taskId, filterUserId, isGrayUser: true });
    } else openSheet('person', { taskId });
  };

  const choosePerson = (person: Person) => {
    if (!transfer) return;
    const { taskId } = transfer;
    showModal({
      title: '提示',
      content: `确定指派${nameOf(person)}？`,
      // Declining leaves `sheet` and `transfer` as they were.
      success: ({ confirm }) => confirm && openSheet('reason', { taskId, newInspector: person.userId }),
    });
  };

  const send = async (reason: string) => {
    if (!transfer) return;
    let isSent: boolean;
    try {
      isSent = await apply({ reason, ...transfer });
    } catch (cause) {
      console.log('申请转办失败', cause);
      // Rejects the promise that `onConfirm` gets, and skips the toast and the refresh below.
      throw stepError('申请失败: ', cause);
    }
    // A reply of false is no exception: it gets its own text, and the card is refreshed all the
    // same.
    showToast({ title: isSent ? '申请成功' : earlierTaken, icon: 'none' });
    setTimeout(() => onRefresh?.(), 200);
  };

  const sheets = (
    <>
      <TransferPersonSelectPopup
        title="请选择转办人员"
        visible={sheet === 'person'}
        onSelect={choosePerson}
        onClose={close}
      />
      <TransferReasonPopup
        title="任务转办理由"
        placeholder="请填写任务转办理由，最多150个字"
        visible={sheet === 'reason'}
        onConfirm={send}
        onClose={close}
      />
    </>
  );
  return { startTransfer, sheets };
};
