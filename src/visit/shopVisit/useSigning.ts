/*
 * Provides the hooks that send the three steps of a shop visit: sign-in, sign-out and report. Each
 * hook returns a function that builds the request from the visit, and from the photo and place
 * where they count. When `isNew` is set and a task id is known, the request goes through a sender
 * that gets the id as well; otherwise the mutation is called directly.
 */
import type { UploadedFile } from '@/shell/media/types';
import { sendPatrolReport } from '@/strategy/task/submitting';
import { firstTask, type ShopVisitParams } from '@/task/visit/shopVisit';
import {
  useNewSuperiorBatchSignIn,
  useNewSuperiorSignIn,
  useNewSuperiorSignOut,
  useSubmitReport,
  useSuperiorBatchSignIn,
  useSuperiorSignIn,
  useSuperiorSignOut,
} from '../checkoutApi/checkoutApi';
import type { SignPlace } from '../checkoutKit/CheckoutScreen';
import { sendSignIn, sendSignOut } from './signing';

/**
 * What a visit sends to the service that has its tasks. Only the task service can be asked whether it took what it has
 * not answered.
 */

/** What is sent of a confirmed photo and the place where it counts. */
const recordOf = ({ id: image }: UploadedFile, { currentLocation, distance }: SignPlace, isNew?: boolean) => {
  const { latitude, longitude } = currentLocation ?? {};
  // The longitude goes out as `log`. Without a location both coordinates are undefined, while
  // image and distance are still sent.
  const record = { image, lat: latitude, log: longitude, distance };
  return isNew ? { ...record, longitude, latitude } : record;
};

export const useSignIn = () => {
  const { mutateAsync: signIn } = useSuperiorSignIn();
  const { mutateAsync: signInBatch } = useSuperiorBatchSignIn();
  const { mutateAsync: strategySignIn } = useNewSuperiorSignIn();
  const { mutateAsync: strategySignInBatch } = useNewSuperiorBatchSignIn();
  return ({ taskId, isNew }: ShopVisitParams, photo: UploadedFile, place: SignPlace) => {
    const record = recordOf(photo, place, isNew);
    // The shape of `taskId` picks the request: 7 is sent as `taskId`, but [7] goes to the batch
    // request as `taskIds`, even with one entry.
    const send = () =>
      Array.isArray(taskId)
        ? (isNew ? strategySignInBatch : signInBatch)({ taskIds: taskId, ...record })
        : (isNew ? strategySignIn : signIn)({ taskId, ...record });
    // `flat` gives `sendSignIn` a list in both cases: 7 becomes [7], and [7, 8] stays as it is.
    return isNew && taskId !== undefined ? sendSignIn([taskId].flat(), send) : send();
  };
};

export const useSignOut = () => {
  const { mutateAsync: signOut } = useSuperiorSignOut();
  const { mutateAsync: strategySignOut } = useNewSuperiorSignOut();
  return (visit: ShopVisitParams, photo: UploadedFile, place: SignPlace) => {
    const taskId = firstTask(visit);
    const record = { taskId, ...recordOf(photo, place, visit.isNew) };
    // Without an id there is no task whose `leaveTime` could be looked up, so the request is sent
    // directly.
    return visit.isNew && taskId !== undefined
      ? sendSignOut(taskId, () => strategySignOut(record))
      : signOut(record);
  };
};

export const useSendReport = () => {
  const { mutateAsync: submitReport } = useSubmitReport();
  return (visit: ShopVisitParams) => {
    const taskId = firstTask(visit);
    const { isNew, summaryContext, notFilledItemHandleType } = visit;
    // One mutation serves both kinds of visit, so `isNew` travels with the request instead of
    // choosing it. The id is sent twice, as `id` and as `taskId`.
    const send = () => submitReport({ id: taskId, taskId, summaryContext, notFilledItemHandleType, isNew });
    return isNew && taskId !== undefined ? sendPatrolReport(taskId, send) : send();
  };
};
