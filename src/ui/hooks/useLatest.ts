import { useLayoutEffect, useRef } from 'react';

/** The value of the last drawing, for work that goes on long after the one it started in. */
export function useLatest<Value>(value: Value) {
  const latest = useRef(value);
  useLayoutEffect(() => {
    latest.current = value;
  });
  return latest;
}
