import { type RouteProp, useRoute } from '@react-navigation/native';
import { useRef } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import type { UploadList } from '@/components/Uploader/types';
import { Toast } from '@/ui/components/toast/Toast';
import useDebounce from '@/ui/hooks/useDebounce';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { whileBusy } from '../components/whileBusy';
import { isUploaded } from '../forms/useRepairFormHandlers';
import type { Id, RepairFile } from '../http/types';
import type { RepairParams } from '../navigation/params';
import { useOwnStack } from '../navigation/useOwnStack';
import { useShopAcceptanceReject } from '../orders/orderApi';
import { useAuditDetail, useMutateOrderReject, useReasonReason } from './auditApi';
import { BillType } from './auditVocabulary';

interface RejectValues {
  reasonId?: Id;
  remark?: string;
  files?: RepairFile[];
}

interface Rejection {
  reasonOptions: ReturnType<typeof useReasonReason>['data'];
  /** Sends the rejection; `reason` is the chosen one's text. */
  send: (values: RejectValues, reason?: string) => Promise<unknown>;
  /** Leads on once it is taken. */
  onDone: () => void;
}

/** The form of a rejection, and how it is sent. */
const useRejectForm = ({ reasonOptions, send, onDone }: Rejection) => {
  const form = useForm<RejectValues>();
  const { isBusy, run } = useRunOnce();
  const reasonId = form.watch('reasonId');
  const reason = reasonOptions.find(({ value }) => value === reasonId)?.label;
  const submit = useDebounce(
    (values: RejectValues) =>
      run(async () => {
        Keyboard.dismiss();
        await whileBusy('', async () => {
          await send(values, reason);
          Toast.success('驳回成功');
          onDone();
        });
      }),
    200,
    { maxWait: 99999 },
  );
  return { ...form, reasonOptions, reason, isPending: isBusy, submit };
};

/** Rejects an estimate, or the wish that the shop repairs an asset itself. */
export const useEstimateReject = () => {
  const { leave } = useOwnStack();
  const { id, billType } = useRoute<RouteProp<RepairParams, 'estimate-reject'>>().params;
  const isEstimate = billType === BillType.FORECAST_ORDER;
  const { data: detail, isLoading } = useAuditDetail({ id });
  const { data: reasonOptions } = useReasonReason({
    typeList: [isEstimate ? 1 : 5],
    pageSize: 999,
    status: 1,
  });
  const { mutateAsync: reject } = useMutateOrderReject();
  const form = useRejectForm({
    reasonOptions,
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
  const { id } = useRoute<RouteProp<RepairParams, 'acceptance-reject'>>().params;
  const { data: reasonOptions, isFetched } = useReasonReason({ typeList: [4], pageSize: 9999, status: 1 });
  const { mutateAsync: reject } = useShopAcceptanceReject();
  const uploads = useRef<UploadList>([]);
  const form = useRejectForm({
    reasonOptions,
    send: (values, reason = '') => reject({ ...values, shopOrderId: Number(id), reason }),
    // Past the receipt, unless the app was opened on it.
    onDone: () => leave(2),
  });
  return {
    ...form,
    loading: !isFetched,
    isReady: () => isUploaded([uploads.current]),
    onUploadsChange: (list: UploadList) => {
      uploads.current = list;
    },
  };
};
