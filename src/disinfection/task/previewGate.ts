import { scoredItemsOf } from '../scoredSheets';
import type { DisinfectionWorksheet } from '../types';

/** What the worksheets still lack for a report. */
export const countUnfilled = (sheets: DisinfectionWorksheet[]) => {
  const unfilled = sheets.flatMap(scoredItemsOf).filter(({ hasFillItem }) => !hasFillItem);
  return {
    unfilled: unfilled.length,
    necessary: unfilled.filter(({ accentedTermTags }) => accentedTermTags?.includes('NECESSARY')).length,
    /** Some worksheet would not count at all if what is open did not apply. */
    needsScore: sheets.some(
      (sheet) => !scoredItemsOf(sheet).some((item) => item.hasApply && item.hasFillItem),
    ),
  };
};
