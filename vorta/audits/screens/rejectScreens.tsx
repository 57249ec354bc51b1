/*
 * Holds the two screens where a shop gives its reasons for a rejection; the hooks from `useReject`
 * do the work and `RejectForm` draws it.
 */
import { useNavigation } from '@react-navigation/native';
import { useLayoutEffect } from 'react';
import { Text } from '@/ui/components/text/Text';
import { AttachmentField } from '../../forms/AttachmentField';
import { useParams } from '../../navigation/useRepairNavigation';
import { BillTypeEnum } from '../auditVocabulary';
import { RejectForm } from '../RejectForm';
import { useAcceptanceReject, useEstimateReject } from '../useReject';

export function EstimateRejectScreen() {
  const navigation = useNavigation();
  const { billType } = useParams<'estimate-reject'>();
  const form = useEstimateReject();
  // A layout effect sets the title before the screen is painted. A type that `BillTypeEnum` lacks
  // gets the plain '驳回'.
  useLayoutEffect(
    () => navigation.setOptions({ title: BillTypeEnum[billType] ?? '驳回' }),
    [navigation, billType],
  );
  return <RejectForm form={form} missingReason="驳回原因不能为空" />;
}

export function AcceptanceReject() {
  // Choosing the reason '其他' makes the remark compulsory.
  const form = useAcceptanceReject();
  return (
    <RejectForm form={form} missingReason="请补充填写驳回原因" needsRemark={form.reason === '其他'}>
      <Text className="text-sm">附件</Text>
      <AttachmentField form={form} name="files" />
    </RejectForm>
  );
}
