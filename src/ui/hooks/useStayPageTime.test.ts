/*
 * Moves a fake clock past the hook's timer: 3500 ms hold three full ticks, and closing sets the
 * count back to 0.
 */
import { renderHook } from '@testing-library/react-native';
import { useStayPageTime } from './useStayPageTime';

test('counts whole seconds until the screen closes', () => {
  const { result, unmount } = renderHook(() => useStayPageTime());
  const { stayTime } = result.current;
  expect(stayTime.current).toBe(0);
  jest.advanceTimersByTime(3500);
  expect(stayTime.current).toBe(3);
  unmount();
  jest.advanceTimersByTime(5000);
  expect(stayTime.current).toBe(0);
});
