import { usePersistFn } from '@/ui/hooks/usePersistFn';
import { useRunOnce } from '@/ui/hooks/useRunOnce';
import { measureBar, useDropdownConfig } from './config';
import type { BarPlace } from './framePlace';

/** Whether a title's panel is open, and the press that opens it; the panel counts as open until `open` settles. */
export function useBarPanel(open: (place: BarPlace) => Promise<unknown>) {
  const config = useDropdownConfig();
  // Two quick presses on a busy phone are both heard before the first panel covers the bar.
  const { isBusy, run } = useRunOnce();
  const press = usePersistFn(() => measureBar(config, (place) => void run(() => open(place))));
  return [isBusy, press] as const;
}
