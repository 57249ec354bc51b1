/*
 * Drives `player` against a simulated camera SDK and checks the shared status, the SDK calls and
 * the toasts that follow. A test sets through `sdk.delays` how long a step takes, or through
 * `sdk.failures` that it fails, before it triggers that step. It then lets time pass with
 * `settle`, which places an answer before or after a stop. Status, call log and gallery are shared
 * by the tests, so they are cleared around each one.
 */
import { host as sdk } from '@/platform/cameraSdk/index.web';
import { EZVideoType } from '@/platform/cameraSdk/types';
import { mediaDatabase } from '@/platform/mediaDatabase';
import { showToast } from '@/ui/components/toastOverlay/toastOverlay';
import { settle } from '../../../jest/user';
import type { CameraChannel } from '../queries';
import { player } from './useEvents';
import { TabType, _useVideoStatus as videoStatus } from './useVideoStatus';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

/**
 * The name also steers the simulated camera: "故障102003" fails to start with that code, and "无对讲"
 * cannot talk.
 */
const camera = (name: string): CameraChannel => ({
  channelId: name,
  channelName: name,
  channelStatus: 1,
  deviceSerial: name,
  channelNo: 1,
});
const kitchen = camera('后厨');
const counter = camera('收银台');
const recording = { startTime: '2026-05-04 10:00:00', endTime: '2026-05-04 12:00:00' };

const status = videoStatus.getState;
const steps = () => sdk.calls.map(({ step }) => step);
const notices = () => jest.mocked(showToast).mock.calls.map(([options]) => options?.title);

/**
 * The start is not awaited, so one that is delayed beyond 100 ms is still under way when this
 * returns.
 */
const watch = async (device = kitchen) => {
  status().setDevice(device);
  player.playVideo(device);
  await settle(100);
};

// `playVideo` gives up at once without a surface, so the initial status alone would not let a
// picture start.
beforeEach(() => {
  jest.clearAllMocks();
  sdk.reset();
  videoStatus.setState({
    ...videoStatus.getInitialState(),
    hasSurface: true,
    shop: { id: '1001', name: '南京东路店' },
  });
});

// The record of the running stream lives outside the status and is not reset with it. Leaving the
// screen and waiting longer than `longestStop` keeps a pending stop from holding up the next test.
afterEach(async () => {
  player.clearStatus();
  await settle(5000);
  for (const { id } of mediaDatabase.assets()) mediaDatabase.deleteAsset(id);
});

test('a live picture comes with its sound, its qualities and whether one can talk', async () => {
  await watch();
  expect(status()).toMatchObject({ isPlaying: true, isSounding: true, isSupportTalk: 1 });
  expect(status().videoQualityName).toBe('均衡');
  player.stopVideo();
  await settle(100);
  expect(status()).toMatchObject({ isPlaying: false, isSounding: false });
});

test('a failed start says why until another one succeeds', async () => {
  await watch(camera('故障102003'));
  expect(status()).toMatchObject({ errorCode: '102003', isPlaying: false });
  await watch();
  expect(status()).toMatchObject({ errorCode: undefined, isPlaying: true });
});

test('a picture that is started anew for its quality ends up playing, however slow the stop is', async () => {
  await watch();
  sdk.delays = { stopPlay: 300, closeSound: 200 };
  player.changeQuality(2, '高清');
  await settle(1000);
  expect(status()).toMatchObject({ isPlaying: true, isSounding: true, videoQualityName: '高清' });
  // This stop outlasts `longestStop`, so the new start goes ahead after 2000 ms, within the 2500
  // ms waited here. The stop's own answer arrives much later and must not pause the new picture.
  sdk.delays = { stopPlay: 60_000 };
  player.changeQuality(1, '均衡');
  await settle(2500);
  expect(status().isPlaying).toBe(true);
  await settle(60_000);
  expect(status().isPlaying).toBe(true);
});

test('a start that is answered after the screen has closed is ended unheard', async () => {
  sdk.delays = { startPlay: 3000 };
  await watch();
  await settle(1000);
  player.clearStatus();
  await settle(5000);
  // The first stop directly follows the start and finds nothing to end yet. Another has to go out
  // once the start is answered at 3000 ms, or the camera would go on showing.
  expect(steps().lastIndexOf('stopPlay')).toBeGreaterThan(steps().indexOf('startPlay') + 1);
  expect(steps()).not.toContain('openSound');
  expect(sdk.isShowing()).toBe(false);
  expect(status().isPlaying).toBe(false);
});

test('another camera ends a start that is still under way, whose answer then counts for nothing', async () => {
  sdk.delays = { startPlay: 3000 };
  await watch(camera('故障102003'));
  sdk.delays = { startPlay: 100 };
  await watch(counter);
  await settle(200);
  // `closeSound` belongs to stopping the first picture and comes before the second start, so it
  // cannot silence the new one.
  expect(steps()).toEqual(['startPlay', 'stopPlay', 'closeSound', 'startPlay', 'openSound']);
  // Long enough for the first camera's failure at 3000 ms, which must not appear as the error of
  // the second.
  await settle(5000);
  expect(status()).toMatchObject({ isPlaying: true, errorCode: undefined });
  expect(sdk.isShowing()).toBe(true);
});

