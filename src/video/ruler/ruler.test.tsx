import { fireEvent, render, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { View, VirtualizedList } from 'react-native';
import { host as sdk } from '@/platform/cameraSdk/index.web';
import { Portal } from '@/ui/components/portal/Portal';
import { settle } from '../../../jest/user';
import { _useVideoStatus as videoStatus } from '../player/useVideoStatus';
import { Calendar } from './Calendar';
import { monthCells } from './months';
import { lineOffset, offsetOf, rulerOf, tickLabel, timeAt } from './rulerScale';
import { TimeRuler } from './TimeRuler';

const at = (text: string) => dayjs(text).valueOf();
const now = '2026-05-20 10:00:00';

beforeEach(() => {
  // `at` and `now` are read in local time, so they agree with this moment only in a zone eight
  // hours ahead of UTC.
  jest.setSystemTime(new Date('2026-05-20T10:00:00+08:00'));
  sdk.reset();
  // Replaces the whole state, actions included. `time` is set anew because the initial one was
  // taken when the store was created.
  videoStatus.setState({ ...videoStatus.getInitialState(), time: dayjs() }, true);
});

// The end is the midnight after tomorrow, 22 May: from 19 May that is 3 days of 96 ticks, or 288.
// For 24 May the end lies before the start, and the minimum of two days gives 192.
test.each([
  [now, '2026-05-19', 288],
  ['2026-05-17 23:59:59', '2026-05-16', 576],
  ['2025-05-20 00:00:00', '2025-05-19', 368 * 96],
  ['2026-05-24 10:00:00', '2026-05-23', 192],
])('the ruler of %s begins on %s', (time, start, ticks) => {
  expect(rulerOf(at(time))).toEqual({ start: at(start), ticks });
});

test('a place on the ruler is a time to the second, and only full and half hours are named', () => {
  const { start } = rulerOf(at(now));
  // At offset 0 the line already stands `lineOffset` into the scale, so the time read there is
  // later than `start`.
  expect(timeAt(start, 0)).toBe(start + (lineOffset / 40) * 900_000);
  // There and back passes through fractions, 132.5011 ticks here, hence the tolerance.
  expect(timeAt(start, offsetOf(start, at('2026-05-20 09:07:31')))).toBeCloseTo(at('2026-05-20 09:07:31'), 3);
  expect([0, 1, 2, 3, 4].map((tick) => tickLabel(start, tick))).toEqual(['00:00', '', '00:30', '', '01:00']);
});

// June 2026 begins on a Monday and needs no indent; February begins on a Sunday, day 0, and gets
// (0 + 6) % 7 = 6.
test.each([
  ['2026-06', 0, 30],
  ['2026-02', 6, 28],
])('%s has %i empty cells before its first day', (month, empty, days) => {
  const cells = monthCells(dayjs(month));
  expect(cells.filter((day) => !day)).toHaveLength(empty);
  expect(cells).toHaveLength(empty + days);
  expect(cells[empty]?.date()).toBe(1);
});

/**
 * The width is that of 288 ticks of 40 plus the footer of one more tick.
 */
const scrollTo = (x: number) =>
  fireEvent.scroll(screen.getByLabelText('时间轴'), {
    nativeEvent: {
      contentOffset: { x, y: 0 },
      contentSize: { width: 11_560, height: 30 },
      layoutMeasurement: { width: 350, height: 30 },
    },
  });

test('the ruler follows the recording except under a finger, and takes the time at which that is lifted', async () => {
  // The list does not really move, so the only positions the scale notes are those sent by
  // `scrollTo`.
  const follow = jest.spyOn(VirtualizedList.prototype, 'scrollToOffset').mockReturnValue(undefined);
  const onChange = jest.fn();
  videoStatus.getState().play();
  render(<TimeRuler defaultTime={at(now)} onChange={onChange} />);
  await settle(600);
  const { start } = rulerOf(at(now));
  expect(follow).toHaveBeenLastCalledWith({ offset: offsetOf(start, at(now)), animated: true });
  const ruler = screen.getByLabelText('时间轴');
  fireEvent(ruler, 'touchStart');
  // Forgets the earlier calls, so that the check below covers only the time under the finger.
  follow.mockClear();
  scrollTo(5000);
  await settle(2000);
  scrollTo(5200);
  expect(follow).not.toHaveBeenCalled();
  fireEvent(ruler, 'touchEnd');
  // One call only, with the last position; passing 5000 on the way is not reported.
  expect(onChange.mock.calls).toEqual([[timeAt(start, 5200)]]);
});

test('the clock runs at the pace of the recording, and ten seconds back cross midnight', async () => {
  videoStatus.setState({ time: dayjs('2026-05-20 00:00:05'), rate: 8, isPlaying: true, isRecording: true });
  render(<TimeRuler defaultTime={at('2026-05-20 00:00:05')} onChange={jest.fn()} />);
  await settle(500);
  // Half a second at rate 8 is four seconds of recording, from 00:00:05 to 00:00:09.
  expect(screen.getByText('00:00:09')).toBeTruthy();
  // Has to come before the step back, which ends the capture that blocks this button.
  fireEvent.press(screen.getByText('倍速8X'));
  expect(videoStatus.getState().isRate).toBe(false);
  fireEvent.press(screen.getByLabelText('后退十秒'));
  expect(screen.getByText('23:59:59')).toBeTruthy();
  expect(screen.getByText('倍速1X')).toBeTruthy();
  expect(sdk.calls.find(({ step }) => step === 'seekPlayback')?.with).toEqual(['2026-05-19 23:59:59']);
  expect(videoStatus.getState().isRecording).toBe(false);
});

test('the calendar gives back a tapped day from its start, and no day to come', async () => {
  const onCompleted = jest.fn();
  render(
    <View>
      <Calendar open value={dayjs(now)} onCanceled={jest.fn()} onCompleted={onCompleted} />
      <Portal.Host />
    </View>,
  );
  await settle(500);
  // The sheet stays open after confirming, as `open` is fixed here, so days can be chosen one
  // after another.
  const choose = (day: string) => {
    fireEvent.press(screen.getByLabelText(day));
    fireEvent.press(screen.getByText('确认'));
    return onCompleted.mock.lastCall[0].format('YYYY-MM-DD HH:mm:ss');
  };
  // 21 May is still to come and its cell is disabled, so confirming returns the untouched value
  // with its 10:00.
  expect(choose('2026-05-21')).toBe(now);
  expect(choose('2026-04-30')).toBe('2026-04-30 00:00:00');
});
