import { type QueryKey, useQueryClient } from '@tanstack/react-query';
import { delay } from 'es-toolkit';
import { stepError } from '@/http/stepError';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { useIsSubmitting } from '@/task/answering/hooks';
import { earlierTaken, submitOnce } from '@/task/answering/submits';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

/** They begin the keys of the lists whose records are decided on. */
export const listKeys = {
  patrol: 'transferApplyForList',
  strategy: 'TransferList',
  periods: 'ExecuteConfirmList',
  foodSafe: 'foodSafeApplyForList',
} as const;

interface Outcome {
  /** Told to the user, who gets a moment to read it. */
  done: string;
  /** Begins the error of a failure, whose cause the user has been told. */
  failed: string;
}

/**
 * Decisions on a record of the query cache: one at a time, also when its screen was left and opened again meanwhile.
 * After one there is no record until it has been read again.
 */
export function useDecisions(recordKey: QueryKey) {
  const client = useQueryClient();
  const subject = recordKey.join(' ');
  const { isBusy, run } = useRunOnce();
  const isSending = useIsSubmitting(subject);
  /** Who has left meanwhile may be looking at the list, or at that of the tasks. */
  const reloadLists = () => {
    for (const key of Object.values(listKeys)) client.invalidateQueries({ queryKey: [key] });
    RevocationEmit.emit('refresh');
  };
  /** The request answers false when an earlier one was taken in its place. */
  const send = async (request: () => Promise<unknown>, { done, failed }: Outcome) => {
    try {
      await submitOnce(subject, async () => {
        const isOwn = await request();
        reloadLists();
        showToast({ title: isOwn === false ? earlierTaken : done, icon: 'none', duration: 2000 });
        await delay(200);
      });
    } catch (error) {
      // The reply alone may have been lost, or somebody else was quicker.
      client.refetchQueries({ queryKey: recordKey });
      reloadLists();
      throw stepError(failed, error);
    }
    client.resetQueries({ queryKey: recordKey });
  };
  return { isBusy: isBusy || isSending, run, send };
}
