import type { HomeTaskTypeRow } from '@/home/supervisor/homeTaskTypes';
import { countText } from '@/task/countText';

/** Counts as the schedule shows them, by their fields; one above 99 is a text. */
export type ShownCounts = Partial<Record<string, number | string>>;

const capped = (count: number) => (count > 99 ? countText(count) : count);

/** The counts of the rows that the user may see, capped, and their sum as `dayTaskCountSum`. */
export const computedTaskCountSum = (
  counts: Partial<Record<string, number>> | null | undefined,
  rows: readonly HomeTaskTypeRow[] | undefined,
): ShownCounts | undefined => {
  if (!rows?.length) return undefined;
  const shown: ShownCounts = { ...counts };
  let sum = 0;
  for (const { field, queryType, permission } of rows) {
    if (!permission || queryType === 'ALL' || !field) continue;
    const count = counts?.[field] || 0;
    shown[field] = capped(count);
    sum += count;
  }
  return { ...shown, dayTaskCountSum: capped(sum) };
};
