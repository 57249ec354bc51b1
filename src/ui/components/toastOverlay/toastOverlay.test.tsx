import { act, render, screen } from '@testing-library/react-native';
import { OverlayHost } from '../overlay/rootOverlay';
import { hideLoading, hideToast, showLoading, showToast } from './toastOverlay';

const after = (ms: number) => act(() => jest.advanceTimersByTime(ms));

beforeEach(() => {
  jest.useFakeTimers();
  render(<OverlayHost />);
});
afterEach(() => act(() => hideToast()));

test('each call replaces the box before it and keeps its own time', async () => {
  await act(() => showToast({ title: '一' }));
  after(1000);
  await act(() => showToast({ title: '二' }));
  expect(screen.queryByText('一')).toBeNull();
  after(1400);
  expect(screen.getByText('二')).toBeTruthy();
  after(200);
  expect(screen.queryByText('二')).toBeNull();
});

test('a loading box without an end outlives the time of an earlier toast', async () => {
  await act(() => showToast({ title: '一' }));
  after(1000);
  await act(() => showLoading({ title: '加载', durations: 0 }));
  after(60000);
  expect(screen.getByText('加载')).toBeTruthy();
  act(() => hideLoading());
  expect(screen.queryByText('加载')).toBeNull();
});

test('hiding the loading box leaves the error that took its place', async () => {
  await act(() => showLoading({ title: '加载', durations: 0 }));
  await act(() => showToast({ title: '库存不足', icon: 'none', position: 'bottom', duration: 1000 }));
  act(() => hideLoading());
  expect(screen.getByText('库存不足')).toBeTruthy();
  after(1000);
  expect(screen.queryByText('库存不足')).toBeNull();
});

test.each([
  [() => showToast(), 'showToast:ok'],
  [() => showToast({ icon: 'loading' }), 'showLoading:ok'],
  [() => showLoading({}), 'showLoading:ok'],
])('reports its result %#', async (call, errMsg) => {
  let result: unknown;
  await act(async () => {
    result = await call();
  });
  expect(result).toEqual({ errMsg });
});

test('hide calls report success also with nothing to hide', () => {
  const success = jest.fn();
  hideToast({ success });
  hideLoading({ success });
  expect(success.mock.calls).toEqual([[{ errMsg: 'showToast:ok' }], [{ errMsg: 'showLoading:ok' }]]);
});
