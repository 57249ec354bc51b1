import { useCallback, useRef, useState } from 'react';

/**
 * Runs what was pressed last among several: a press of another takes the place of the one under way, and one more press
 * of the same does nothing. An action asks `isNewest` before it shows what it has waited for. A failure has been told to
 * the user.
 */
export const useRunNewest = <Key extends string | number>() => {
  const newest = useRef<{ key: Key }>(undefined);
  /** The key of what is under way. */
  const [running, setRunning] = useState<Key>();
  const run = useCallback(async (key: Key, action: (isNewest: () => boolean) => Promise<unknown>) => {
    if (newest.current?.key === key) return;
    const press = { key };
    const isNewest = () => newest.current === press;
    newest.current = press;
    setRunning(key);
    try {
      await action(isNewest);
    } catch (error) {
      console.log('操作失败', error);
    } finally {
      if (isNewest()) {
        newest.current = undefined;
        setRunning(undefined);
      }
    }
  }, []);
  return { running, run };
};
