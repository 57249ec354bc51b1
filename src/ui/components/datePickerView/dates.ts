import { twoDigits } from '@/ui/twoDigits';

/** The units of a date, in the order of the wheel's columns. */
export const COLUMN_SERIALIZE_TYPES = ['Y', 'M', 'D', 'h', 'm', 's'] as const;

export type DateUnit = (typeof COLUMN_SERIALIZE_TYPES)[number];

/** A date's units in local time; the month counts from 0. */
export type DateRecord = Record<DateUnit, number>;

export const isDate = (value: unknown): value is Date => value instanceof Date;

/** The units from the first letter to the second, both included. */
export function serializeMode(letters: string[]): DateUnit[] {
  const at = (letter = '') => COLUMN_SERIALIZE_TYPES.indexOf(letter as DateUnit);
  const [first, last = first] = letters;
  return COLUMN_SERIALIZE_TYPES.slice(at(first), at(last) + 1);
}

export const unitsOf = (mode: string) => serializeMode(mode.split('-'));

export const toDateObject = (date: Date): DateRecord => ({
  Y: date.getFullYear(),
  M: date.getMonth(),
  D: date.getDate(),
  h: date.getHours(),
  m: date.getMinutes(),
  s: date.getSeconds(),
});

/** The length of a month, which counts from 1. */
export const getMonthDays = (year: number, month: number) => {
  const days = new Date(2000, month, 0);
  days.setFullYear(year, month, 0);
  return days.getDate();
};

const whole = ({ Y, M }: DateRecord): DateRecordRange => ({
  Y: [Y, Y],
  M: [0, 11],
  D: [1, getMonthDays(Y, M + 1)],
  h: [0, 23],
  m: [0, 59],
  s: [0, 59],
});

type DateRecordRange = Record<DateUnit, [low: number, high: number]>;

interface Bounds {
  defaultMin: Date;
  defaultMax: Date;
  min?: Date | null;
  max?: Date | null;
}

/** The numbers that each unit's column may offer while the wheel stands on a value. */
export function getDateBoundary(
  value: Date,
  units: DateUnit[],
  { defaultMin, defaultMax, min, max }: Bounds,
): DateRecordRange {
  const V = toDateObject(value);
  const L = toDateObject(min ?? defaultMin);
  const H = toDateObject(max ?? defaultMax);
  const ranges = whole(V);
  // Whether the value stands on a bound in every coarser unit.
  let isLow = true;
  let isHigh = true;
  for (const unit of COLUMN_SERIALIZE_TYPES) {
    const [from, to] = ranges[unit];
    if (unit === 'Y') {
      ranges.Y = [L.Y, H.Y];
    } else if (unit === units[0]) {
      const [low, high] = [min ? L[unit] : from, max ? H[unit] : to];
      ranges[unit] = low >= high ? [from, to] : [low, high];
    } else {
      ranges[unit] = [isLow ? L[unit] : from, isHigh ? H[unit] : to];
    }
    isLow &&= unit === 'Y' ? V.Y === L.Y : V[unit] <= L[unit];
    isHigh &&= unit === 'Y' ? V.Y === H.Y : V[unit] >= H[unit];
  }
  return ranges;
}

export const clampDate = (date: Date, min: Date, max: Date) => {
  if (date < min) return min;
  return date > max ? max : date;
};

/** Ten years to either side of now; units that the mode does not show are taken whole. */
export function defaultBounds(mode: string): [Date, Date] {
  const [lower, upper] = [new Date(), new Date()];
  lower.setFullYear(lower.getFullYear() - 10);
  upper.setFullYear(upper.getFullYear() + 10);
  const shown = unitsOf(mode);
  const isHidden = (unit: DateUnit) => !shown.includes(unit);
  if (isHidden('s')) {
    lower.setSeconds(0);
    upper.setSeconds(59);
  }
  if (isHidden('m')) {
    lower.setMinutes(0);
    upper.setMinutes(59);
  }
  if (isHidden('h')) {
    lower.setHours(0);
    upper.setHours(23);
  }
  if (isHidden('D')) {
    lower.setDate(1);
    upper.setDate(getMonthDays(upper.getFullYear(), upper.getMonth() + 1));
  }
  if (isHidden('M')) {
    lower.setMonth(0);
    upper.setMonth(11);
  }
  return [lower, upper];
}

/** The date after the wheel was turned to these numbers, one for each unit; the month counts from 1. */
export function applySelection(value: Date, units: DateUnit[], selection: number[]) {
  const date = new Date(value);
  units.forEach((unit, at) => {
    const number = selection[at];
    if (number === undefined) return;
    const year = date.getFullYear();
    if (unit === 'Y') date.setFullYear(number);
    if (unit === 'M') date.setMonth(number - 1, Math.min(date.getDate(), getMonthDays(year, number)));
    if (unit === 'D') date.setDate(Math.min(number, getMonthDays(year, date.getMonth() + 1)));
    if (unit === 'h') date.setHours(number);
    if (unit === 'm') date.setMinutes(number);
    if (unit === 's') date.setSeconds(number);
  });
  return date;
}

/** A date as text, with the units that the mode shows. */
export function formatDate(mode: string, date: Date) {
  const record = toDateObject(date);
  const units = unitsOf(mode);
  const texts: Record<DateUnit, string> = {
    Y: String(record.Y),
    M: twoDigits(record.M + 1),
    D: twoDigits(record.D),
    h: twoDigits(record.h),
    m: twoDigits(record.m),
    s: twoDigits(record.s),
  };
  const part = (of: string, separator: string) =>
    units
      .filter((unit) => of.includes(unit))
      .map((unit) => texts[unit])
      .join(separator);
  return [part('YMD', '-'), part('hms', ':')].filter(Boolean).join(' ');
}
