// The package as a whole is larger than the repair app's own code.
import debounce from 'es-toolkit/compat/debounce';
import { useEffect, useMemo } from 'react';
import { usePersistFn } from './usePersistFn';

interface Options {
  leading?: boolean;
  /** The longest that further calls can put a waiting call off, in milliseconds; `wait` when absent. */
  maxWait?: number;
  trailing?: boolean;
  /** The end of the component runs a waiting call at once. */
  runsAtEnd?: boolean;
}

/** A burst of calls runs once, with the arguments of the last of them, after it has ended. */
export const lastOfBurst: Options = { maxWait: Number.POSITIVE_INFINITY };

/**
 * Runs the function given last `wait` ms after the first call of a burst, with the arguments of the latest one.
 * A redraw neither drops a waiting call nor starts a new burst; the end of the component drops it without `runsAtEnd`.
 */
export default function useDebounce<Args extends unknown[]>(
  fn: (...args: Args) => unknown,
  wait: number,
  { leading = false, maxWait = wait, trailing = true, runsAtEnd = false }: Options = {},
) {
  const latest = usePersistFn(fn);
  const debounced = useMemo(
    () => debounce((...args: Args) => latest(...args), wait, { leading, maxWait, trailing }),
    [latest, wait, leading, maxWait, trailing],
  );
  useEffect(
    () => () => {
      if (runsAtEnd) debounced.flush();
      else debounced.cancel();
    },
    [debounced, runsAtEnd],
  );
  return usePersistFn((...args: Args) => {
    debounced(...args);
  });
}
