import { type RouteProp, useNavigation, useRoute } from '@react-navigation/native';
import { useLayoutEffect, useRef } from 'react';
import type { UploadList } from '@/components/Uploader/types';
import { Loading } from '@/ui/components/loading/Loading';
import { Text } from '@/ui/components/text/Text';
import type { RepairParams } from '../../navigation/params';
import { useOwnStack } from '../../navigation/useOwnStack';
import { useShopAcceptanceReject } from '../../orders/orderApi';
import { receiptKeys, useOrderRefresh } from '../../orders/useOrderRefresh';
import { AttachmentField } from '../../repair/AttachmentField';
import { isUploaded } from '../../repair/useRepairFormHandlers';
import { useAuditDetail, useAuditRefresh, useMutateOrderReject, useReasonReason } from '../auditApi';
import { BillType, BillTypeEnum } from '../auditVocabulary';
import { RejectForm } from '../RejectForm';

/** Rejects an estimate, or the wish that the shop repairs an asset itself. */
export function EstimateRejectScreen() {
  const navigation = useNavigation();
  const { leave } = useOwnStack();
  const refresh = useAuditRefresh();
  const { id, billType } = useRoute<RouteProp<RepairParams, 'estimate-reject'>>().params;
  const isEstimate = billType === BillType.FORECAST_ORDER;
  const { data: detail, isLoading } = useAuditDetail({ id });
  const { data: reasons } = useReasonReason({ typeList: [isEstimate ? 1 : 5], pageSize: 999, status: 1 });
  const { mutateAsync: reject } = useMutateOrderReject();

  useLayoutEffect(
    () => navigation.setOptions({ title: BillTypeEnum[billType] ?? '驳回' }),
    [navigation, billType],
  );

  // A reload keeps the form: what was typed would be gone after it.
  if (isLoading) return <Loading className="flex-1 justify-center" />;
  return (
    <RejectForm
      reasons={reasons}
      missingReason="驳回原因不能为空"
      send={(values) =>
        reject({
          ...values,
          id,
          taskId: detail?.taskId,
          nodeName: detail?.nodeName,
          rejectType: isEstimate ? undefined : 'REFUSE',
        })
      }
      onDone={() => {
        refresh();
        leave();
      }}
    />
  );
}

/** Refuses to accept a repair. */
export function AcceptanceReject() {
  const { leave } = useOwnStack();
  const { id } = useRoute<RouteProp<RepairParams, 'acceptance-reject'>>().params;
  const { data: reasons, isFetched } = useReasonReason({ typeList: [4], pageSize: 9999, status: 1 });
  const { mutateAsync: reject } = useShopAcceptanceReject();
  const refresh = useOrderRefresh();
  const uploads = useRef<UploadList>([]);

  // Only the first load hides the form: what was filled in stays when failed reasons are loaded again.
  if (!isFetched) return <Loading className="flex-1 justify-center" />;
  return (
    <RejectForm
      reasons={reasons}
      missingReason="请补充填写驳回原因"
      otherReason="其他"
      isReady={() => isUploaded([uploads.current])}
      send={(values, reason = '') => reject({ ...values, shopOrderId: Number(id), reason })}
      onDone={() => {
        refresh(...receiptKeys);
        // Past the receipt, unless the app was opened on it.
        leave(2);
      }}
      renderMore={(control) => (
        <>
          <Text className="text-sm">附件</Text>
          <AttachmentField
            control={control}
            name="files"
            onListChange={(list) => {
              uploads.current = list;
            }}
          />
        </>
      )}
    />
  );
}
