import type { ReactNode } from 'react';

/** What an overlay's view does with its caller's promise. Only the first answer counts. */
export interface OverlayAnswer<Result> {
  resolve(result: Result): void;
  reject(reason: unknown): void;
  /** Takes the view away. A promise that is still open is then rejected with "cancel". */
  remove(): void;
}

/**
 * Opens a view for one answer: mounts it, settles the promise once, and leaves the moment of removal to the
 * view, which may still play its closing. `mount` is the layer's own call and returns the removal.
 */
export function openOverlay<Result>(
  mount: (view: ReactNode) => () => void,
  draw: (answer: OverlayAnswer<Result>) => ReactNode,
): Promise<Result> {
  return new Promise<Result>((resolve, reject) => {
    let unmount: (() => void) | undefined;
    let removed = false;
    const view = draw({
      resolve,
      reject,
      remove: () => {
        removed = true;
        unmount?.();
        unmount = undefined;
        // An answer given in the same turn still counts.
        queueMicrotask(() => reject('cancel'));
      },
    });
    unmount = mount(view);
    if (removed) unmount();
  });
}
