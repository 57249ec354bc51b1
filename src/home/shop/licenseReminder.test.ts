/*
 * Pins the exact wording that `licenseReminder` builds from a list of alerts and a given time:
 * three cases feed one table.
 */
import dayjs from 'dayjs';
import type { LicenseAlert } from '@/archives/license/alerts';
import { licenseReminder } from './licenseReminder';

const contract: LicenseAlert = { alarmType: 'CONTRACT', localDate: '2027-01-20', limitDate: '2027-02-01' };
const license: LicenseAlert = {
  alarmType: 'BUSINESS_LICENSE',
  localDate: '2027-01-01',
  limitDate: '2027-01-09',
};

test.each<[string, LicenseAlert[], string]>([
  [
    'what expires and what has expired, with the first dates',
    [contract, license],
    '门店合同即将到期/营业执照过期（到期时间2027年01月01日）请于2027年01月09日之前更新完成，否则将有闭店的风险。',
  ],
  [
    'a renewal that is late, whatever else',
    [contract, { ...license, limitDate: '2027-01-01' }],
    '门店证照更新未按时完成（到期时间2027年01月01日），可能会造成闭店，请尽快更新。',
  ],
  [
    'no date that is missing',
    [{ alarmType: 'INCONSISTENCY', localDate: undefined }],
    '门店三证不一致请尽快更新完成，否则将有闭店的风险。',
  ],
])('the reminder names %s', (_, alerts, text) => {
  // At 2 January the contract of the 20th is still ahead and the licence of the 1st is past, so
  // both labels occur in one text.
  expect(licenseReminder(alerts, dayjs('2027-01-02T09:00:00'))).toBe(
    `${text}如已完成更新，请耐心等待审核结果。`,
  );
});
