import { useCallback, useState } from 'react';
import { useIsGone } from './useIsGone';

type Update<State> = Partial<State> | ((previous: State) => Partial<State>);

const isRecord = (value: unknown): value is object =>
  Object.prototype.toString.call(value) === '[object Object]';

/** A state whose updates change only the fields they name, and count no more once the holder is gone. */
export function useStateUpdate<State>(initial: State | (() => State)) {
  const [state, setState] = useState(initial);
  const isGone = useIsGone();
  const update = useCallback(
    (next: Update<State>) => {
      if (isGone.current) return;
      setState((previous) => {
        const value = typeof next === 'function' ? next(previous) : next;
        return isRecord(previous) ? { ...previous, ...value } : (value as State);
      });
    },
    [isGone],
  );
  return [state, update] as const;
}
