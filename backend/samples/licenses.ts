/*
 * Builds sample certificates and their alerts by shop. `day` turns an offset into a date,
 * `license` fills in the same papers with the end dates it is given, and `alert` packs one
 * warning. All of it is worked out when the module loads, so a process that runs past midnight
 * keeps the dates of the day it started.
 */
import dayjs from 'dayjs';

/** A day relative to today. */
const day = (offset: number) => dayjs().add(offset, 'day').format('YYYY-MM-DD');

/**
 * Without a business end date, `license` writes 9999-12-31 and sets that certificate's
 * `inconsistency` to true; without a food end date it takes 900 days from now.
 */
export interface ShopLicense {
  businessLicense?: Record<string, unknown>;
  foodBusinessLicense?: Record<string, unknown>;
  legalPersonInfo?: Record<string, unknown>;
}

export interface LicenseRecord {
  /**
   * Not derived from the certificates: shop 1001 has `day(10)` in both its alert and its license,
   * and the two have to be changed together.
   */
  alerts: { alarmType: string; localDate: string; limitDate: string }[];
  license: ShopLicense | null;
  status: 'AUDITING' | 'PASS';
}

/** Photos are paths on this server. */
const license = (ends: { business?: string; food?: string } = {}): ShopLicense => ({
  businessLicense: {
    id: 71,
    image: '/samples/business-licence.svg',
    name: '示例餐饮管理有限公司',
    type: '有限责任公司',
    code: '91310000MA1FL0000X',
    registrationDate: '2009-03-12',
    startDate: '2009-03-12',
    endDate: ends.business ?? '9999-12-31',
    inconsistency: !ends.business,
    address: '上海市黄浦区南京东路100号',
  },
  foodBusinessLicense: {
    id: 72,
    image: '/samples/food-licence.svg',
    code: 'JY23101010000000',
    registrationDate: '2022-06-01',
    startDate: '2022-06-01',
    endDate: ends.food ?? day(900),
    inconsistency: false,
  },
  legalPersonInfo: {
    idCardFront: '/samples/id-card.svg',
    idCardBack: '/samples/id-card-back.svg',
    idCardFrontInHand: '/samples/id-card-in-hand.svg',
    idCardBackInHand: '/samples/id-card-in-hand.svg',
    name: '王芳',
    idCarNo: '310101198803121234',
    phone: '13800010001',
  },
});

/**
 * Both dates are strings, so swapping them compiles. The limit may fall before, on or after
 * `localDate`: shop 1002 has 30 against 40 days for its contract, but -1 against -5 for its food
 * certificate.
 */
const alert = (alarmType: string, localDate: string, limitDate: string) => ({
  alarmType,
  localDate,
  limitDate,
});

/** What the main service holds of each shop's certificates; of a shop without an entry it holds nothing. */
export const licenses: Record<string, LicenseRecord> = {
  1001: {
    alerts: [alert('BUSINESS_LICENSE', day(10), day(10))],
    license: license({ business: day(10) }),
    status: 'PASS',
  },
  1002: {
    alerts: [alert('FOOD_BUSINESS_LICENSE', day(-5), day(-1)), alert('CONTRACT', day(40), day(30))],
    license: license({ food: day(-5) }),
    status: 'PASS',
  },
  1003: {
    alerts: [alert('INCONSISTENCY', day(-2), day(3))],
    license: license(),
    status: 'PASS',
  },
  1004: {
    alerts: [alert('BUSINESS_LICENSE', day(4), day(2))],
    license: license({ business: day(4) }),
    status: 'AUDITING',
  },
  1005: { alerts: [], license: license(), status: 'PASS' },
  1007: {
    alerts: [alert('FOOD_BUSINESS_LICENSE', day(25), day(20))],
    license: license({ food: day(25) }),
    status: 'PASS',
  },
  1008: {
    alerts: [alert('FOOD_BUSINESS_LICENSE', day(20), day(15))],
    license: license({ food: day(20) }),
    status: 'PASS',
  },
};
