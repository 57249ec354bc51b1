import { useCallback, useRef } from 'react';

/**
 * Runs each named step of a screen's work until the service has taken it: the next press goes on with the rest, when
 * a later step was refused or the user was elsewhere as the answer came.
 */
export const useStepsOnce = () => {
  const taken = useRef(new Set<string>());
  return useCallback(async (name: string, step: () => Promise<unknown>) => {
    if (taken.current.has(name)) return;
    await step();
    taken.current.add(name);
  }, []);
};
