/*
 * Checks the countdown's text, its end callback and its restart, all from a set clock.
 */
import { render, screen } from '@testing-library/react-native';
import { settle } from '../../../jest/user';
import { CountDownSmall } from './licenseCountDown';

beforeEach(() => jest.setSystemTime(new Date('2026-05-10T09:00:00')));

test('a countdown tells once that its time has come, and starts anew for another one', async () => {
  const onEnd = jest.fn();
  const { rerender } = render(<CountDownSmall targetDate="2026-05-10 09:00:03" onEnd={onEnd} />);
  expect(screen.getByText('倒计时：0天00时00分03秒')).toBeOnTheScreen();
  await settle(10_000);
  expect(screen.getByText('倒计时：0天00时00分00秒')).toBeOnTheScreen();
  expect(onEnd).toHaveBeenCalledTimes(1);

  // The clock stands at 09:00:10 after the ten seconds, so the new target is 2 days, 1 hour, 1
  // minute and 2 seconds away.
  rerender(<CountDownSmall targetDate="2026-05-12 10:01:12" onEnd={onEnd} />);
  expect(screen.getByText('倒计时：2天01时01分02秒')).toBeOnTheScreen();
  // Without a target the text reads zero, yet onEnd isn't called a second time.
  rerender(<CountDownSmall onEnd={onEnd} />);
  await settle(10_000);
  expect(screen.getByText('倒计时：0天00时00分00秒')).toBeOnTheScreen();
  expect(onEnd).toHaveBeenCalledTimes(1);
});