test('a recording that starts late is ended when the live picture has been chosen meanwhile', async () => {
  status().setDevice(kitchen);
  status().setTab(TabType.PLAYBACK);
  sdk.delays = { startPlaybackFromDevice: 3000 };
  player.playLocalRecord(recording);
  await settle(1000);
  player.stopPlayback();
  status().setTab(TabType.LIVE);
  await watch();
  await settle(5000);
  // One stop is the user's, at 1000 ms; the other follows the late answer at 3000 ms. That second
  // one must end only the recording and leave the live picture's status alone.
  expect(steps().filter((step) => step === 'stopPlayback')).toHaveLength(2);
  expect(status()).toMatchObject({ isPlaying: true, isSounding: true });
});

test('moving through a recording turns its sound on again, but not once it has ended', async () => {
  status().setDevice(kitchen);
  status().setTab(TabType.PLAYBACK);
  player.playLocalRecord(recording);
  await settle(100);
  player.closeSound();
  player.seekPlayback('2026-05-04 11:00:00');
  // `seekPlayback` turns the sound on 1000 ms after the jump, and only if the same stream still
  // runs by then.
  await settle(1100);
  expect(status().isSounding).toBe(true);
  player.seekPlayback('2026-05-04 11:10:00');
  player.clearStatus();
  await settle(2000);
  expect(status().isSounding).toBe(false);
  expect(sdk.isSounding).toBe(false);
});

test('talking silences the shop until it ends', async () => {
  await watch(camera('无对讲'));
  player.openTalk();
  // The refusal comes before anything is awaited, so it can be checked without letting time pass.
  expect(notices()).toEqual(['设备不支持对讲']);
  await watch();
  player.openTalk();
  await settle(100);
  expect(status()).toMatchObject({ isTalking: true, isSounding: false });
  player.openTalk();
  await settle(100);
  expect(status()).toMatchObject({ isTalking: false, isSounding: true });
  expect(notices()).toContain('对讲已关闭');
});

test('a talk goes on in silence while the quality changes, and ends when the picture does not come back', async () => {
  await watch();
  player.openTalk();
  await settle(100);
  player.changeQuality(2, '高清');
  await settle(100);
  expect(status()).toMatchObject({ isPlaying: true, isTalking: true, isSounding: false });
  // The talk outlives the stop of the old picture; it is the failed start of the new one that has
  // to close it.
  sdk.failures = { startPlay: '102003' };
  player.changeQuality(1, '均衡');
  await settle(100);
  expect(status()).toMatchObject({ isPlaying: false, isTalking: false });
  expect(sdk.isTalking).toBe(false);
});

test('a talk that was closed while it was being opened leaves no microphone on', async () => {
  await watch();
  sdk.delays = { startVoiceTalk: 2000 };
  player.openTalk();
  await settle(500);
  player.clearStatus();
  // The line opens at 2000 ms, after the talk was closed, and has to be closed once more at that
  // point.
  await settle(3000);
  expect(sdk.isTalking).toBe(false);
  expect(status()).toMatchObject({ isTalking: false, isSounding: false });
});

test('a recording ends on the stream on which it began', async () => {
  await watch();
  player.openRecord();
  await settle(100);
  expect(status().isRecording).toBe(true);
  // The tab now points to the other stream, so the stop must use the type remembered from the
  // beginning of the recording.
  status().setTab(TabType.PLAYBACK);
  player.closeRecord(true);
  expect(sdk.calls.at(-1)).toEqual({ step: 'stopLocalRecord', with: [EZVideoType.VIDEO] });
  expect(notices()).toEqual(['视频已保存至图库中']);
  expect(mediaDatabase.assets()).toHaveLength(1);
});

test.each([
  ['a screenshot', player.capture, 'capturePicture', '截图失败'],
  ['a recording', player.openRecord, 'startLocalRecordWithPath', '录像失败'],
  ['a recording without a folder', player.openRecord, 'createdFolder', '录像失败'],
] as const)('%s that fails is told, and leaves nothing behind', async (_, act, step, notice) => {
  // The picture has to run before the failure is set. The delay makes the step fail only after 500
  // ms, and the user is to be told just once.
  await watch();
  sdk.failures = { [step]: 'full' };
  sdk.delays = { [step]: 500 };
  act();
  await settle(2000);
  expect(notices()).toEqual([notice]);
  expect(status().isRecording).toBe(false);
  expect(mediaDatabase.assets()).toEqual([]);
});

test('a recording that the camera begins after its end was asked for is ended then', async () => {
  await watch();
  sdk.delays = { startLocalRecordWithPath: 1000 };
  player.openRecord();
  await settle(100);
  // This comes 900 ms before the camera answers that it has begun; the wait below takes in that
  // answer.
  player.closeRecord(true);
  await settle(2000);
  expect(sdk.isRecording()).toBe(false);
});

test('a recording is listed also when the camera never tells that its file is closed', async () => {
  await watch();
  player.openRecord();
  await settle(100);
  expect(await player.getLocalFileList()).toEqual([]);
  // The file has to be listed within 3000 ms although the stop is answered only after a minute, so
  // the list cannot depend on that answer.
  sdk.delays = { stopLocalRecord: 60_000 };
  player.closeRecord(true);
  await settle(3000);
  expect(await player.getLocalFileList()).toHaveLength(1);
});

test('a recording whose picture goes before it has begun is not begun', async () => {
  await watch();
  sdk.delays = { createdFolder: 500 };
  player.openRecord();
  await settle(600);
  player.clearStatus();
  await settle(2000);
  expect(sdk.isRecording()).toBe(false);
  expect(status().isRecording).toBe(false);
});
