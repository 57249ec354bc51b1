import dayjs from 'dayjs';
import { useEffect, useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

const second = 1000;

/** Whole days, hours, minutes and seconds until a time; nothing is left after it, or without one. */
const timeUntil = (target: string | undefined, now: number) => {
  const left = target ? Math.max(0, Math.floor(dayjs(target).diff(now) / second)) : 0;
  return {
    days: Math.floor(left / 86_400),
    hours: Math.floor(left / 3600) % 24,
    minutes: Math.floor(left / 60) % 60,
    seconds: left % 60,
  };
};

/** Counts down to a time by the second, and tells once when it has come. */
export function useTimeLeft(target: string | undefined, onEnd?: () => void) {
  const [now, setNow] = useState(Date.now);
  const end = usePersistFn(onEnd);
  useEffect(() => {
    if (!target) return;
    setNow(Date.now());
    const timer = setInterval(() => {
      setNow(Date.now());
      if (dayjs(target).isAfter(Date.now())) return;
      clearInterval(timer);
      end();
    }, second);
    return () => clearInterval(timer);
  }, [target, end]);
  return timeUntil(target, now);
}
