import { crashReporting } from '@/platform/crashReporting';

const textOf = (cause: unknown) => (cause instanceof Error ? cause.message : String(cause));

/** The error of a step that failed, in the user's language: the step's name, then the cause. */
export const stepError = (step: string, cause: unknown) => new Error(`${step}${textOf(cause)}`, { cause });

/** Ends a step that runs in the background: the user is not told, the developer is. */
export const giveUp = (error: unknown) => {
  console.warn(textOf(error));
  crashReporting.capture(error);
};
