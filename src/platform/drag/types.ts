/**
 * Told when a finger or the mouse takes hold and lets go.
 */
export interface DragListener {
  onBegin: () => void;
  onEnd: () => void;
}
