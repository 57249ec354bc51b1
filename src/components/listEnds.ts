/** The rules by which lists end, for `getNextPageParam`. Pages are lists of rows, and count from 1. */

/** A page with fewer rows than `count` is the last one. */
export const untilFewerThan = (count: number) => (last: readonly unknown[], pages: readonly unknown[]) =>
  last.length < count ? undefined : pages.length + 1;

/** An empty page is the last one. */
export const untilEmpty = untilFewerThan(1);
