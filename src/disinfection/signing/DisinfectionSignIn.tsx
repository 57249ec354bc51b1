/*
 * Signs staff in at a shop with a photo and the place where it was taken. After the service has
 * taken it, the screen gives way to the task's detail or to the screen below, and the data is
 * refreshed.
 */
import type { UploadedFile } from '@/shell/media/types';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { submitSafely } from '@/task/answering/submits';
import { useOwnStack } from '@/ui/hooks/useOwnStack';
import { useTaskSignIn } from '@/visit/checkoutApi/checkoutApi';
import { CheckoutScreen, type SignPlace } from '@/visit/checkoutKit/CheckoutScreen';
import { useStepsOnce } from '@/visit/checkoutKit/useStepsOnce';
import { getDisinfectionTaskDetail } from '../disinfectionApi';
import { useDisinfectionRefresh, useTaskRefusal } from '../useDisinfectionRefresh';
import { useSignedShop } from './useSignedShop';

/** Where a company's staff signs in at the shop of a task. */
export function DisinfectionSignIn() {
  const { leave, replace } = useOwnStack();
  const { taskId = '', isGoTaskDetail } = useScreenParams<'DisinfectionSignIn'>();
  const { mutateAsync: signIn } = useTaskSignIn();
  const refresh = useDisinfectionRefresh();
  const once = useStepsOnce();
  const followRefusal = useTaskRefusal();

  const confirm = async ({ id: image }: UploadedFile, { currentLocation, distance = 0 }: SignPlace) => {
    const { latitude: lat, longitude: log } = currentLocation ?? {};
    // The distance goes out as text with four decimals: 12.34567 becomes "12.3457", an absent one
    // "0.0000".
    const record = { taskId, image, lat, log, distance: distance.toFixed(4) };
    // Holds the task's id, so sign-ins for different tasks do not get mixed up.
    const key = `disinfection sign-in ${taskId}`;
    const isSignedIn = async () => !!(await getDisinfectionTaskDetail({ id: taskId }))?.disinfectionUserSign;
    await once(key, () => submitSafely(key, () => signIn(record), isSignedIn).catch(followRefusal));
    // Replaced and not pushed, so going back from the detail does not lead to the sign-in again.
    if (isGoTaskDetail) replace('DisinfectionTaskDetail', { id: taskId });
    else leave();
    refresh();
  };

  return <CheckoutScreen title="签到" {...useSignedShop(taskId)} onConfirm={confirm} />;
}
