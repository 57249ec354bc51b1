import { useEffect, useRef } from 'react';

/** Tells work that ends late whether the component that began it has been removed. */
export function useIsGone() {
  const isGone = useRef(false);
  useEffect(() => {
    isGone.current = false;
    return () => {
      isGone.current = true;
    };
  }, []);
  return isGone;
}
