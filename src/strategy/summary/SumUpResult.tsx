/** A summary that was written. */
export const SumUpResult = (_: { label: string; value?: string | null }) => null;
