import { useNavigation } from '@react-navigation/native';
import { noop } from 'es-toolkit';
import type { UploadedFile } from '@/shell/media/types';
import type { RootParams } from '@/shell/routes/params';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useReportRefresh } from '@/strategy/detail/useReportRefresh';
import { sendPatrolReport, taskSubmitKey } from '@/strategy/task/submitting';
import { submitOnce } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { sendSignOut } from '../shopVisit/signing';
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
  const { refresh } = useReportRefresh();
  const once = useStepsOnce();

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
    await submitOnce(taskSubmitKey(taskId), async () => {
      await once(`签离 ${taskId}`, () =>
        sendSignOut(taskId, () => signOut(auditRecordOf(taskId, photo, place))),
      );
      if (!isSubmitReport) return;
      const report = { taskId, summary, notFilledItemHandleType };
      await once(`报告 ${taskId}`, () => sendPatrolReport(taskId, () => submitReport(report)));
      showToast({ title: '提交成功', icon: 'success' });
    });
    // The task below still shows itself as running.
    refresh().catch(noop);
    if (isSubmitReport) returnToTask();
    else leave(2);
  };

  return <CheckoutScreen title="签离" {...useAuditedShop(shopId)} onConfirm={confirm} />;
}
