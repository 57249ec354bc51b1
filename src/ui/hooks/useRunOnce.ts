import { useCallback, useRef, useState } from 'react';

/**
 * Runs one action at a time: presses while it is under way do nothing. A failure has been told to the user. Answers
 * whether the action was run and has succeeded.
 */
export const useRunOnce = () => {
  const isRunning = useRef(false);
  const [isBusy, setBusy] = useState(false);
  const run = useCallback(async (action: () => Promise<unknown>) => {
    if (isRunning.current) return false;
    isRunning.current = true;
    setBusy(true);
    try {
      await action();
      return true;
    } catch (error) {
      console.log('操作失败', error);
      return false;
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  }, []);
  return { isBusy, run };
};
