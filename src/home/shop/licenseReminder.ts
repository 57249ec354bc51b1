/*
 * Turns a shop's licence alerts into one sentence, led by the earliest dates among them.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { alertText, isOver, type LicenseAlert } from '@/archives/license/alerts';

const earliest = (days: (string | undefined)[]) => {
  // Missing days drop out first; the rest sort rightly as text because they are written year,
  // month, day. With no day left the result is undefined.
  const [first] = days.flatMap((day) => day || []).sort();
  return first && dayjs(first).format('YYYY年MM月DD日');
};

/** What a shop is told of its licences that expire, or whose renewal is late. */
export const licenseReminder = (alerts: LicenseAlert[], now?: Dayjs) => {
  const expiry = earliest(alerts.map(({ localDate }) => localDate));
  const expiryText = expiry ? `（到期时间${expiry}）` : '';
  // One late renewal is enough to replace the whole text, labels and limit included.
  if (alerts.some(({ limitDate }) => isOver(limitDate, now))) {
    return `门店证照更新未按时完成${expiryText}，可能会造成闭店，请尽快更新。如已完成更新，请耐心等待审核结果。`;
  }
  const limit = earliest(alerts.map(({ limitDate }) => limitDate));
  const labels = alerts.map((alert) => alertText(alert, now)).join('/');
  const limitText = limit ? `请于${limit}之前更新完成` : '请尽快更新完成';
  return `门店${labels}${expiryText}${limitText}，否则将有闭店的风险。如已完成更新，请耐心等待审核结果。`;
};
