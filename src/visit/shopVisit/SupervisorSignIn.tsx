import { replaceScreen } from '@/shell/bridge/replaceScreen';
import type { UploadedFile } from '@/shell/media/types';
import {
  continueVisit,
  firstTask,
  type ShopVisitParams,
  useShopVisit,
  useVisitNavigation,
} from '@/task/visit/shopVisit';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import {
  useNewSuperiorBatchSignIn,
  useNewSuperiorSignIn,
  useSuperiorBatchSignIn,
  useSuperiorSignIn,
} from '../checkoutApi/checkoutApi';
import { CheckoutScreen, type SignPlace } from '../checkoutKit/CheckoutScreen';
import { useStepsOnce } from '../checkoutKit/useStepsOnce';
import { sendSignIn } from './signing';
import { signRecordOf, useVisitedShop } from './useVisitedShop';

const useSignIn = () => {
  const { mutateAsync: signIn } = useSuperiorSignIn();
  const { mutateAsync: signInBatch } = useSuperiorBatchSignIn();
  const { mutateAsync: newSignIn } = useNewSuperiorSignIn();
  const { mutateAsync: newSignInBatch } = useNewSuperiorBatchSignIn();
  return ({ taskId, isNew }: ShopVisitParams, photo: UploadedFile, place: SignPlace) => {
    const record = signRecordOf(photo, place, isNew);
    const send = () =>
      Array.isArray(taskId)
        ? (isNew ? newSignInBatch : signInBatch)({ taskIds: taskId, ...record })
        : (isNew ? newSignIn : signIn)({ taskId, ...record });
    // Only the task service can be asked whether it took what it has not answered.
    return isNew && taskId !== undefined ? sendSignIn([taskId].flat(), send) : send();
  };
};

/** Where brand staff signs in at a shop, before the choice of worksheets or the patrol itself. */
export function SupervisorSignIn() {
  const navigation = useVisitNavigation();
  const { leave } = useOwnStack();
  const { visit, sealed } = useShopVisit();
  const signIn = useSignIn();
  const once = useStepsOnce();

  const confirm = async (photo: UploadedFile, place: SignPlace) => {
    await once(`签到 ${visit.taskId}`, () => signIn(visit, photo, place));
    if (!visit.selectionCompleted && Number(visit.selectorNumber)) {
      if (navigation.isFocused()) replaceScreen(navigation, 'SupervisorOptions', sealed);
    } else if (!continueVisit(navigation, { ...visit, taskId: firstTask(visit) })) leave();
  };

  return <CheckoutScreen title="签到" {...useVisitedShop(visit)} onConfirm={confirm} />;
}
