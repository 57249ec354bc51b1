import { createContext, type ReactNode, useMemo, useRef } from 'react';
import type { SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

/** A row that can be asked to slide back; a row that has left the screen ignores it. */
export type SwipeRow = Pick<SwipeableMethods, 'close'>;

interface SwipeRows {
  closeAll: () => void;
  setCurrentOpenSwipeable: (row: SwipeRow) => void;
}

export const SwipeActionContext = createContext<SwipeRows>({
  closeAll: () => {},
  setCurrentOpenSwipeable: () => {},
});

/** Lets one `SwipeAction` at a time stay open among those inside. */
export function SwipeActionProvider({ children }: { children?: ReactNode }) {
  const open = useRef<SwipeRow>(null);
  const rows = useMemo<SwipeRows>(
    () => ({
      closeAll: () => open.current?.close(),
      setCurrentOpenSwipeable: (row) => {
        if (open.current !== row) open.current?.close();
        open.current = row;
      },
    }),
    [],
  );
  return <SwipeActionContext value={rows}>{children}</SwipeActionContext>;
}
