/*
 * Draws the date picker as scrolling columns, one per unit. When a column falls silent, or the
 * page is pressed anywhere, its scroll position becomes a value. The picker applies that value to
 * the latest date, clamps the result to the bounds, reports it and returns what the column must
 * show. The new state then flows back down and moves the columns whose row has changed.
 */
import dayjs, { type Dayjs } from 'dayjs';
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import { View } from 'react-native';
import type { DatePickerViewProps } from './types';
import './wheel.css';

const rowHeight = 44;
/** A wheel that has been silent for this long has come to rest. */
const restAfter = 120;

const range = (from: number, to: number) => Array.from({ length: to - from + 1 }, (_, index) => from + index);

interface WheelProps {
  label: string;
  values: number[];
  value: number;
  /** Returns the value that the wheel must stand at, which the bounds may have changed. */
  onPick: (value: number) => number;
}

function Wheel({ label, values, value, onPick }: WheelProps) {
  const list = useRef<HTMLElement>(null);
  const rest = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(rest.current), []);
  const row = values.indexOf(value);
  useLayoutEffect(() => {
    // Row 3 stands at 132 pixels. This also runs when the list itself changes and the same value
    // lands on another row.
    if (list.current) list.current.scrollTop = row * rowHeight;
  }, [row]);
  const settle = () => {
    // Takes the nearest row: 130 / 44 is 2.95, which gives row 3.
    const picked = values[Math.round((list.current?.scrollTop ?? 0) / rowHeight)];
    // Scrolling done by the code above ends here too, with the value unchanged, and must not be
    // reported as a pick.
    if (picked === undefined || picked === value) return;
    const taken = onPick(picked);
    // A bound may push the date back to the value shown before; `row` then stays the same and the
    // layout effect does not run, so the wheel is put back here.
    if (taken !== picked && list.current) list.current.scrollTop = values.indexOf(taken) * rowHeight;
  };
  // Lets the listener, added only once, see the values and `onPick` of the latest render.
  const takeRowInSight = useEffectEvent(settle);
  useEffect(() => {
    // The press may confirm the date before the wheel has come to rest.
    const take = () => takeRowInSight();
    const page = globalThis.document;
    // Capturing makes this run before the pressed element's own handlers.
    page?.addEventListener('pointerdown', take, true);
    return () => page?.removeEventListener('pointerdown', take, true);
  }, []);
  return (
    <section
      ref={list}
      className="date-wheel"
      aria-label={label}
      onScroll={() => {
        clearTimeout(rest.current);
        rest.current = setTimeout(settle, restAfter);
      }}
    >
      {values.map((entry) => (
        <div key={entry} aria-current={entry === value}>
          {String(entry).padStart(2, '0')}
          {label}
        </div>
      ))}
    </section>
  );
}

/** Plays the host's date wheels. */
export function DatePickerView({ date, minDate, maxDate, mode, onPick, ...props }: DatePickerViewProps) {
  const [chosen, setChosen] = useState(() => dayjs(date));
  /** Where the next turn starts: several wheels may be taken at once. */
  const latest = useRef(chosen);
  const pick = (next: Dayjs) => {
    // The lower bound is applied first, so `maxDate` wins if the two cross.
    const floor = minDate && next.isBefore(minDate) ? dayjs(minDate) : next;
    const picked = maxDate && floor.isAfter(maxDate) ? dayjs(maxDate) : floor;
    // Set at once, as `chosen` changes only with the next render: a second wheel settled by the
    // same press must build on the first one's result.
    latest.current = picked;
    setChosen(picked);
    onPick?.(picked.toISOString());
    return picked;
  };
  const turn = (unit: 'year' | 'date' | 'hour' | 'minute') => (value: number) =>
    pick(latest.current.set(unit, value)).get(unit);
  const year = dayjs().year();
  return (
    <View {...props}>
      <div className="date-wheels">
        <Wheel
          label="年"
          values={range(
            minDate ? dayjs(minDate).year() : Math.min(year - 50, chosen.year()),
            maxDate ? dayjs(maxDate).year() : Math.max(year + 50, chosen.year()),
          )}
          value={chosen.year()}
          onPick={turn('year')}
        />
        <Wheel
          label="月"
          values={range(1, 12)}
          value={chosen.month() + 1}
          onPick={(month) => pick(latest.current.month(month - 1)).month() + 1}
        />
        <Wheel
          label="日"
          values={range(1, chosen.daysInMonth())}
          value={chosen.date()}
          // Another month, turned to at the same moment, may end earlier.
          onPick={(day) => turn('date')(Math.min(day, latest.current.daysInMonth()))}
        />
        {mode && mode !== 'date' && (
          <>
            <Wheel label="时" values={range(0, 23)} value={chosen.hour()} onPick={turn('hour')} />
            <Wheel label="分" values={range(0, 59)} value={chosen.minute()} onPick={turn('minute')} />
          </>
        )}
      </div>
    </View>
  );
}
