import type { DisinfectionWorksheetDetail } from '../types';

/** How much of a whole, in per cent; all of it where there is nothing. */
export const percentOrAll = (part: number | undefined, whole: number | undefined) =>
  Number(whole) ? (Number(part ?? 0) / Number(whole)) * 100 : 100;

/** How much of a report has passed: counted by check items, or by categories where the system says so. */
export const reportPassRate = (detail: DisinfectionWorksheetDetail, isByCategory: boolean) => {
  const [label, qualified = 0, total = 0] = isByCategory
    ? ['合格分类', detail.qualifiedCategoryCount, detail.categoryCount]
    : ['合格项', detail.qualifiedItemCount, detail.checkItemCount];
  return { rate: Math.round(percentOrAll(qualified, total)), counts: `${label} ${qualified}/${total}` };
};
