import type { ReactNode } from 'react';
import { type Callbacks, successHandler } from '@/ui/callbacks';
import { errorText } from '@/ui/errorText';
import { logFailure } from './logFailure';
import { mountRootLayer } from './rootLayer';
import type { OverlayHandle } from './rootOverlay';

/** The answer of a root overlay: what was called, and which way it was closed. */
export interface ModalResult {
  errMsg: string;
  confirm: boolean;
  cancel: boolean;
}

/** Tells a caller that its overlay cannot be shown, and returns the record to reject with. */
export function overlayFailure<Result>(name: string, { fail }: Callbacks<Result>, error: unknown) {
  logFailure(name, error);
  const failure = { errMsg: `${name} fail:${errorText(error)}` };
  fail?.(failure);
  return failure;
}

/**
 * Opens a root overlay for one answer. The first `answer` removes it, tells `success` and `complete`, then resolves;
 * later ones do nothing. An overlay that cannot be drawn tells `fail` and rejects.
 */
export function openRootOverlay<Result>(
  name: string,
  callbacks: Callbacks<Result>,
  draw: (answer: (result: Result) => void) => ReactNode,
): Promise<Result> {
  return new Promise((resolve, reject) => {
    let handle: OverlayHandle | undefined;
    let isAnswered = false;
    const answer = (result: Result) => {
      if (isAnswered) return;
      isAnswered = true;
      handle?.destroy();
      try {
        successHandler(callbacks)(result);
      } finally {
        resolve(result);
      }
    };
    try {
      handle = mountRootLayer(draw(answer));
    } catch (error) {
      reject(overlayFailure(name, callbacks, error));
    }
  });
}
