/*
 * Checks both wordings of a task's standing to its deadline against one table with dates relative
 * to now; each row feeds the same arguments to getDateStatusNode and getDateOldStatusNode.
 */
import dayjs from 'dayjs';
import { getDateOldStatusNode, getDateStatusNode } from './deadline';

/**
 * The 5 seconds make up for the time the test itself takes: without them a deadline 3 hours ahead
 * would already measure 2 whole hours.
 */
const from = (hours: number) => dayjs().add(hours, 'hour').add(5, 'second').toISOString();

test.each<[string, Parameters<typeof getDateStatusNode>, object, string, string]>([
  ['due in 90 minutes', [1, from(1.5)], { label: '剩余', unit: '小时', time: 1 }, '(剩余1小时)', '#378BFF'],
  ['due now', [1, from(0)], { label: '剩余', unit: '分钟', time: 0 }, '(剩余0分钟)', '#378BFF'],
  ['due in 10 days', [1, from(241)], { label: '', unit: '', time: 0 }, '', '#CCCCCC'],
  ['3 hours late', [1, from(-3.5)], { label: '延期', unit: '小时', time: 3 }, '(延期3小时)', '#FF7B29'],
  [
    'completed 2 days late',
    [3, from(-100), from(-50)],
    { label: '延期', unit: '天数', time: 2 },
    '(延期2天)',
    '#FF7B29',
  ],
  ['completed in time', [3, from(-50), from(-100)], { label: '如期完成' }, '(如期完成)', '#CCCCCC'],
  ['ended before', [4, from(3)], { label: '', unit: '小时', time: 3 }, '', '#378BFF'],
])('a routine task that is %s', (_, task, node, label, color) => {
  expect(getDateStatusNode(...task)).toEqual(node);
  expect(getDateOldStatusNode(...task)).toEqual({ label, color });
});
