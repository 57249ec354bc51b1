import { useCallback, useEffect, useRef, useState } from 'react';

/**
 * The one showing of a popup that was mounted for an answer: it slides in after the first drawing, and while it
 * slides out again, `isOver` says that its presses do not count any more.
 */
export function useSingleShow() {
  const [visible, setVisible] = useState(false);
  useEffect(() => setVisible(true), []);
  const isOver = useRef(false);
  const hide = useCallback(() => {
    isOver.current = true;
    setVisible(false);
  }, []);
  return { visible, isOver, hide };
}
