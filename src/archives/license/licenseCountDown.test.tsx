import { act, render, screen } from '@testing-library/react-native';
import { CountDownSmall } from './licenseCountDown';

beforeEach(() => jest.useFakeTimers({ now: new Date('2026-05-10T09:00:00') }));
afterEach(() => jest.useRealTimers());

const pass = (seconds: number) => act(() => jest.advanceTimersByTime(seconds * 1000));

test('a countdown tells once that its time has come, and starts anew for another one', () => {
  const onEnd = jest.fn();
  const { rerender } = render(<CountDownSmall targetDate="2026-05-10 09:00:03" onEnd={onEnd} />);
  expect(screen.getByText('倒计时：0天00时00分03秒')).toBeOnTheScreen();
  pass(10);
  expect(screen.getByText('倒计时：0天00时00分00秒')).toBeOnTheScreen();
  expect(onEnd).toHaveBeenCalledTimes(1);

  rerender(<CountDownSmall targetDate="2026-05-12 10:01:12" onEnd={onEnd} />);
  expect(screen.getByText('倒计时：2天01时01分02秒')).toBeOnTheScreen();
  rerender(<CountDownSmall onEnd={onEnd} />);
  pass(10);
  expect(screen.getByText('倒计时：0天00时00分00秒')).toBeOnTheScreen();
  expect(onEnd).toHaveBeenCalledTimes(1);
});
