import { replaceScreen } from '@/shell/bridge/replaceScreen';
import type { UploadedFile } from '@/shell/media/types';
import {
  useNewSuperiorBatchSignIn,
  useNewSuperiorSignIn,
  useSuperiorBatchSignIn,
  useSuperiorSignIn,
} from '../checkoutApi/checkoutApi';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import {
  continueVisit,
  firstTask,
  type ShopVisitParams,
  useShopVisit,
  useVisitNavigation,
} from './shopVisit';
import { signRecordOf, useVisitedShop } from './useVisitedShop';

const useSignIn = () => {
  const { mutateAsync: signIn } = useSuperiorSignIn();
  const { mutateAsync: signInBatch } = useSuperiorBatchSignIn();
  const { mutateAsync: newSignIn } = useNewSuperiorSignIn();
  const { mutateAsync: newSignInBatch } = useNewSuperiorBatchSignIn();
  return ({ taskId, isNew }: ShopVisitParams, photo: UploadedFile, place: SignPlace) => {
    const record = signRecordOf(photo, place, isNew);
    if (Array.isArray(taskId)) return (isNew ? newSignInBatch : signInBatch)({ taskIds: taskId, ...record });
    return (isNew ? newSignIn : signIn)({ taskId, ...record });
  };
};

/** Where brand staff signs in at a shop, before the choice of worksheets or the patrol itself. */
export function SupervisorSignIn() {
  const navigation = useVisitNavigation();
  const { visit, sealed } = useShopVisit();
  const signIn = useSignIn();
  const once = useStepsOnce();

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    await once(`签到 ${visit.taskId}`, () => signIn(visit, photo, place));
    if (!navigation.isFocused()) return;
    if (!visit.selectionCompleted && Number(visit.selectorNumber)) {
      replaceScreen(navigation, 'SupervisorOptions', sealed);
    } else if (!continueVisit(navigation, { ...visit, taskId: firstTask(visit) })) {
      navigation.goBack();
    }
  };

  return <CheckoutScreen title="签到" {...useVisitedShop(visit)} onConfirm={confirm} />;
}
