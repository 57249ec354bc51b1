import dayjs from 'dayjs';
import { Dimensions } from 'react-native';

/** The width of a quarter of an hour on the ruler. */
export const tickWidth = 40;
const tickTime = 15 * 60_000;
const ticksOfDay = 96;

/** Where the line stands under which the time is read. The phone stands upright when this is first asked for. */
export const lineOffset = (Dimensions.get('window').width - 50) / 2;

/** The ruler goes from the day before the chosen one to tomorrow, or to the chosen one when that is later. */
export const rulerOf = (time: number) => {
  const start = dayjs(time).startOf('day').subtract(1, 'day');
  const end = dayjs().startOf('day').add(2, 'day');
  return { start: start.valueOf(), ticks: Math.max(end.diff(start, 'day'), 2) * ticksOfDay };
};

export const timeAt = (start: number, offset: number) =>
  start + ((lineOffset + offset) / tickWidth) * tickTime;

export const offsetOf = (start: number, time: number) => ((time - start) / tickTime) * tickWidth - lineOffset;

/** The label of a tick; the quarters before and after the full hour have none. */
export const tickLabel = (start: number, tick: number) => {
  const time = dayjs(start + tick * tickTime);
  return time.minute() % 30 === 0 ? time.format('HH:mm') : '';
};
