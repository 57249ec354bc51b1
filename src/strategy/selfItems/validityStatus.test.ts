import type { ValidityDetail } from '../task/records';
import { validityLook } from './validityStatus';

test.each<[ValidityDetail, string, string, string]>([
  [{ status: 'VALID', imageId: 'crop' }, '效期正常', 'complete', '#3DB86D'],
  [{ status: 'PAST_DUE' }, '已过期', 'dqp-error', '#EA0000'],
  [{ status: 'PAST_DUE', imageId: 'scrap' }, '已过期且已处理', 'complete', '#3DB86D'],
])('a recorded time with %j reads "%s"', (detail, label, icon, color) => {
  expect(validityLook(detail)).toMatchObject({ label, icon, color });
});
