/** An error whose text names the step that failed, followed by the cause. */
export const failure = (step: string, cause: unknown) =>
  new Error(`${step}${cause instanceof Error ? cause.message : cause}`, { cause });
