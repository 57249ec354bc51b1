import { useEffect, useRef } from 'react';

/** Counts the whole seconds since the component was first shown. The cell itself is returned: reading it
 * gives the count of that moment and redraws nothing. */
export function useStayPageTime() {
  const stayTime = useRef(0);
  useEffect(() => {
    const timer = setInterval(() => {
      stayTime.current += 1;
    }, 1000);
    return () => {
      clearInterval(timer);
      stayTime.current = 0;
    };
  }, []);
  return { stayTime };
}
