import { stepError } from '@/http/stepError';
import type { UploadedFile } from '@/shell/media/types';
import { continueVisit, firstTask, useShopVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useSendReport, useSignOut } from './useSigning';
import { useVisitEnd } from './useVisitEnd';
import { useVisitedShop } from './useVisitedShop';

/** Where brand staff signs out of a shop, at times with the report of the patrol. */
export function SupervisorCheckout() {
  const navigation = useVisitNavigation();
  const { leave, others } = useOwnStack();
  const { visit } = useShopVisit();
  const signOut = useSignOut();
  const sendReport = useSendReport();
  const endVisit = useVisitEnd();

  const goOn = () => {
    const { anchorPageName } = visit;
    if (continueVisit(navigation, visit)) return;
    if (!anchorPageName) return leave();
    const { beneath } = others();
    const anchor = beneath.findIndex(({ name }) => name === anchorPageName);
    // The anchor goes too, and the screen below it.
    leave(beneath.length - Math.max(anchor, 0) + 2);
  };

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    try {
      await endVisit({
        taskId: firstTask(visit),
        signOut: () => signOut(visit, photo, place),
        sendReport: visit.isSubmitSignOutReport ? () => sendReport(visit) : undefined,
      });
      goOn();
    } catch (cause) {
      throw stepError('签离失败: ', cause);
    }
  };

  return <CheckoutScreen title="签离" {...useVisitedShop(visit)} onConfirm={confirm} />;
}
