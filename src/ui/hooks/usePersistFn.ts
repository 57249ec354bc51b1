import { useLayoutEffect, useRef, useState } from 'react';

/** A function of fixed identity that calls the one given last; without one it does nothing. */
export function usePersistFn<Args extends unknown[], Result>(fn: ((...args: Args) => Result) | undefined) {
  const latest = useRef(fn);
  useLayoutEffect(() => {
    latest.current = fn;
  });
  const [persistent] = useState(
    () =>
      (...args: Args) =>
        latest.current?.(...args),
  );
  return persistent;
}
