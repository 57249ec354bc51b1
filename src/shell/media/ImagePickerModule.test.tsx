/*
 * Runs one ImagePickerModule through its camera, album and video paths, with the camera, the video
 * compressor and the object storage mocked. A test queues the camera's answer, calls the module,
 * and compares the result with the settings the camera was given, the permissions asked for and
 * the requests that playServices collected. The setup before each test puts back the phone,
 * permissions, storage, login and colour settings, but the module itself is shared, so the token,
 * bucket and prefix it holds outlast a test.
 */
import { act, render, screen } from '@testing-library/react-native';
import { camera } from '@/platform/camera';
import type { CameraAnswer, CameraAsset } from '@/platform/camera/types';
import { storage } from '@/platform/keyValueStore/storage';
import { mediaCompressor } from '@/platform/mediaCompressor';
import { objectStorage } from '@/platform/objectStorage';
import { host as permissions } from '@/platform/permissions/index.web';
import { phone } from '@/platform/phone';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { NativeMange } from '../bridge/NativeMange';
import { disposeResult } from '../bridge/types';
import { useAuth } from '../stores/useAuth';
import { useSolidCheckInfo } from '../stores/useSolidCheckInfo';
import { ImagePickerModule } from './ImagePickerModule';

// Jest hoists these calls above the imports, so the module under test already loads with the
// mocks.
jest.mock('@/platform/camera');
jest.mock('@/platform/mediaCompressor');
jest.mock('@/platform/objectStorage');
const { launchCamera, launchCustomCamera, launchImageLibrary } = jest.mocked(camera);
const { compressVideo } = jest.mocked(mediaCompressor);

/**
 * The default width of 720 equals the widest video that is sent as it is, so a test has to pass a
 * greater one to reach the compressor.
 */
const asset = (change: Partial<CameraAsset> = {}): CameraAsset => ({
  uri: 'file:///tmp/1.jpg',
  fileName: '1.jpg',
  type: 'image/jpeg',
  width: 720,
  height: 1280,
  fileSize: 9,
  ...change,
});
const refused = (message: string) => disposeResult(false, null, message);

const module = new ImagePickerModule();

beforeEach(() => {
  // Level 34 is above 29, so needsWritePermission is false and the camera is the only permission
  // these tests see asked for.
  Object.assign(phone, { os: 'android', apiLevel: 34 });
  permissions.refused.clear();
  permissions.asked.length = 0;
  storage.clearAll();
  useAuth.getState().signIn({ shUserId: 1 });
  // The threshold is text here on purpose of the check below: _shoot has to turn it into the
  // number 0.2 for the camera.
  useSolidCheckInfo.getState().updateState({ threshold: '0.2', blockPureColorSwitch: true });
  jest.spyOn(console, 'log').mockImplementation();
  render(<OverlayHost />);
});

const shown = { data: 'AA', mime: 'image/jpeg', chromaticValue: '' };

// The number of assets, not the multiple option, decides the shape: one gives a single object, two
// give an array. An asset without a chromaticValue gets the default from _formatData, while 0.5 is
// passed on.
test.each<[string, boolean, CameraAnswer, unknown]>([
  ['one photo', false, { assets: [asset({ base64: 'AA' })] }, disposeResult(true, { images: shown })],
  [
    'several photos',
    true,
    { assets: [asset({ base64: 'AA' }), asset({ base64: 'AA', chromaticValue: 0.5 })] },
    disposeResult(true, { images: [shown, { ...shown, chromaticValue: 0.5 }] }),
  ],
  ['a cancel', false, { didCancel: true }, refused('用户取消选择相册')],
])('the album answers %s', async (_, multiple, answer, result) => {
  launchImageLibrary.mockResolvedValueOnce(answer);
  expect(await module.openPicker({ multiple })).toEqual(result);
  expect(launchImageLibrary).toHaveBeenLastCalledWith(
    expect.objectContaining({ selectionLimit: multiple ? 9 : 1 }),
  );
});

test('the colour test runs only when the backend and the caller want it', async () => {
  launchCamera.mockResolvedValue({ didCancel: true });
  const lastSettings = () => launchCamera.mock.lastCall?.[0];
  expect(await act(() => module.openCamera({ checkSolidColor: true }))).toEqual(refused('用户取消拍照'));
  expect(lastSettings()).toMatchObject({ checkSolidColor: true, threshold: 0.2, includeBase64: true });
  await module.openCamera({ noBase64: true });
  // The backend's switch is still on here, but the caller did not ask, and both are needed.
  expect(lastSettings()).toMatchObject({ checkSolidColor: false, includeBase64: false, cameraType: 'back' });
  // Now the caller asks and the switch is off, which turns the test off as well; a threshold that
  // is already a number stays 0.13.
  useSolidCheckInfo.getState().updateState({ threshold: 0.13, blockPureColorSwitch: false });
  await module.openCamera({ checkSolidColor: true });
  expect(lastSettings()).toMatchObject({ checkSolidColor: false, threshold: 0.13 });
});

test('a shot of one colour is reported and told, and gives nothing', async () => {
  useAuth.getState().setCurrentShopInfo({ shopId: '1001' });
  const sent = playServices(() => ({ code: 200 }));
  launchCustomCamera.mockResolvedValueOnce({ errorCode: 'solidColor' });
  const shot = () => module.openCustomCamera({ checkSolidColor: true, cameraMask: 'frame' });
  // The answer is undefined and not a refusal, because the toast has already told the user.
  expect(await act(shot)).toBeUndefined();
  expect(launchCustomCamera.mock.lastCall?.[0]).toMatchObject({ cameraMask: 'frame' });
  expect(sent.map(({ path, body }) => [path, body])).toEqual([
    ['/qv-api/common/record/userIllegalPicture/add', { shopId: '1001', operationType: 'unknow' }],
  ]);
  expect(screen.getByText('照片拍摄不合格，请重新拍摄上传。')).toBeTruthy();
});

