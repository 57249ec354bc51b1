import { useMemo } from 'react';
import { usePersistFn } from '@/ui/hooks/usePersistFn';
import {
  applySelection,
  clampDate,
  type DateUnit,
  defaultBounds,
  getDateBoundary,
  isDate,
  toDateObject,
  unitsOf,
} from './dates';

export interface DateColumns {
  /** The first and the last column's unit: "Y-m" shows year to minute. */
  mode: string;
  min?: Date | null;
  max?: Date | null;
  /** The label of an option; the month counts from 1. */
  renderLabel?: (unit: DateUnit, value: number) => string;
}

interface DateOption {
  value: number;
  label: string;
}

const signs: Record<DateUnit, string> = { Y: '年', M: '月', D: '日', h: '时', m: '分', s: '秒' };

const withSign = (unit: DateUnit, value: number) => `${value}${signs[unit]}`;

/** An option for each number of a range; none where its ends cross. */
const buildColumnData = (low: number, high: number, label: (value: number) => string): DateOption[] =>
  Array.from({ length: Math.max(0, high - low + 1) }, (_, step) => ({
    value: low + step,
    label: label(low + step),
  }));

/** The bounds of the wheel: the given ones, else ten years to either side of the first drawing with the mode. */
export function useDateMinMax(mode: string, min?: Date | null, max?: Date | null): [Date, Date] {
  const [lower, upper] = useMemo(() => defaultBounds(mode), [mode]);
  return [isDate(min) ? min : lower, isDate(max) ? max : upper];
}

/** The wheel's selection and columns for a date, and what a turn makes of it. */
export function useDatePicker({
  mode,
  value,
  onChange,
  min,
  max,
  renderLabel = withSign,
}: DateColumns & { value: Date; onChange: (date: Date) => void }) {
  const [lower, upper] = useDateMinMax(mode, min, max);
  const units = useMemo(() => unitsOf(mode), [mode]);

  const selection = useMemo(() => {
    const record = toDateObject(value);
    return units.map((unit) => record[unit] + (unit === 'M' ? 1 : 0));
  }, [value, units]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: callers give a new function with each drawing.
  const columns = useMemo(() => {
    const ranges = getDateBoundary(value, units, {
      defaultMin: lower,
      defaultMax: upper,
      min: isDate(min) ? min : undefined,
      max: isDate(max) ? max : undefined,
    });
    return units.map((unit) => {
      const shift = unit === 'M' ? 1 : 0;
      const [low, high] = ranges[unit];
      return buildColumnData(
        low + shift,
        high + shift,
        (number) => renderLabel(unit, number) ?? String(number),
      );
    });
  }, [value, units, lower, upper, min, max]);

  const change = usePersistFn((selected: number[]) =>
    onChange(clampDate(applySelection(value, units, selected), lower, upper)),
  );
  return [selection, columns, change, lower, upper] as const;
}
