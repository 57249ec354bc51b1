import type { ExpirationTimeEntry, ValidityDto } from '@/task/types';
import { identifyRows, productChip, rowLook } from './identifyRows';

const instant = '2024-05-01T12:00:00Z';
const product = (facts: Partial<ValidityDto>): ValidityDto => ({ taskItemId: 1, content: '鸡翅', ...facts });
const recorded = (facts: Partial<ExpirationTimeEntry>) =>
  identifyRows(product({ expirationTimes: [{ instant, ...facts }] }));

test.each([
  [{ status: 'VALID' }, '效期正常', '#3DB86D', '#F5F5F5', 'complete'],
  [{ status: 'VALID', imageId: 'crop' }, '效期正常', '#3DB86D', '#F5F5F5', 'complete'],
  [{ status: 'TODAY_PAST_DUE' }, '今日过期', '#FBA238', '#fff8ef', 'dqp-warn'],
  [{ status: 'PAST_DUE' }, '已过期', '#EA0000', '#fef2f2', 'dqp-error'],
  [{ status: 'PAST_DUE', imageId: 'scrap' }, '已过期且已处理', '#3DB86D', '#fef2f2', undefined],
  [{}, undefined, undefined, undefined, 'dqp-warn'],
] as const)('a recorded time with %j reads "%s"', (facts, label, color, backgroundColor, icon) => {
  const [row] = recorded(facts);
  expect(row && rowLook(row)).toEqual({ label, color, backgroundColor, icon, time: '2024/05/01 20:00' });
});

test('scanned times follow the recorded ones, and may lack a date', () => {
  const scanned = { boomName: '鸡翅', success: false };
  const rows = identifyRows(product({ expirationTimes: [{ instant, status: 'VALID' }] }), [scanned]);
  expect(rows.map((row) => rowLook(row).time)).toEqual(['2024/05/01 20:00', '请核对识别结果']);
  expect(productChip(product({}), rows)).toBe('待识别');
});

test.each([
  [{}, '待识别'],
  [{ expirationTimes: [{ instant }] }, undefined],
  [{ status: 'STOCKOUT' }, '缺货'],
  [{ status: 'UNSOLD', expirationTimes: [{ instant }] }, '未售'],
] as const)('a product with %j is marked "%s"', (facts, chip) => {
  const schema = product(facts as Partial<ValidityDto>);
  expect(productChip(schema, identifyRows(schema))).toBe(chip);
});
