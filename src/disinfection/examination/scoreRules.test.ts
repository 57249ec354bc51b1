/*
 * Pins the wording of scores for the four pairings of judged or scored items with added or
 * deducted points. The first table checks what the two buttons say, the second what a report says
 * and whether it counts as bad. Rows are built by spreading the small bases below, so each one
 * shows just what differs.
 */
import type { DisinfectionCheckItem } from '../types';
import { resultOf, scoreTitles } from './scoreRules';

const judge = { id: 1, itemType: 'JUDGE' } as const;
const score = { id: 1, itemType: 'SCORE' } as const;
const add = { scoreType: 'ADD_SCORE', scoreMax: 10 } as const;
const reduce = { scoreType: 'REDUCE_SCORE', scoreMax: 5, scoreMin: -5 } as const;

// A scored item says 打分 until it is marked down: 6 of 10 gives 6分, 10 of 10 does not. A deduction
// of all 5 points counts only with qualified false.
test.each<[DisinfectionCheckItem, string, string]>([
  [{ ...judge, ...add }, '不合格', '合格'],
  [{ ...judge, ...add, scoreMax: 0, reportDisplayScore: true }, '不合格', '合格'],
  [{ ...judge, ...add, reportDisplayScore: true }, '不合格（0分）', '合格（10分）'],
  [{ ...judge, ...reduce, reportDisplayScore: true }, '不合格（扣5分）', '合格（不扣分）'],
  [{ ...score, ...add }, '打分', '合格（10分）'],
  [{ ...score, ...add, itemScore: 6, qualified: false }, '6分', '合格（10分）'],
  [{ ...score, ...add, itemScore: 10, qualified: false }, '打分', '合格（10分）'],
  [{ ...score, ...reduce, itemScore: 3, qualified: false }, '扣3分', '合格（不扣分）'],
  [{ ...score, ...reduce, itemScore: 5, qualified: false }, '扣5分', '合格（不扣分）'],
  [{ ...score, ...reduce, itemScore: 5, qualified: true }, '打分', '合格（不扣分）'],
])('%j offers %s and %s', (item, fail, pass) => {
  expect(scoreTitles(item)).toEqual({ fail, pass });
});

// Deductions are read by size, so -5 becomes 扣5分. A missing score counts as 0, which is bad where
// points are added.
test.each<[DisinfectionCheckItem, string, boolean]>([
  [{ ...judge, ...add, qualified: true, itemScore: 10 }, '合格', false],
  [{ ...judge, ...add, qualified: false, itemScore: 0, reportDisplayScore: true }, '不合格(0分)', true],
  [{ ...judge, ...reduce, qualified: false, itemScore: -5 }, '不合格(扣5分)', true],
  [{ ...judge, ...reduce, qualified: true, itemScore: 5 }, '合格(不扣分)', false],
  [{ ...score, ...add, itemScore: 6 }, '6分(满分10分)', true],
  [{ ...score, ...add, itemScore: 10 }, '合格(10分)', false],
  [{ ...score, ...add }, '0分(满分10分)', true],
  [{ ...score, ...reduce, itemScore: 0 }, '合格(不扣分)', false],
  [{ ...score, ...reduce, itemScore: 3 }, '扣3分', true],
  [{ ...score, ...reduce, itemScore: 5, qualified: false }, '扣5分', true],
])('a report says of %j: %s', (item, text, isBad) => {
  expect(resultOf(item)).toEqual({ text, isBad });
});
