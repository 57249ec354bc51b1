import { noop } from 'es-toolkit';
import { stepError } from '@/http/stepError';
import type { UploadedFile } from '@/shell/media/types';
import { useReportRefresh } from '@/strategy/detail/useReportRefresh';
import { taskSubmitKey } from '@/strategy/task/submitting';
import { submitOnce } from '@/task/answering/submits';
import { continueVisit, firstTask, useShopVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { useSendReport, useSignOut } from './useSigning';
import { useVisitedShop } from './useVisitedShop';

/** Where brand staff signs out of a shop, at times with the report of the patrol. */
export function SupervisorCheckout() {
  const navigation = useVisitNavigation();
  const { leave, others } = useOwnStack();
  const { visit } = useShopVisit();
  const signOut = useSignOut();
  const sendReport = useSendReport();
  const { refresh } = useReportRefresh();
  const once = useStepsOnce();

  const end = () => {
    const { anchorPageName } = visit;
    if (continueVisit(navigation, visit)) return;
    if (!anchorPageName) return leave();
    const { beneath } = others();
    const anchor = beneath.findIndex(({ name }) => name === anchorPageName);
    // The anchor goes too, and the screen below it.
    leave(beneath.length - Math.max(anchor, 0) + 2);
  };

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    const taskId = firstTask(visit);
    const send = async () => {
      await once(`签离 ${taskId}`, () => signOut(visit, photo, place));
      if (!visit.isSubmitSignOutReport) return;
      await once(`报告 ${taskId}`, () => sendReport(visit));
      showToast({ title: '提交成功', icon: 'success' });
    };
    try {
      await submitOnce(taskSubmitKey(taskId ?? ''), send);
      // Who has gone back to the report must not submit it again.
      refresh().catch(noop);
      end();
    } catch (cause) {
      throw stepError('签离失败: ', cause);
    }
  };

  return <CheckoutScreen title="签离" {...useVisitedShop(visit)} onConfirm={confirm} />;
}
