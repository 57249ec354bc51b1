import type { DragListener } from './types';

/** The properties by which a scroll view tells when the finger that moves it comes and goes. */
export const dragHandlers = ({ onBegin, onEnd }: DragListener) => ({
  onScrollBeginDrag: onBegin,
  onScrollEndDrag: onEnd,
});
