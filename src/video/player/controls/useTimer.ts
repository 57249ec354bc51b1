/*
 * Keeps a count of seconds in React state, driven by one interval held in a ref, and gives it out
 * as clock text.
 */
import { useCallback, useRef, useState } from 'react';
import { twoDigits } from '@/ui/twoDigits';

/** Seconds as "01:02:03". */
export const clockText = (count: number) =>
  [count / 3600, (count % 3600) / 60, count % 60].map(Math.floor).map(twoDigits).join(':');

/** Counts the seconds from `onTimer` on, until `clearTimer`. */
export const useTimer = () => {
  const [count, setCount] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);
  const clearTimer = useCallback(() => {
    clearInterval(timer.current);
    setCount(0);
  }, []);
  const onTimer = useCallback(() => {
    // Without this, a second call would leave the earlier interval running and the count would
    // rise twice a second.
    clearInterval(timer.current);
    timer.current = setInterval(() => setCount((seconds) => seconds + 1), 1000);
  }, []);
  return { seconds: clockText(count), onTimer, clearTimer };
};
