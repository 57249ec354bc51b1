import { noop } from 'es-toolkit';
import { replaceScreen } from '@/shell/bridge/replaceScreen';
import type { UploadedFile } from '@/shell/media/types';
import { useReportRefresh } from '@/strategy/detail/useReportRefresh';
import { continueVisit, firstTask, useShopVisit, useVisitNavigation } from '@/task/visit/shopVisit';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { useSignIn } from './useSigning';
import { useVisitedShop } from './useVisitedShop';

/** Where brand staff signs in at a shop, before the choice of worksheets or the patrol itself. */
export function SupervisorSignIn() {
  const navigation = useVisitNavigation();
  const { leave } = useOwnStack();
  const { visit, sealed } = useShopVisit();
  const signIn = useSignIn();
  const { refresh } = useReportRefresh();
  const once = useStepsOnce();

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    await once(`签到 ${visit.taskId}`, () => signIn(visit, photo, place));
    refresh().catch(noop);
    if (!visit.selectionCompleted && Number(visit.selectorNumber)) {
      if (navigation.isFocused()) replaceScreen(navigation, 'SupervisorOptions', sealed);
    } else if (!continueVisit(navigation, { ...visit, taskId: firstTask(visit) })) leave();
  };

  return <CheckoutScreen title="签到" {...useVisitedShop(visit)} onConfirm={confirm} />;
}
