import { useEffect, useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { _useVideoStatus as useVideoStatus } from '../player/useVideoStatus';
import { useTrackerSession } from '../tracker/useTrackerSession';

const step = 500;

/** Where the recording stands, in milliseconds since 1970. `onStep` runs with each step while it plays. */
export const usePlaybackClock = (onStep: () => void) => {
  const time = useVideoStatus((status) => status.time);
  const rate = useVideoStatus((status) => status.rate);
  const isPlaying = useVideoStatus((status) => status.isPlaying);
  const { setPlaybackTime } = useTrackerSession();
  const [clock, setClock] = useState(time.startOf('second').valueOf());

  useEffect(() => setClock(time.startOf('second').valueOf()), [time]);
  useEffect(() => setPlaybackTime(clock), [clock, setPlaybackTime]);

  const begin = usePersistFn(() => setClock(time.startOf('second').valueOf()));
  const move = usePersistFn(() => {
    onStep();
    setClock((now) => now + rate * step);
  });
  useEffect(() => {
    if (!isPlaying) return;
    // A recording always starts at the chosen time, also after a pause.
    begin();
    const timer = setInterval(move, step);
    return () => clearInterval(timer);
  }, [isPlaying, begin, move]);
  return clock;
};
