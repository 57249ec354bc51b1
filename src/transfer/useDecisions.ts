import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { delay } from 'es-toolkit';
import { stepError } from '@/http/stepError';
import { useIsSubmitting } from '@/task/answering/hooks';
import { earlierTaken, submitOnce } from '@/task/answering/submits';
import { AlertDialog } from '@/ui/components/alertDialog/AlertDialog';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

/** Asks whether the user means it. */
export const isMeant = async (description: string) =>
  (await AlertDialog.Dialog({ title: '提示', description })) === 'confirm';

interface Outcome {
  /** Told to the user, who gets a moment to read it. */
  done: string;
  /** Begins the error of a failure, whose cause the user has been told. */
  failed: string;
}

/** The request answers false when an earlier one was taken in its place. */
type Send = (request: () => Promise<unknown>, outcome: Outcome) => Promise<void>;

/**
 * Actions on one subject, such as "transfer 7": one at a time, also when its screen was left and opened again
 * meanwhile. A sheet that asks for one keeps what was typed when the action fails.
 */
export function useActions(subject: string) {
  const { isBusy, run } = useRunOnce();
  const isSending = useIsSubmitting(subject);
  const runFromSheet = (action: () => Promise<unknown>) =>
    new Promise<void>((resolve, reject) => {
      run(async () => {
        const running = action();
        running.then(() => resolve(), reject);
        await running;
      });
    });
  const send: Send = (request, { done, failed }) =>
    submitOnce(subject, async () => {
      let isOwn: unknown;
      try {
        isOwn = await request();
      } catch (error) {
        throw stepError(failed, error);
      }
      showToast({ title: isOwn === false ? earlierTaken : done, icon: 'none', duration: 2000 });
      await delay(200);
    });
  return { isBusy: isBusy || isSending, run, runFromSheet, send };
}

/** Decisions on a record of the query cache: after one there is no record until it has been read again. */
export function useDecisions(recordKey: QueryKey) {
  const client = useQueryClient();
  const { send: sendAction, ...actions } = useActions(recordKey.join(' '));
  const send: Send = async (request, outcome) => {
    try {
      await sendAction(request, outcome);
    } catch (error) {
      // The reply alone may have been lost, or somebody else was quicker.
      client.refetchQueries({ queryKey: recordKey });
      throw error;
    }
    client.resetQueries({ queryKey: recordKey });
  };
  return { ...actions, send };
}
