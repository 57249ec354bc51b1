/*
 * Runs the two rejection forms, for bills and for finished repairs. `useRejectForm` holds what
 * they share: it finds the chosen reason, then sends, reports success and leads on. Each public
 * hook gives it the reasons, a `send` and an `onDone`, and adds a `loading` flag.
 */
import { Keyboard } from 'react-native';
import { Toast } from '@/ui/components/toast/Toast';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { whileBusy } from '../components/whileBusy';
import { useSubmit } from '../forms/useSubmit';
import { useUploadForm } from '../forms/useUploadForm';
import type { Id, RepairFile } from '../http/types';
import { useParams } from '../navigation/useRepairNavigation';
import { useShopAcceptanceReject } from '../orders/orderApi';
import { useAuditDetail, useMutateOrderReject, useReasonReason } from './auditApi';
import { BillType } from './auditVocabulary';

interface RejectValues {
  reasonId?: Id;
  remark?: string;
  files?: RepairFile[];
}

interface Rejection {
  reasons: ReturnType<typeof useReasonReason>;
  /** Sends the rejection; `reason` is the chosen one's text. */
  send: (values: RejectValues, reason?: string) => Promise<unknown>;
  /** Leads on once it is taken. */
  onDone: () => void;
}

const useRejectForm = ({ reasons, send, onDone }: Rejection) => {
  const form = useUploadForm<RejectValues>();
  const reasonId = form.watch('reasonId');
  // Undefined until a reason is chosen, and while the reasons load, as the list is empty then.
  const reason = reasons.data.find(({ value }) => value === reasonId)?.label;
  const { isBusy, submit } = useSubmit(form, (values) => {
    Keyboard.dismiss();
    return whileBusy('', async () => {
      // Awaited first, so a failed send neither reports success nor leaves the form.
      await send(values, reason);
      Toast.success('驳回成功');
      onDone();
    });
  });
  return { ...form, reasons, reason, isBusy, submit };
};

/** Rejects an estimate, or the wish that the shop repairs an asset itself. */
export const useEstimateReject = () => {
  const { leave } = useOwnStack();
  const { id, billType } = useParams<'estimate-reject'>();
  const isEstimate = billType === BillType.FORECAST_ORDER;
  // Needed for the task and node that the rejection names. The key is that of the detail screen,
  // so a cached bill lets the form show at once: `isLoading` is true only while there is no data
  // yet.
  const { data: detail, isLoading } = useAuditDetail({ id });
  const reasons = useReasonReason({
    typeList: [isEstimate ? 1 : 5],
    pageSize: 999,
    status: 1,
  });
  const { mutateAsync: reject } = useMutateOrderReject();
  const form = useRejectForm({
    reasons,
    // The chosen text is ignored here; the reason goes by its id within `values`.
    send: (values) =>
      reject({
        ...values,
        id,
        taskId: detail?.taskId,
        nodeName: detail?.nodeName,
        rejectType: isEstimate ? undefined : 'REFUSE',
      }),
    onDone: leave,
  });
  return { ...form, loading: isLoading };
};

/** Refuses to accept a repair, with photos and videos of it. */
export const useAcceptanceReject = () => {
  const { leave } = useOwnStack();
  const { id } = useParams<'acceptance-reject'>();
  const reasons = useReasonReason({ typeList: [4], pageSize: 9999, status: 1 });
  const { mutateAsync: reject } = useShopAcceptanceReject();
  const form = useRejectForm({
    reasons,
    // Sends the reason's text beside its id, and the order's id as a number.
    send: (values, reason = '') => reject({ ...values, shopOrderId: Number(id), reason }),
    // Past the receipt, unless the app was opened on it.
    onDone: () => leave(2),
  });
  // Ends with the first attempt, even a failed one, so the form does not wait for ever.
  return { ...form, loading: !reasons.isFetched };
};
