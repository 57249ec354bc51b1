import { useEffect, useRef, useState } from 'react';
import type { SelfWorksheet } from '../types';

/** For so many ms a thumb on its way still aims at the row that was there. */
const reactionTime = 400;

/** Whether a change of the worksheet has just taken rows away, so that others moved up under the user's thumb. */
export const useRowsMoved = (worksheet: SelfWorksheet | undefined, count: number) => {
  const [isMoved, setMoved] = useState(false);
  const before = useRef({ worksheet, count });
  useEffect(() => {
    if (before.current.worksheet !== worksheet && count < before.current.count) setMoved(true);
    before.current = { worksheet, count };
  }, [worksheet, count]);
  useEffect(() => {
    if (!isMoved) return;
    const timer = setTimeout(() => setMoved(false), reactionTime);
    return () => clearTimeout(timer);
  }, [isMoved]);
  return isMoved;
};
