import { useInsets } from './useInsets';
import { useWindowHeight } from './useWindowHeight';

/** The window's height without the phone's own bars at the edges named. */
export function useSafeHeight({ top = true, bottom = true }: { top?: boolean; bottom?: boolean } = {}) {
  const height = useWindowHeight();
  const insets = useInsets();
  return height - (top ? insets.top : 0) - (bottom ? insets.bottom : 0);
}
