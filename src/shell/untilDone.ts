import { hideToast, showModal } from '@/ui/components/modal/showModal';
import { errorText } from '@/ui/errorText';
import { UnauthorizedError } from './http/errors';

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
      const content = [errorText(error), question];
      const { confirm } = await showModal({ title: '提示', content, confirmText: '重试' });
      if (!confirm) throw error;
    }
  }
};

/** Does the work for all entries at once; what fails is repeated without the rest. */
export const eachUntilDone = <Entry, Result>(
  entries: readonly Entry[],
  work: (entry: Entry) => Promise<Result>,
  question: string,
) => {
  const running = new Map<Entry, Promise<Result>>();
  const start = (entry: Entry) => {
    const result = running.get(entry) ?? work(entry);
    running.set(entry, result);
    result.catch(() => running.delete(entry));
    return result;
  };
  return untilDone(async () => {
    const results = entries.map(start);
    await Promise.allSettled(results);
    return Promise.all(results);
  }, question);
};
