import { type RouteProp, StackActions, useNavigation, useRoute } from '@react-navigation/native';
import type { UploadedFile } from '@/shell/media/types';
import type { RootParams } from '@/shell/routes/params';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { useSecondAuditSignOut, useSubmitSecondReport } from './secondAuditApi';
import { auditRecordOf, useAuditedShop } from './useAuditedShop';

/** Where a second-party auditor signs out of a shop, at times with the report of the audit. */
export function SecondAuditSignout() {
  const navigation = useNavigation();
  const { params } = useRoute<RouteProp<RootParams, 'SecondSupplierSignOut'>>();
  const { taskId, shopId, isSubmitReport, notFilledItemHandleType } = params;
  const summary = params.summaryContext ?? params.summary;
  const { mutateAsync: signOut } = useSecondAuditSignOut();
  const { mutateAsync: submitReport } = useSubmitSecondReport();
  const once = useStepsOnce();

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    await once(`签离 ${taskId}`, () => signOut(auditRecordOf(taskId, photo, place)));
    if (isSubmitReport) {
      await once(`报告 ${taskId}`, () => submitReport({ taskId, summary, notFilledItemHandleType }));
    }
    if (!navigation.isFocused()) return;
    // Back to the task from which the report was submitted.
    if (isSubmitReport) navigation.navigate('PatrolTaskDetailStrategy', { taskId }, { pop: true });
    else navigation.dispatch(StackActions.pop(2));
  };

  return <CheckoutScreen title="签离" {...useAuditedShop(shopId)} onConfirm={confirm} />;
}
