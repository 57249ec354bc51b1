import { sumBy } from 'es-toolkit';
import type { CategoryStatistics, TaskStatistics } from '../task/records';

/** A share of 100; none of nothing is none. */
export const percentOrNone = (part = 0, whole = 0) => (whole ? (part / whole) * 100 : 0);

/** How much of a report has passed, by items or by categories as the system is configured. */
export const passRateOf = (
  { itemCount, qualifiedItemCount, categoryStatistics }: TaskStatistics,
  by?: string,
) => {
  if (by === 'item')
    return {
      rate: percentOrNone(qualifiedItemCount, itemCount),
      caption: `合格项${qualifiedItemCount ?? 0}/${itemCount ?? 0}`,
    };
  if (by !== 'category') return undefined;
  const categories = categoryStatistics ?? [];
  const isFull = ({ score, totalScore }: CategoryStatistics) => score === totalScore;
  const full = sumBy(categories, (category) => Number(isFull(category)));
  return {
    rate: percentOrNone(full, categories.length),
    caption: `合格分类${full}/${categories.length}`,
  };
};
