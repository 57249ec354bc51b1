/*
 * Submits a report together with the sign-out from the shop. A confirmed photo and place lead to
 * the upload of the signature, then to the submission, then back to the report, and last to fresh
 * data for the screens that show the task. The order counts: an error that gets out of the
 * submission ends `confirm` early, with the steps still on the stack and the caches untouched.
 */
import { StackActions } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { delay } from 'es-toolkit';
import { useRef } from 'react';
import { files } from '@/platform/files';
import type { UploadedFile } from '@/shell/media/types';
import { useUpload } from '@/shell/media/useUpload';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { useSummaryDrafts } from '@/strategy/detail/useSummaryDrafts';
import { earlierTaken, submitSafely } from '@/task/answering/submits';
import { isSameId } from '@/task/isSameId';
import type { ServiceId } from '@/task/types';
import { useVisitNavigation } from '@/task/visit/shopVisit';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useSubmitCheckout } from '@/visit/checkoutApi/checkoutApi';
import { CheckoutScreen, type SignPlace } from '@/visit/checkoutKit/CheckoutScreen';
import { useStepsOnce } from '@/visit/checkoutKit/useStepsOnce';
import { disinfectionKeys, getDisinfectionTaskDetail } from '../disinfectionApi';
import { reportSubmitKey, summaryKey } from '../report/reportKeys';
import { useTaskRefusal } from '../useDisinfectionRefresh';
import { useSignedShop } from './useSignedShop';

/** Stores the drawn signature, once for all attempts to submit. */
const useSignature = (path = '') => {
  const { uploadFile } = useUpload();
  const stored = useRef<ServiceId>(undefined);
  return async () => {
    // Compared with undefined, so any id counts as stored. A failed upload leaves the ref unset
    // and the next attempt uploads again; after a success later attempts reuse the id.
    if (stored.current === undefined) {
      const file = { uri: files.addressOf(path), fileName: 'signature.png', contentType: 'image/png' };
      const [record] = (await uploadFile([file], { canRetry: true })) ?? [];
      if (!record) throw new Error('没有文件记录');
      stored.current = record.id;
    }
    return stored.current;
  };
};

/** Where a company's staff signs out of a shop, which submits the report of the task. */
export function DisinfectionCheckout() {
  const navigation = useVisitNavigation();
  const { taskId = '', summaryContent = '', ...report } = useScreenParams<'DisinfectionCheckOut'>();
  const { mutateAsync: submit } = useSubmitCheckout();
  const client = useQueryClient();
  const once = useStepsOnce();
  const followRefusal = useTaskRefusal();
  const storeSignature = useSignature(report.signature);

  /** Takes away both steps above the report, also when the user has gone back to the first one meanwhile. */
  const returnToReport = () => {
    const { key: target, routes } = navigation.getState();
    // Matches the task as well as the name, so steps of another task stay. From report, signature,
    // sign-out both steps go; if the user is back at the signature, just that one.
    const steps = routes.filter(
      ({ name, params }) =>
        ['Signature', 'DisinfectionCheckOut'].includes(name) &&
        isSameId((params as { taskId?: ServiceId } | undefined)?.taskId, taskId),
    );
    // `source` takes out that very route wherever it lies, but counts only along with the
    // navigator's key as `target`; without them the top screen would go.
    for (const { key: source } of steps) navigation.dispatch({ ...StackActions.pop(), source, target });
  };

  const confirm = async ({ id: signOutImage }: UploadedFile, { currentLocation, distance }: SignPlace) => {
    const key = reportSubmitKey(taskId);
    // Lets `submitSafely` ask the service whether the report is already complete, for when the
    // outcome of an attempt is unknown.
    const isSubmitted = async () =>
      (await getDisinfectionTaskDetail({ id: taskId }))?.taskStatus === 'COMPLETE';
    await once(key, async () => {
      // Built inside `once`, as the signature is uploaded on the way. Without a given handling,
      // unanswered items are sent as SET_FULL_SCORE.
      const submission = {
        taskId,
        notFilledItemHandleType: report.notFilledItemHandleType ?? 'SET_FULL_SCORE',
        signOutInfo: { distance, lat: currentLocation?.latitude, log: currentLocation?.longitude },
        summaryContent,
        signatureImage: await storeSignature(),
        signOutImage,
      };
      const isSent = await submitSafely(key, () => submit(submission), isSubmitted).catch(followRefusal);
      if (!isSent) showToast({ title: earlierTaken, icon: 'none', duration: 2000 });
      // Comes after the submission, so a failed one keeps the draft of the summary.
      useSummaryDrafts.setState({ [summaryKey(taskId)]: undefined });
    });
    returnToReport();
    await delay(300);
    // The preview must not be offered again when the finished report cannot be loaded.
    client.resetQueries({ queryKey: [disinfectionKeys.taskDetail] });
    // A reset drops the data and loads it again where a screen uses it; the invalidated lists
    // below keep their rows on show until new ones arrive.
    client.resetQueries({ queryKey: [disinfectionKeys.worksheetDetail] });
    // Nor the task in the list to which the user may have gone back. That of the reports follows the event.
    client.invalidateQueries({ queryKey: [disinfectionKeys.openTasks] });
    client.invalidateQueries({ queryKey: [disinfectionKeys.allTasks] });
    client.invalidateQueries({ queryKey: [disinfectionKeys.issues] });
    RevocationEmit.emit('refresh');
  };

  return <CheckoutScreen title="签离" {...useSignedShop(taskId)} onConfirm={confirm} />;
}
