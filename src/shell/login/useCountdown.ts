import { useCallback, useEffect, useRef, useState } from 'react';
import { twoDigits } from '@/ui/twoDigits';

/** Counts whole seconds down by the clock, so that a pause of the app does not slow it. */
export function useCountdown(seconds: number) {
  const [countdown, setCountdown] = useState(seconds);
  const [isCountdownActive, setActive] = useState(false);
  const frame = useRef<number | undefined>(undefined);

  const stop = useCallback(() => {
    if (frame.current !== undefined) cancelAnimationFrame(frame.current);
    frame.current = undefined;
    setActive(false);
  }, []);

  const start = useCallback(() => {
    if (frame.current !== undefined) return;
    const startedAt = Date.now();
    setActive(true);
    const tick = () => {
      const left = seconds - Math.floor((Date.now() - startedAt) / 1000);
      setCountdown(left);
      if (left > 0) frame.current = requestAnimationFrame(tick);
      else stop();
    };
    frame.current = requestAnimationFrame(tick);
    setCountdown(seconds);
  }, [seconds, stop]);

  const reset = useCallback(() => {
    stop();
    setCountdown(seconds);
  }, [seconds, stop]);

  useEffect(
    () => () => {
      if (frame.current !== undefined) cancelAnimationFrame(frame.current);
    },
    [],
  );

  const formattedTime = `${twoDigits(Math.floor(countdown / 60))}:${twoDigits(countdown % 60)}`;
  return { countdown, isCountdownActive, formattedTime, start, stop, reset };
}
