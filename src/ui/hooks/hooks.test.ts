/*
 * Runs three hooks alone through `renderHook`. The debounce tests move Jest's fake clock by hand,
 * so the expected times are exact. The others call the setter inside `act` and then read
 * `result.current` afresh, since a redraw replaces it.
 */
import { act, renderHook } from '@testing-library/react-native';
import { useControllableValue } from './useControllableValue';
import useDebounce from './useDebounce';
import { useStateUpdate } from './useStateUpdate';

describe('useDebounce', () => {
  // With a wait of 1500 and no `maxWait`, the call at 0 starts a burst that runs at 1500 with the
  // latest argument, 1200; the call at 1600 starts the next, which runs at 3100. A `maxWait` out
  // of reach leaves only the quiet time to count: 2800 + 1500 = 4300.
  test.each([
    // Presses that go on do not put the action off, unless `maxWait` lets them.
    [undefined, 400, 2800, ['1200 at 1500', '2800 at 3100']],
    [{ maxWait: 3000 }, 400, 2800, ['2800 at 3000']],
    [{ maxWait: 99999 }, 400, 2800, ['2800 at 4300']],
  ])('with %p, calls each %i ms until %i run as %p', (options, every, until, expected) => {
    const runs: string[] = [];
    const start = Date.now();
    const { result } = renderHook(() =>
      useDebounce((call: number) => runs.push(`${call} at ${Date.now() - start}`), 1500, options),
    );
    for (let now = 0; now <= until; now += every) {
      result.current(now);
      jest.advanceTimersByTime(every);
    }
    jest.advanceTimersByTime(5000);
    expect(runs).toEqual(expected);
  });

  test('a redraw with another function keeps the waiting call, which runs the newest', () => {
    const first = jest.fn();
    const second = jest.fn();
    const { result, rerender, unmount } = renderHook(
      ({ fn }: { fn: (text: string) => void }) => useDebounce(fn, 200, { maxWait: 99999 }),
      { initialProps: { fn: first } },
    );
    const call = result.current;
    call('a');
    jest.advanceTimersByTime(100);
    rerender({ fn: second });
    expect(result.current).toBe(call);
    jest.advanceTimersByTime(100);
    expect(first).not.toHaveBeenCalled();
    expect(second.mock.calls).toEqual([['a']]);
    call('b');
    // The end of the component cancels the waiting `b`, as `runsAtEnd` is off.
    unmount();
    jest.advanceTimersByTime(1000);
    expect(second).toHaveBeenCalledTimes(1);
  });
});

test.each([
  [{ a: 1, b: 2 }, { b: 3 }, { a: 1, b: 3 }],
  [{ a: 1 }, (previous: { a: number }) => ({ a: previous.a + 1 }), { a: 2 }],
  [1, 2, 2],
])('useStateUpdate lays %p under %p', (initial, next, expected) => {
  const { result } = renderHook(() => useStateUpdate<unknown>(initial));
  act(() => result.current[1](next as object));
  expect(result.current[0]).toEqual(expected);
});

test('a value property that is present holds the value, also when it is undefined', () => {
  const onChange = jest.fn();
  const { result, rerender } = renderHook((props: object) => useControllableValue<string>(props), {
    initialProps: { value: undefined, onChange } as object,
  });
  act(() => result.current[1]('a', 1));
  // The key `value` is present, so the owner holds it: the setter only reports `a` with its
  // further argument.
  expect(result.current[0]).toBeUndefined();
  expect(onChange).toHaveBeenCalledWith('a', 1);
  rerender({ value: 'b' });
  expect(result.current[0]).toBe('b');
  // Without a `value` key the hook keeps the value itself, beginning with the default.
  const own = renderHook(() => useControllableValue<string>({ defaultValue: 'x' }));
  act(() => own.result.current[1]('y'));
  expect(own.result.current[0]).toBe('y');
});
