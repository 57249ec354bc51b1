import { useRef, useState } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { measureBar, useDropdownConfig } from './config';
import type { BarPlace } from './framePlace';

/** Whether a title's panel is open, and the press that opens it; the panel counts as open until `open` settles. */
export function useBarPanel(open: (place: BarPlace) => Promise<unknown>) {
  const config = useDropdownConfig();
  const [active, setActive] = useState(false);
  const isOpen = useRef(false);
  const press = usePersistFn(() => {
    measureBar(config, async (place) => {
      // Two quick presses on a busy phone are both heard before the first panel covers the bar.
      if (isOpen.current) return;
      isOpen.current = true;
      setActive(true);
      try {
        await open(place);
      } finally {
        isOpen.current = false;
        setActive(false);
      }
    });
  });
  return [active, press] as const;
}
