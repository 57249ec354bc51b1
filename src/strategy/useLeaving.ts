import { useLayoutEffect, useState } from 'react';
import { watchLogin } from '@/shell/loginEnd';
import { usePersistFn } from '@/ui/hooks/usePersistFn';

/** Does what a field does when it is left, also when it goes with its row or screen: no field tells of that. */
export const useLeaving = (leave: () => void) => {
  const [hasLoginEnded] = useState(watchLogin);
  const goWithRow = usePersistFn(() => {
    if (!hasLoginEnded()) leave();
  });
  useLayoutEffect(() => goWithRow, [goWithRow]);
};
