import dayjs from 'dayjs';
import type { ItemStatus } from './useRecognizeResult';

/** When the shop's day ends: as it closes, or at midnight when that is not known. */
const endOfToday = (closeTimes: string) => {
  const [, hour, minute] = /^(\d{2}):(\d{2})$/.exec(closeTimes) ?? [];
  const today = dayjs().startOf('day');
  return hour && minute ? today.hour(Number(hour)).minute(Number(minute)) : today.add(1, 'day');
};

/** How a product that expires at `expireDate` stands, measured by the shop's day. */
export const expiryStatus = (expireDate: number | undefined, closeTimes: string): ItemStatus => {
  if (!expireDate) return '';
  const expiry = dayjs(expireDate).startOf('second');
  const now = dayjs();
  const end = endOfToday(closeTimes);
  if (expiry.isBefore(now)) return 'OUTDATED';
  if (expiry.isAfter(now) && expiry.isBefore(end)) return 'TODAYOUTDATE';
  return expiry.isAfter(end) ? 'NORMAL' : '';
};