test('a forbidden camera is told each time, and stays shut', async () => {
  const permission = 'android.permission.CAMERA';
  permissions.refused.add(permission);
  // Drops the calls of earlier tests, which would otherwise fail the check that the camera was not
  // launched.
  launchCamera.mockClear();
  expect(await act(() => module.openCamera({}))).toBeUndefined();
  expect(screen.getByText('请开启相机权限')).toBeTruthy();
  expect(await act(() => module.openCameraVideo())).toBeUndefined();
  // A refusal is not remembered, so the second attempt asks again; both return before the camera
  // is reached.
  expect(permissions.asked).toEqual([permission, permission]);
  expect(launchCamera).not.toHaveBeenCalled();
});

// At 720 the video goes out untouched, so canCompress has no effect there. At 721 the compressor's
// file is stored, or the file as it was taken if compressing fails.
test.each([
  [720, 'file:///tmp/1.mp4', true],
  [721, 'file:///tmp/small.mp4', true],
  [721, 'file:///tmp/1.mp4', false],
])('a video %i pixels wide is stored as %s and registered', async (width, uri, canCompress) => {
  jest.spyOn(console, 'warn').mockImplementation();
  const token = { securityToken: 's', accessKeyId: 'a', accessKeySecret: 'b', expiration: 'e' };
  const place = { bucket: 'videos', prefix: 'user' };
  // The token and the place come in one answer to the path ending in /sts; any other request, here
  // the registration, gets the id.
  const sent = playServices(({ path }) => ({
    code: 200,
    result: path.endsWith('/sts') ? { ...token, ...place } : { id: '7' },
  }));
  if (canCompress) compressVideo.mockResolvedValue('file:///tmp/small.mp4');
  else compressVideo.mockRejectedValue(new Error('no codec'));
  const video = asset({ uri: 'file:///tmp/1.mp4', fileName: '1.mp4', type: 'video/mp4', width });
  launchCamera.mockResolvedValueOnce({ assets: [video] });
  expect(await act(() => module.openCameraVideo())).toEqual(
    disposeResult(true, {
      video: { data: { id: '7' }, originName: '1.mp4', mime: 'video/mp4', ...token, ...place },
    }),
  );
  // The key is the token's prefix and a random name, so only its form can be checked. It is also
  // the originName sent to the backend, whereas the page gets the camera's own file name.
  const key = expect.stringMatching(/^user\/\w+$/);
  expect(objectStorage.asyncUploadFile).toHaveBeenLastCalledWith('videos', key, uri, 'video/mp4');
  expect(sent.at(-1)).toMatchObject({
    path: '/qv-api/common/file/upload/video/watermark',
    body: { key, bucket: 'videos', originName: key },
  });
});

test('a video that cannot be stored is kept until the user gives it up, and then an answer, not an error', async () => {
  const sent = playServices(() => ({ code: 500, msg: '繁忙' }));
  launchCamera.mockResolvedValueOnce({ assets: [asset({ type: 'video/mp4' })] });
  // The promise is wrapped in an object because an async function that returned it bare would wait
  // for it, and it settles only after the buttons below are pressed.
  const { answer } = await act(async () => ({ answer: module.openCameraVideo() }));
  await press('重试');
  // Each attempt ends at its token request, so the first try and one retry make two.
  expect(sent).toHaveLength(2);
  await press('取消');
  expect(await answer).toEqual(refused('获取OSS Token失败'));
});

test('a video that is still being made smaller when its user leaves is not stored for the next one', async () => {
  const sent = playServices(() => ({ code: 200 }));
  // This promise never settles, so only the end of the login, which inLogin watches for, can
  // finish the call.
  compressVideo.mockReturnValueOnce(new Promise(() => {}));
  launchCamera.mockResolvedValueOnce({ assets: [asset({ type: 'video/mp4', width: 1080 })] });
  const { answer } = await act(async () => ({ answer: module.openCameraVideo() }));
  expect(compressVideo).toHaveBeenCalled();
  act(() => useAuth.getState().signOut());
  expect(await answer).toBeUndefined();
  // The token is fetched only after the video has been made smaller, so an end at that step leaves
  // no request behind.
  expect(sent).toEqual([]);
});

test('a page reaches the public operations only', async () => {
  const sent = playServices(() => ({ code: 200 }));
  const answers: unknown[] = [];
  const bridge = new NativeMange();
  bridge.register(module);
  const page = {
    postMessage: (text: string) => answers.push(JSON.parse(text).result),
    goBack() {},
    reload() {},
  };
  const navigation = { navigate() {}, goBack() {}, dispatch() {}, reset() {} };
  // TypeScript's private is gone at run time and constructor is inherited, so all three names
  // exist on the module; what sets them apart is that offers does not list them.
  for (const method of ['_getOssToken', '_uploadVideo', 'constructor']) {
    const request = { __KEY__: 'REQUEST', callbackFnId: 1, module: 'image-picker', method, params: {} };
    bridge.handleWebviewMessage(JSON.stringify(request), { current: page }, navigation);
  }
  await settle();
  expect(answers).toEqual(Array(3).fill(refused('方法不存在')));
  expect(sent).toEqual([]);
});
