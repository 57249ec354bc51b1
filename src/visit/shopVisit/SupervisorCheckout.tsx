import { stepError } from '@/http/stepError';
import type { UploadedFile } from '@/shell/media/types';
import { sendPatrolReport } from '@/strategy/task/submitting';
import { continueVisit, firstTask, useShopVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useNewSuperiorSignOut, useSubmitReport, useSuperiorSignOut } from '../checkoutApi/checkoutApi';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { sendSignOut } from './signing';
import { signRecordOf, useVisitedShop } from './useVisitedShop';

/** Where brand staff signs out of a shop, at times with the report of the patrol. */
export function SupervisorCheckout() {
  const navigation = useVisitNavigation();
  const { leave, others } = useOwnStack();
  const { visit } = useShopVisit();
  const { mutateAsync: signOut } = useSuperiorSignOut();
  const { mutateAsync: newSignOut } = useNewSuperiorSignOut();
  const { mutateAsync: submitReport } = useSubmitReport();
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
    const { isNew, summaryContext, notFilledItemHandleType } = visit;
    const taskId = firstTask(visit);
    const record = { taskId, ...signRecordOf(photo, place, isNew) };
    const report = { id: taskId, taskId, summaryContext, notFilledItemHandleType, isNew };
    // Only the task service can be asked whether it took what it has not answered.
    const asked = isNew ? taskId : undefined;
    try {
      await once(`签离 ${taskId}`, () =>
        asked === undefined ? signOut(record) : sendSignOut(asked, () => newSignOut(record)),
      );
      if (visit.isSubmitSignOutReport) {
        await once(`报告 ${taskId}`, () =>
          asked === undefined ? submitReport(report) : sendPatrolReport(asked, () => submitReport(report)),
        );
        showToast({ title: '提交成功', icon: 'success' });
      }
      end();
    } catch (cause) {
      throw stepError('签离失败: ', cause);
    }
  };

  return <CheckoutScreen title="签离" {...useVisitedShop(visit)} onConfirm={confirm} />;
}
