/*
 * Checks the pass rate of a report for both ways of counting, for no setting and for empty
 * figures.
 */
import { passRateOf, percentOrNone } from './rates';

const category = (id: number, score: number, totalScore: number) => ({ id, score, totalScore });

test('a report passes by items or by full categories, and nothing of nothing is no share', () => {
  // Category 2 has 8 of 10 points and so is not full, which leaves 2 of 3.
  const figures = {
    itemCount: 10,
    qualifiedItemCount: 8,
    categoryStatistics: [category(1, 10, 10), category(2, 8, 10), category(3, 5, 5)],
  };
  expect(passRateOf(figures, 'item')).toEqual({ rate: 80, caption: '合格项8/10' });
  expect(passRateOf(figures, 'category')?.rate.toFixed(2)).toBe('66.67');
  expect(passRateOf(figures, 'category')?.caption).toBe('合格分类2/3');
  expect(passRateOf(figures)).toBeUndefined();
  // No categories make 0 of 0, which has to give 0 and not NaN.
  expect(passRateOf({}, 'category')?.rate).toBe(0);
  expect(percentOrNone(0, 0)).toBe(0);
});
