import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import type { UploadedFile } from '@/shell/media/types';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useReportRefresh } from '@/strategy/detail/useReportRefresh';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { sendSignIn } from '../shopVisit/signing';
import { useSecondAuditTaskSignIn } from './secondAuditApi';
import { auditRecordOf, useAuditedShop } from './useAuditedShop';

/** Where a second-party auditor signs in at a shop. It stays below the task that opens then. */
export function SecondAuditSignIn() {
  const navigation = useNavigation();
  const { taskId = '', shopId } = useScreenParams<'SecondSupplierSignIn'>();
  const { mutateAsync: signIn } = useSecondAuditTaskSignIn();
  const { refresh } = useReportRefresh();
  const once = useStepsOnce();

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    await once(`签到 ${taskId}`, () =>
      sendSignIn([taskId], () => signIn(auditRecordOf(taskId, photo, place))),
    );
    refresh().catch(noop);
    if (navigation.isFocused()) navigation.navigate('PatrolTaskDetailStrategy', { taskId });
  };

  return <CheckoutScreen title="签到" {...useAuditedShop(shopId)} onConfirm={confirm} />;
}
