import type { ReactNode } from 'react';
import { type Callbacks, successHandler } from '@/ui/callbacks';
import { errorText } from '@/ui/errorText';
import { logFailure } from './logFailure';
import { type OverlayAnswer, type OverlayOptions, openOverlay } from './openOverlay';
import { rootLayer } from './rootLayer';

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
 * Opens an overlay over the whole app for one answer. The first `answer` removes it, tells `success` and `complete`,
 * then resolves; one without a result says `canceled`. An overlay that cannot be drawn tells `fail` and rejects.
 */
export function openRootOverlay<Result>(
  name: string,
  callbacks: Callbacks<Result>,
  canceled: Result,
  draw: (answer: (result?: Result) => void) => ReactNode,
  lasting: Pick<OverlayOptions<Result>, 'outlivesScreen'> = {},
) {
  let isAnswered = false;
  const give = ({ resolve, remove }: OverlayAnswer<Result>, result = canceled) => {
    if (isAnswered) return;
    isAnswered = true;
    remove();
    try {
      successHandler(callbacks)(result);
    } finally {
      resolve(result);
    }
  };
  return openOverlay<Result>(rootLayer, {
    ...lasting,
    draw: (answer) => draw((result) => give(answer, result)),
    onDismiss: give,
    asFailure: (error) => {
      isAnswered = true;
      return overlayFailure(name, callbacks, error);
    },
  });
}
