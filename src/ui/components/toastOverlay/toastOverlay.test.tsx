/*
 * Drives the toast and loading calls through a mounted `OverlayHost` and checks what is on screen
 * as time passes. A fresh host is rendered before each test, but the slot behind the calls is
 * module state which the tests share, so the tests that start a work also bring it to its end.
 * `settle` moves time on between a call and the check, and `act` wraps the calls that change what
 * is drawn.
 */
import { act, render, screen } from '@testing-library/react-native';
import { press, settle } from '../../../../jest/user';
import { showModal } from '../modal/showModal';
import { OverlayHost } from '../overlay/rootOverlay';
import { shownScreen, showOverlaysOf } from '../overlay/showOverlay';
import { hideLoading, hideToast, showLoading, showToast, withLoading } from './toastOverlay';

beforeEach(() => {
  render(<OverlayHost />);
});

test('each call replaces the box before it and keeps its own time', async () => {
  await act(() => showToast({ title: '一' }));
  await settle(1000);
  await act(() => showToast({ title: '二' }));
  expect(screen.queryByText('一')).toBeNull();
  // Neither toast names a duration, so each gets 1500 ms. The second, shown at 1000, is due to go
  // at 2500: at 2400 the first one's timer has already fired without touching it, and at 2600 it
  // is gone.
  await settle(1400);
  expect(screen.getByText('二')).toBeTruthy();
  await settle(200);
  expect(screen.queryByText('二')).toBeNull();
});

test('a loading box without an end outlives the time of an earlier toast', async () => {
  await act(() => showToast({ title: '一' }));
  await settle(1000);
  await act(() => showLoading({ title: '加载', durations: 0 }));
  // The toast's timer is not cancelled when the box replaces it. It fires at 1500, finds that
  // something else stands in the slot, and leaves it there.
  await settle(60000);
  expect(screen.getByText('加载')).toBeTruthy();
  act(() => hideLoading());
  expect(screen.queryByText('加载')).toBeNull();
});

test('hiding the loading box leaves the error that took its place', async () => {
  await act(() => showLoading({ title: '加载', durations: 0 }));
  await act(() => showToast({ title: '库存不足', icon: 'none', position: 'bottom', duration: 1000 }));
  // The slot now holds the kind `toast`, which `hideLoading` passes over, so the message goes only
  // by its own 1000 ms.
  act(() => hideLoading());
  expect(screen.getByText('库存不足')).toBeTruthy();
  await settle(1000);
  expect(screen.queryByText('库存不足')).toBeNull();
});

describe('the box of a work', () => {
  // Starts a work that stays pending and returns the means to end it either way. `work` is called
  // before `withLoading` first waits, so `end` and `fail` are set by the time `start` returns.
  const start = async (title: string, ofScreen?: string) => {
    let end!: () => void;
    let fail!: (reason: unknown) => void;
    let done!: Promise<unknown>;
    await act(async () => {
      const work = () => new Promise<void>((...ends) => ([end, fail] = ends));
      done = withLoading(title, work, { screen: ofScreen });
      // Keeps a failed work from counting as an unhandled rejection; `done` itself still rejects
      // for a test that awaits it.
      done.catch(() => {});
    });
    return { end: () => act(async () => end()), fail: () => act(async () => fail('断网')), done };
  };

  test('stands until its own work is done, whatever other work or a hide call does', async () => {
    const upload = await start('上传中');
    const submit = await start('提交中');
    // Both boxes are on the list, but only the newest is drawn.
    expect(screen.queryByText('上传中')).toBeNull();
    act(() => hideLoading());
    expect(screen.getByText('提交中')).toBeTruthy();
    await submit.end();
    expect(screen.getByText('上传中')).toBeTruthy();
    await upload.end();
    expect(screen.queryByText('上传中')).toBeNull();
  });

  test('comes back after a message, as long as the work goes on', async () => {
    const { end } = await start('提交中');
    await act(() => showToast({ title: '网络不佳' }));
    expect(screen.queryByText('提交中')).toBeNull();
    // The message had the default 1500 ms; once the slot is free, the box still on the list is
    // seen again.
    await settle(1500);
    expect(screen.getByText('提交中')).toBeTruthy();
    await end();
    expect(screen.queryByText('提交中')).toBeNull();
  });

  test('leaves other screens free where it is of one, and is seen again back there', async () => {
    // The parameter hides the imported `screen` inside this helper only.
    const show = (screen: string) => act(() => showOverlaysOf(screen, () => true));
    show('任务');
    const submit = await start('提交中');
    const upload = await start('上传中', shownScreen());
    expect(screen.getByText('上传中')).toBeTruthy();
    // `上传中` belongs to `任务`, so here the newest box that fits is `提交中`, which names no screen and
    // fits every one.
    show('首页');
    expect(screen.queryByText('上传中')).toBeNull();
    expect(screen.getByText('提交中')).toBeTruthy();
    show('任务');
    expect(screen.getByText('上传中')).toBeTruthy();
    await upload.end();
    await submit.end();
  });

  test('goes with a failure and leaves the message that tells of it', async () => {
    const { fail, done } = await start('提交中');
    await act(() => showToast({ title: '库存不足' }));
    await fail();
    await expect(done).rejects.toBe('断网');
    expect(screen.getByText('库存不足')).toBeTruthy();
    // Waits until the message has gone, since a box left on the list would come back at that
    // moment.
    await settle(1500);
    expect(screen.queryByText('提交中')).toBeNull();
  });
});

test('a question that the work asks can be answered, also after a message has gone', async () => {
  const onConfirm = jest.fn();
  await act(async () => {
    // The promise is not returned to `act`, which would otherwise wait for an answer that is given
    // only further down.
    withLoading('提交中', async () => {
      showToast({ title: '库存不足' });
      onConfirm((await showModal({ title: '仍要提交吗？' })).confirm);
    });
  });
  await settle(1500);
  // The texts come in tree order, so the box standing first means that the question is drawn above
  // it.
  const texts = screen.getAllByText(/提交/).map((text) => text.props.children);
  expect(texts).toEqual(['提交中', '仍要提交吗？']);
  await press('确定', 0);
  expect(onConfirm).toHaveBeenCalledWith(true);
  expect(screen.queryByText('提交中')).toBeNull();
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

// With an empty slot there is no handle to destroy, and the call goes on to `success`.
test('hide calls report success also with nothing to hide', () => {
  const success = jest.fn();
  hideToast({ success });
  hideLoading({ success });
  expect(success.mock.calls).toEqual([[{ errMsg: 'showToast:ok' }], [{ errMsg: 'showLoading:ok' }]]);
});
