import { crashReporting } from '@/platform/crashReporting';
import { errorText } from '@/ui/errorText';
import { UnauthorizedError } from './errors';

/**
 * The error of a step that failed, in the user's language: the step's name, then the cause. The end of the login is no
 * failure of the step.
 */
export const stepError = (step: string, cause: unknown) =>
  cause instanceof UnauthorizedError ? cause : new Error(`${step}${errorText(cause)}`, { cause });

/** Ends a step that runs in the background: the user is not told, the developer is. */
export const giveUp = (error: unknown) => {
  console.warn(errorText(error));
  crashReporting.capture(error);
};
