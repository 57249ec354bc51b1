import type { DragListener } from './types';

/** A browser tells of no drags, only of fingers and the mouse. */
export const dragHandlers = ({ onBegin, onEnd }: DragListener) => {
  const ofMouse = (listener: () => void) => (event: { nativeEvent: { pointerType: string } }) => {
    if (event.nativeEvent.pointerType === 'mouse') listener();
  };
  return {
    onTouchStart: onBegin,
    onTouchEnd: onEnd,
    onTouchCancel: onEnd,
    onPointerDown: ofMouse(onBegin),
    onPointerUp: ofMouse(onEnd),
    onPointerLeave: ofMouse(onEnd),
  };
};
