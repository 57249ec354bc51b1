import { useNavigation } from '@react-navigation/native';
import type { UploadedFile } from '@/shell/media/types';
import type { RootParams } from '@/shell/routes/params';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { sendPatrolReport } from '@/strategy/task/submitting';
import { isSameId } from '@/task/isSameId';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { sendSignOut } from '../shopVisit/signing';
import { useVisitEnd } from '../shopVisit/useVisitEnd';
import { useSecondAuditSignOut, useSubmitSecondReport } from './secondAuditApi';
import { auditRecordOf, useAuditedShop } from './useAuditedShop';

/** Where a second-party auditor signs out of a shop, at times with the report of the audit. */
export function SecondAuditSignout() {
  const navigation = useNavigation();
  const { leave, others } = useOwnStack();
  const {
    taskId = '',
    shopId,
    isSubmitReport,
    notFilledItemHandleType,
    ...texts
  } = useScreenParams<'SecondSupplierSignOut'>();
  const summary = texts.summaryContext ?? texts.summary;
  const { mutateAsync: signOut } = useSecondAuditSignOut();
  const { mutateAsync: submitReport } = useSubmitSecondReport();
  const endVisit = useVisitEnd();

  /** To the task from which the report was submitted; its preview lies above it and goes, too. */
  const returnToTask = () => {
    const { beneath } = others();
    const opened = beneath.findIndex(
      (route) =>
        route.name === 'PatrolTaskDetailStrategy' &&
        isSameId((route.params as Partial<RootParams['SecondSupplierSignOut']> | undefined)?.taskId, taskId),
    );
    if (opened >= 0) leave(beneath.length - opened);
    else if (navigation.isFocused()) navigation.navigate('PatrolTaskDetailStrategy', { taskId });
  };

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    const report = { taskId, summary, notFilledItemHandleType };
    const sendReport = () => sendPatrolReport(taskId, () => submitReport(report));
    await endVisit({
      taskId,
      signOut: () => sendSignOut(taskId, () => signOut(auditRecordOf(taskId, photo, place))),
      sendReport: isSubmitReport ? sendReport : undefined,
    });
    if (isSubmitReport) returnToTask();
    else leave(2);
  };

  return <CheckoutScreen title="签离" {...useAuditedShop(shopId)} onConfirm={confirm} />;
}
