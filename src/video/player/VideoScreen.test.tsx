import { act, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { host as phoneState } from '@/platform/appState/index.web';
import { host as sdk } from '@/platform/cameraSdk/index.web';
import { EZVideoType } from '@/platform/cameraSdk/types';
import { host as backButton } from '@/platform/hardwareBack/index.web';
import { mediaDatabase } from '@/platform/mediaDatabase';
import { host as network } from '@/platform/network/index.web';
import { phone } from '@/platform/phone';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { _useVideoStatus as videoStatus } from './useVideoStatus';
import { VideoScreen } from './VideoScreen';

const camera = (shopId: string, number: number) => ({
  channelId: `${shopId}-${number}`,
  channelName: `${shopId}的${number}号`,
  channelPicUrl: `https://snapshots/${Math.random()}`,
  channelStatus: 1,
  deviceSerial: `${shopId}-${number}`,
  channelNo: number,
});

const button = (name: string | RegExp) => screen.getByRole('button', { name });
const turnTo = (name: '实时' | '回看', ms: number) => press(screen.getByRole('tab', { name }), ms);
const callsOf = (name: string) => sdk.calls.filter(({ step }) => step === name).map((call) => call.with);
const started = () => callsOf('startPlay').map(([device]) => (device as { channelId: string }).channelId);

/** Opens the cameras of shop 1001; the detail of a shop in `failing` cannot be read. */
const open = async (failing: string[] = []) => {
  const sent = playServices(({ path, query, body }) => {
    const { shopId } = query;
    if (path.endsWith('getShopDetail')) {
      if (shopId && failing.includes(shopId)) return { code: 500, msg: '服务器繁忙' };
      return { code: 200, result: { shopId, shopName: '测试店', hikvisionStoreId: `s${shopId}` } };
    }
    if (path.endsWith('getCameraList')) {
      const id = (body as { hikvisionStoreId: string }).hikvisionStoreId.slice(1);
      return { code: 200, result: { result: [1, 2, 3].map((number) => camera(id, number)) } };
    }
    return { code: 200, result: 'session' };
  });
  openScreens({ VideoScreen, ShopSelected: '选择门店' }, [
    { name: 'VideoScreen', params: { shopId: '1001' } },
  ]);
  await settle(300);
  return sent;
};

const watchShop = async (shopId: string) => {
  act(() => navigation.navigate('VideoScreen', { shopId }, { pop: true }));
  await settle(300);
};

beforeEach(() => {
  jest.setSystemTime(new Date('2026-05-20T10:00:00+08:00'));
  sdk.reset();
  for (const { id } of mediaDatabase.assets()) mediaDatabase.deleteAsset(id);
  phone.os = 'android';
  videoStatus.setState({ ...videoStatus.getInitialState(), time: dayjs() }, true);
  useSystemConfigStore.setState({ config: { VIDEO_MESSAGE_AFTER_SALE: '请联系售后' } });
});

test('the first camera plays with its sound, and stays on view however often the list is read', async () => {
  const sent = await open();
  expect(started()).toEqual(['1001-1']);
  expect(videoStatus.getState()).toMatchObject({ isPlaying: true, isSounding: true });
  await press(button('1001的3号'));
  act(() => network.setConnected(false));
  act(() => network.setConnected(true));
  await settle(300);
  expect(sent.filter(({ path }) => path.endsWith('getCameraList'))).toHaveLength(2);
  // A tap on the camera on view only ends its picture.
  await press(button('1001的3号'));
  expect(videoStatus.getState().isPlaying).toBe(false);
  expect(started()).toEqual(['1001-1', '1001-3']);
});

test('the playback begins today, however long ago the cameras were last watched', async () => {
  jest.setSystemTime(new Date('2026-05-23T08:00:00+08:00'));
  await open();
  await turnTo('回看', 2000);
  expect(button('2026-05-23')).toBeTruthy();
  expect(callsOf('searchRecordFileFromDevice')[0]?.[1]).toMatchObject({ beginTime: '2026-05-23 00:00:00' });
});

test('another shop takes the place of the one on view, and its failure shows nothing of that one', async () => {
  await open(['1003']);
  await press(button('1001测试店'));
  expect(sdk.isShowing()).toBe(false);
  await watchShop('1002');
  expect(started()).toEqual(['1001-1', '1002-1']);
  await watchShop('1003');
  expect(screen.getByText('门店加载失败')).toBeTruthy();
  expect(started()).toHaveLength(2);
  expect(videoStatus.getState()).toMatchObject({ shop: undefined, device: undefined });
  // All of it is known by now.
  await watchShop('1002');
  expect(started()).toEqual(['1001-1', '1002-1', '1002-1']);
});

test('no sheet that was left open over a shop opens over the next one', async () => {
  await open();
  await press(button('画质'));
  await watchShop('1002');
  expect(screen.queryByText('视频画质选择')).toBeNull();
  await turnTo('回看', 2000);
  await press(button('倍速1X'));
  await press(button(/^10:00:0/));
  await watchShop('1001');
  await turnTo('回看', 2000);
  expect(screen.queryByText('倍速播放')).toBeNull();
  expect(screen.queryByText('开始播放时间')).toBeNull();
});

test.each([
  ['开始播放时间', '10:00:00'],
  ['日期选择', '2026-05-20'],
])('the back button closes the sheet "%s"', async (title, opener) => {
  await open();
  await turnTo('回看', 2000);
  await press(button(opener));
  expect(screen.getByText(title)).toBeTruthy();
  act(() => void backButton.press());
  await settle(500);
  expect(screen.queryByText(title)).toBeNull();
});

test('a screenshot is among the photos that are kept as soon as it is stored', async () => {
  await open();
  sdk.delays = { capturePicture: 1500 };
  await press(button('截图'), 0);
  await press(button('图库'));
  expect(screen.queryByText('今天 （1）')).toBeNull();
  await settle(1500);
  expect(screen.getByText('今天 （1）')).toBeTruthy();
});

test('a recording is among what is kept once its file is closed, and no longer when it turns out to have failed', async () => {
  await open();
  await press(button('录像'));
  await press(button('图库'));
  expect(screen.queryByText('今天 （1）')).toBeNull();
  sdk.delays = { stopLocalRecord: 1500 };
  // Takes the picture away, and with it the recording.
  act(() => phoneState.set('background'));
  act(() => phoneState.set('active'));
  await settle(1000);
  expect(screen.queryByText('今天 （1）')).toBeNull();
  await settle(1000);
  expect(screen.getByText('今天 （1）')).toBeTruthy();

  await press('取消');
  sdk.failures = { startLocalRecordWithPath: 'full' };
  sdk.delays = { startLocalRecordWithPath: 3000 };
  await press(button('录像'));
  await press(button('结束录像'));
  await press(button('图库'));
  await settle(3000);
  expect(screen.getByText('今天 （1）')).toBeTruthy();
});

test('the back button closes the photos that are kept, but not beneath another screen', async () => {
  await open();
  await press(button('图库'));
  act(() => navigation.navigate('ShopSelected'));
  await settle(300);
  expect(backButton.press()).toBe(false);
  act(() => navigation.goBack());
  await settle(300);
  expect(screen.getByText('图库管理')).toBeTruthy();
  act(() => void backButton.press());
  await settle(300);
  expect(screen.queryByText('图库管理')).toBeNull();
});

test.each(['android', 'ios'] as const)(
  'in the background of %s nothing is shown, heard or recorded, and the picture comes back',
  async (os) => {
    phone.os = os;
    await open();
    await press(button('录像'));
    await press(button('对讲'));
    expect(videoStatus.getState()).toMatchObject({ isRecording: true, isTalking: true });
    act(() => phoneState.set('background'));
    await settle(300);
    expect([sdk.isShowing(), sdk.isSounding, sdk.isTalking, sdk.isRecording()]).toEqual(Array(4).fill(false));
    act(() => phoneState.set('active'));
    await settle(300);
    expect(started()).toEqual(['1001-1', '1001-1']);
    expect(videoStatus.getState()).toMatchObject({ isPlaying: true, isRecording: false, isTalking: false });
  },
);

test('the qualities that were open in full screen are closed with it', async () => {
  await open();
  await press(button('全屏'));
  await press(button('画质'));
  await press(button('返回'));
  expect(videoStatus.getState()).toMatchObject({ isFullScreen: false, showQuality: false });
});

test('a second quick tap neither ends a recording that has just begun nor begins another one', async () => {
  await open();
  await press(button('录像'), 200);
  await press(button('结束录像'), 300);
  expect(sdk.isRecording()).toBe(true);
  await press(button('结束录像'), 200);
  await press(button('录像'));
  expect(sdk.isRecording()).toBe(false);
});

test('a pause closes the microphone', async () => {
  await open();
  await press(button('对讲'));
  await press(button('暂停'));
  expect(sdk.isTalking).toBe(false);
  expect(videoStatus.getState()).toMatchObject({ isTalking: false, isPlaying: false });
});

test('looking back ends a recording of the live picture, and plays the day from the chosen time', async () => {
  await open();
  await press(button('录像'));
  await turnTo('回看', 2000);
  expect(callsOf('stopLocalRecord')[0]).toEqual([EZVideoType.VIDEO]);
  expect(callsOf('startPlaybackFromDevice')).toEqual([
    [expect.objectContaining({ startTime: '2026-05-20 10:00:00' }), expect.anything()],
  ]);
  await settle(5000);
  await press(button('暂停'));
  await press(button('播放'));
  expect(screen.getByText('10:00:00')).toBeTruthy();
});

test('only the day at which the user stops is searched, and nothing once they are back at the live picture', async () => {
  await open();
  await turnTo('回看', 2000);
  await press(button('前一天'), 300);
  await press(button('前一天'), 300);
  await press(button('前一天'), 3000);
  expect(callsOf('searchRecordFileFromDevice').map(([, period]) => period)).toEqual([
    { beginTime: '2026-05-20 00:00:00', endTime: '2026-05-20 23:59:59' },
    { beginTime: '2026-05-17 00:00:00', endTime: '2026-05-17 23:59:59' },
  ]);
  expect(videoStatus.getState().isPlaying).toBe(true);
  await press(button('后一天'), 3000);
  expect(screen.getByText('回放找不到录像文件')).toBeTruthy();
  await press(button('1001的1号'));
  expect(screen.getByText('回放找不到录像文件')).toBeTruthy();
  await press(button('后一天'), 300);
  await turnTo('实时', 5000);
  expect(callsOf('startPlaybackFromDevice')).toHaveLength(2);
  expect(started()).toHaveLength(2);
});

test('a search that is answered late starts nothing for another camera', async () => {
  await open();
  sdk.delays = { searchRecordFileFromDevice: 3000 };
  await turnTo('回看', 2000);
  sdk.delays = {};
  await press(button('1001的2号'), 6000);
  expect(callsOf('startPlaybackFromDevice').map(([, device]) => device)).toEqual([
    expect.objectContaining({ channelId: '1001-2' }),
  ]);
});

test('who logs in days later looks back on today', () => {
  act(() => useAuth.setState({ user: { shUserId: 7 } }));
  jest.setSystemTime(new Date('2026-05-23T10:00:00+08:00'));
  act(resetLogin);
  expect(videoStatus.getState().time.format('MM-DD')).toBe('05-23');
});

test('a failed start is explained over the picture', async () => {
  sdk.failures = { startPlay: '102003' };
  await open();
  expect(screen.getByText('请联系售后')).toBeTruthy();
});

test('what the user does is reported with the camera on view', async () => {
  const sent = await open();
  await press(button('截图'));
  await press(button('录像'), 3000);
  await press(button('1001的2号'));
  const reported = sent.filter(({ path }) => path.endsWith('operation')).map(({ body }) => body);
  expect(reported).toEqual(
    [
      ['1001-1', '实时监控'],
      ['1001-1', '截图'],
      ['1001-1', '录像 2026-05-20 10:00:00 - 2026-05-20 10:00:03'],
      ['1001-2', '实时监控'],
    ].map(([channelId, operationType]) => expect.objectContaining({ channelId, operationType })),
  );
});
