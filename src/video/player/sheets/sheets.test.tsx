/*
 * Checks the pace sheet through its rendered rows, and the error texts and clock text as plain
 * functions.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { Portal } from '@/ui/components/portal/Portal';
import { settle } from '../../../../jest/user';
import { clockText } from '../controls/useTimer';
import { playerMessage } from '../playerMessage';
import { _useVideoStatus as videoStatus } from '../useVideoStatus';
import { Rate } from './Rate';

/**
 * `phone` is one object shared by the tests, so the system set in a test has to be put back
 * afterwards.
 */
const system = phone.os;
afterEach(() => {
  phone.os = system;
});

test.each([
  ['android', 6],
  ['ios', 8],
] as const)('the pace is told the cameras of %s in their own way', async (os, told) => {
  phone.os = os;
  const onCompleted = jest.fn();
  render(
    <>
      <Rate open onCanceled={jest.fn()} onCompleted={onCompleted} />
      <Portal.Host />
    </>,
  );
  // The sheet draws through a portal into the host rendered beside it, and its effect sets the
  // first pick; both should be done before a row is pressed.
  await settle();
  fireEvent.press(screen.getByText('8倍'));
  fireEvent.press(screen.getByText('确认'));
  expect(onCompleted).toHaveBeenCalledWith(told);
  expect(videoStatus.getState().rate).toBe(8);
});

const config = {
  VIDEO_MESSAGE_AFTER_SALE: '售后',
  VIDEO_MESSAGE_BACKGROUND: '服务',
  VIDEO_MESSAGE_SERVICE_PROVIDER: '离线',
  VIDEO_MESSAGE_OTHER: '其他',
};

test.each([
  ['102003', '售后'],
  ['105002', '服务'],
  ['150000', '离线'],
  ['7', '其他'],
  ['timeout', '其他'],
  [undefined, undefined],
])('the error %s is explained as %s', (code, message) => {
  expect(playerMessage(code, config)).toBe(message);
});

// 3723 is 3600 + 2 * 60 + 3. The hours neither wrap at a day nor stop at two digits: 360000 / 3600
// gives 100.
test('a long recording is counted in hours', () => {
  expect([59, 3723, 360_000].map(clockText)).toEqual(['00:00:59', '01:02:03', '100:00:00']);
});
