import { useState } from 'react';
import useDebounce from '@/ui/hooks/useDebounce';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/** Runs an action a while after the first press of a burst, and shows meanwhile that the press has counted. */
export const useDelayedPress = <Args extends unknown[]>(action: (...args: Args) => unknown, wait: number) => {
  const [isWaiting, setWaiting] = useState(false);
  const run = useDebounce((...args: Args) => {
    setWaiting(false);
    action(...args);
  }, wait);
  const press = usePersistFn((...args: Args) => {
    setWaiting(true);
    run(...args);
  });
  return { isWaiting, press };
};
