import type { ReactNode } from 'react';
import { type OverlayLayer, type ShowOptions, showOverlay } from './showOverlay';

/** What an overlay's view does with its caller's promise. Only the first answer counts. */
export interface OverlayAnswer<Result> {
  resolve(result: Result): void;
  reject(reason: unknown): void;
  /** Takes the view away. */
  remove(): void;
}

/** Answers that the user has turned away, by an error without a message. */
export const turnAway = ({ reject }: Pick<OverlayAnswer<unknown>, 'reject'>) => reject(new Error(''));

export interface OverlayOptions<Result> extends Pick<ShowOptions, 'outlivesLogin' | 'outlivesScreen'> {
  draw: (answer: OverlayAnswer<Result>) => ReactNode;
  /** Answers for a user who can do so no more: the view is gone. Without it the caller then hears nothing. */
  onDismiss?: (answer: OverlayAnswer<Result>) => void;
  /** Told that the view is gone. */
  onClosed?: () => void;
  /** The reason to reject with when the view cannot be drawn. */
  asFailure?: (error: unknown) => unknown;
}

/**
 * Opens a view in a layer for one answer. The moment of removal is the view's: it may still slide out. An overlay that
 * cannot be drawn rejects.
 */
export function openOverlay<Result>(
  layer: OverlayLayer,
  { draw, onDismiss, onClosed, asFailure = (error) => error, ...lasting }: OverlayOptions<Result>,
) {
  return new Promise<Result>((resolve, reject) => {
    const fail = (error: unknown) => {
      try {
        reject(asFailure(error));
      } catch (failure) {
        // What a callback throws here would take the whole app with it.
        reject(failure);
      }
    };
    let remove = () => {};
    const answer = { resolve, reject, remove: () => remove() };
    const onRemoved = () => {
      // An answer given in the same turn still counts.
      queueMicrotask(() => onDismiss?.(answer));
      onClosed?.();
    };
    try {
      remove = showOverlay(layer, draw(answer), { onRemoved, onFailure: fail, ...lasting });
    } catch (error) {
      fail(error);
    }
  });
}
