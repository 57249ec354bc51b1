/*
 * Checks that two saves failing with the same message share one question, and that one retry
 * finishes both. The question has to outlast the departure from the screen on which it arose.
 */
import { act, render } from '@testing-library/react-native';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { leaveOverlaysWith, showOverlaysOf } from '@/ui/components/overlay/showOverlay';
import { press } from '../../jest/user';
import { useAuth } from './stores/useAuth';
import { untilDone } from './untilDone';

test('one question stands for all that fail for its reason, also when their screen is left and closed', async () => {
  useAuth.getState().signIn({ shUserId: 1 });
  render(<OverlayHost />);
  let isOnline = false;
  const done = jest.fn();
  const begin = () =>
    act(async () => {
      // Reads `isOnline` at each attempt, so the same function fails now and succeeds on retry.
      const save = async () => {
        if (!isOnline) throw new Error('网络异常');
      };
      untilDone(save, '照片没有保存，是否重试？').then(done);
    });
  await begin();
  // Leaves the first screen and shows another between the two failures.
  await act(async () => {
    leaveOverlaysWith('任务');
    showOverlaysOf('证照', () => false);
  });
  await begin();
  // Must come before the press, or the retry would fail again and `done` would not be called.
  isOnline = true;
  await press('重试');
  expect(done).toHaveBeenCalledTimes(2);
});
