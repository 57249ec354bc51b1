import { useLayoutEffect, useState } from 'react';
import { useAppState } from '@/shell/hooks/useAppState';
import { watchLogin } from '@/shell/loginEnd';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/**
 * Does what a field does when it is left, also when it goes with its row or screen, or the user turns to another app,
 * for which a phone with little memory ends this one: no field tells of that.
 */
export const useLeaving = (leave: () => void) => {
  const [hasLoginEnded] = useState(watchLogin);
  const leaveUnasked = usePersistFn(() => {
    if (!hasLoginEnded()) leave();
  });
  useLayoutEffect(() => leaveUnasked, [leaveUnasked]);
  useAppState(
    usePersistFn((state) => {
      if (state === 'background') leaveUnasked();
    }),
  );
};
