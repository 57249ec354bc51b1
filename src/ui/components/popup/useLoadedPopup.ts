import { useCallback, useRef, useState } from 'react';
import { useInSight } from '../tabs/Sight';

/**
 * For a popup that opens with what a press has loaded, which it keeps while it slides away. Of several presses the
 * latest counts, and none of them opens the popup over something else.
 */
export function useLoadedPopup<Data>() {
  const isInSight = useInSight();
  const [data, setData] = useState<Data>();
  const [isOpen, setOpen] = useState(false);
  const latest = useRef<Promise<Data>>(undefined);
  const openWith = useCallback(
    async (loading: Promise<Data>) => {
      latest.current = loading;
      const loaded = await loading;
      if (latest.current !== loading || !isInSight()) return;
      setData(loaded);
      setOpen(true);
    },
    [isInSight],
  );
  return { data, openWith, popup: { visible: isOpen, onClose: () => setOpen(false) } };
}
