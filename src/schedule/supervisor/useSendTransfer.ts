import { useNavigation } from '@react-navigation/native';
import type { RefObject } from 'react';
import { stepError } from '@/http/stepError';
import { earlierTaken } from '@/task/answering/submits';
import { useMutationTransferTask } from '@/transfer/patrolTransferApi';
import type { PopupHandle } from '@/ui/components/formSheet/Popup';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import type { Transfer } from './lists/useTransferChoice';
import { useReloadLists } from './scheduleRefresh';

/** By then the sheet with the reason has closed. */
const closing = 500;

/** Applies to hand a task over, for the reason that the sheet has asked for. */
export function useSendTransfer(
  popupRef: RefObject<PopupHandle | null>,
  recount: (isStrategy: boolean) => void,
) {
  const navigation = useNavigation();
  const { mutateAsync: apply } = useMutationTransferTask();
  const reloadLists = useReloadLists();

  return async (reason: string, opening: unknown) => {
    const { taskId, newInspector } = (opening ?? {}) as Partial<Transfer>;
    if (!reason || !taskId) return;
    const begun = performance.now();
    try {
      const isSent = await apply({ taskId, newInspector, reason });
      showToast({ title: isSent ? '创建成功' : earlierTaken, icon: 'none' });
    } catch (cause) {
      console.log('创建转办任务失败', cause);
      // The refused reason is offered again to a user who does nothing else meanwhile.
      setTimeout(
        () => {
          if (navigation.isFocused() && !popupRef.current?.visible)
            popupRef.current?.onOpen({ taskId, newInspector, reason });
        },
        Math.max(0, begun + closing - performance.now()),
      );
      throw stepError('创建转办任务失败: ', cause);
    } finally {
      // Also after a failure: somebody else may have changed the task.
      reloadLists();
      recount(false);
      recount(true);
    }
  };
}
