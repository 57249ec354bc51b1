import useDebounce from '@/ui/hooks/useDebounce';
import { useRunOnce } from '@/ui/hooks/useRunOnce';

/** Runs an action once for a burst of presses, and not again before it has ended. */
export const useRunSoon = <Args extends unknown[]>(action: (...args: Args) => Promise<unknown>) => {
  const { isBusy, run } = useRunOnce();
  const runSoon = useDebounce((...args: Args) => run(() => action(...args)), 200, { maxWait: 99999 });
  return { isBusy, runSoon };
};
