/*
 * Makes up the oil log of a shop for both generations of the app: first the months that have
 * records, then the days of one month. Nothing is stored; each answer is computed from the date,
 * the shop and the position of a cylinder, so past days read the same each time.
 */
import dayjs from 'dayjs';
import { body, give, service } from '../service';

export const routes = service();

interface Month {
  vestingYear: number;
  vestingMonth?: number;
  shopId: string;
}

const cylinders = [
  'THREE_SINGLE_BIG',
  'ONE_DOUBLE_LEFT',
  'ONE_DOUBLE_RIGHT',
  'ONE_SINGLE_BIG',
  'TWO_DOUBLE_LEFT',
  'TWO_DOUBLE_RIGHT',
  'TWO_SINGLE_BIG',
];
/**
 * Taken in turn by day; the gap leaves day 3, and every fourth day after it, without a manager.
 */
const managers = ['王芳', '欧阳雪莲（代理值班经理）', undefined, '刘洋'];

/** The oil is changed every fifth day, and on the first not yet due. */
const statusOn = (day: number, position: number) => {
  if (day === 1) return 'NONEED';
  // The position shifts the change day: the first cylinder is due on day 5, the second on day 4.
  return (day + position) % 5 ? 'NORMAL' : 'CHANGE';
};

const firstDayOf = (year: number, month: number) => `${year}-${String(month).padStart(2, '0')}-01`;

const hasBegun = (year: number, month: number) => !dayjs(firstDayOf(year, month)).isAfter(dayjs());

for (const prefix of ['/qv-api', '/jx-api']) {
  routes.post(`${prefix}/common/selfShopOilLog/queryShopOilMonths`, async (c) => {
    const { vestingYear } = await body<Month>(c, 'vestingYear', 'shopId');
    const months = Array.from({ length: 12 }, (_, index) => index + 1);
    const isKept = vestingYear >= dayjs().year() - 1;
    // Future years pass `isKept`, but their months have not begun and drop out.
    return give(c, isKept ? months.filter((month) => hasBegun(vestingYear, month)) : []);
  });

  routes.post(`${prefix}/common/selfShopOilLog/queryShopOilMonthLogsDetail`, async (c) => {
    const {
      vestingYear,
      vestingMonth = 1,
      shopId,
    } = await body<Month>(c, 'vestingYear', 'vestingMonth', 'shopId');
    // A small shop has four cylinders.
    const held = cylinders.slice(0, shopId === '1002' ? 7 : 4);
    const month = dayjs(firstDayOf(vestingYear, vestingMonth));
    // The current month ends today, so no day lies in the future.
    const lastDay = month.isSame(dayjs(), 'month') ? dayjs().date() : month.daysInMonth();
    const details = Array.from({ length: lastDay }, (_, index) => ({
      vestingDay: index + 1,
      // On the seventh the shop was closed.
      oilCylinders:
        index === 6
          ? []
          : held.map((oilCylinderName, position) => ({
              oilCylinderName,
              status: statusOn(index + 1, position),
              dutyManager: managers[index % managers.length],
            })),
    }));
    return give(c, { details, oilCylinderTypes: held });
  });
}
