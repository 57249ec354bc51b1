/*
 * Checks that the dot of a worksheet under review follows what is left to review, until the time
 * for it has run out.
 */
import type { StrategyCheckItem } from '../task/records';
import { dotOf } from './modes';

const item = (reviewed: boolean, type = 'MANUAL_JUDGMENT') =>
  ({ reviewed, reviewItemSnap: { type } }) as StrategyCheckItem;

test.each<[string, StrategyCheckItem[]]>([
  ['bg-pending', [item(true), item(false)]],
  ['bg-success', [item(true), item(false, 'NO_REVIEWS_NEEDED')]],
])('a worksheet under review has a dot of %s', (dot, items) => {
  const worksheet = { id: 1, data: [{ id: 1, data: items }] };
  expect(dotOf(worksheet, 'REVIEW')).toBe(dot);
  // The time is looked at before the items, so both rows end alike.
  expect(dotOf({ ...worksheet, reviewExpiredTime: '2020-01-01 00:00:00' }, 'REVIEW')).toBe('bg-required');
});
