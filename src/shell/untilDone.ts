import { UnauthorizedError } from '@/http/errors';
import { hideToast, showModal } from '@/ui/components/modal/showModal';
import { errorText } from '@/ui/errorText';

const asked = new Map<string, ReturnType<typeof showModal>>();

/** Asks once for all that fail for the same reason: without a network each scanned product does. */
const askForRetry = (reason: string, question: string) => {
  const content = [reason, question];
  const key = content.join();
  const answer =
    asked.get(key) ??
    showModal({ title: '提示', content, confirmText: '重试' }).finally(() => asked.delete(key));
  asked.set(key, answer);
  return answer;
};

/**
 * Repeats what fails for as long as the user wants, so that nothing they have given is lost. They are not asked about
 * what no longer counts.
 */
export const untilDone = async <Result>(
  work: () => Promise<Result>,
  question: string,
  stillCounts = () => true,
): Promise<Result> => {
  for (;;) {
    try {
      return await work();
    } catch (error) {
      // The user has to log in first, and a dialog would stand before that.
      if (error instanceof UnauthorizedError || !stillCounts()) throw error;
      // The dialog says what the toast does, and stays.
      hideToast();
      const { confirm } = await askForRetry(errorText(error), question);
      if (!confirm) throw error;
    }
  }
};

/** Does the work for all entries at once, each until it is done; ends when nothing is on its way any more. */
export const eachUntilDone = async <Entry, Result>(
  entries: readonly Entry[],
  work: (entry: Entry) => Promise<Result>,
  question: string,
) => {
  const results = entries.map((entry) => untilDone(() => work(entry), question));
  await Promise.allSettled(results);
  return Promise.all(results);
};
