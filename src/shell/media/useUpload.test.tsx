import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { UnauthorizedError } from '@/http/errors';
import { files } from '@/platform/files';
import { objectStorage } from '@/platform/objectStorage';
import { host as permissions } from '@/platform/permissions/index.web';
import { phone } from '@/platform/phone';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ApiProvider } from '../ApiProvider';
import { useGlobalOssToken } from '../loaders/useGlobalOssToken';
import { useAuth } from '../stores/useAuth';
import { _useOssToken, type StsToken } from '../stores/useOssToken';
import { storeObject } from './storeObject';
import type { UploadOptions } from './uploadFiles';
import { useUpload } from './useUpload';

jest.mock('@/platform/objectStorage');
const { initSDK, asyncUploadFile } = jest.mocked(objectStorage);

const tokenOf = (name: string) => ({
  securityToken: name,
  accessKeyId: 'id',
  accessKeySecret: 'secret',
  expiration: 'soon',
  bucket: `${name}-bucket`,
  prefix: `${name}/`,
});

const photo = { uri: 'file:///a.jpg', fileName: 'a.jpg', chromaticValue: 0.4 };
const video = { uri: 'file:///b.mp4', fileName: 'b.mp4', contentType: 'video/mp4' };
const place = { shopId: '1001', latitude: 31, longitude: 121 };

/** The credentials that the uploader held when each file was handed to it, and where the file went. */
const storedBy: Record<string, string> = {};

beforeEach(() => {
  useAuth.getState().signIn({ shUserId: 1 });
  asyncUploadFile.mockImplementation(async (bucket, key, uri) => {
    storedBy[uri] = `${initSDK.mock.lastCall?.[0]}: ${bucket}/${key.split('/')[0]}`;
  });
  _useOssToken.getState().updateData(tokenOf('user'));
  Object.assign(phone, { os: 'android', apiLevel: 34 });
});

const wrapper = ({ children }: PropsWithChildren) => (
  <OverlayHost>
    <ApiProvider>{children}</ApiProvider>
  </OverlayHost>
);

/** Gives credentials, and registers every file under the name of the path it came by. */
const playBackend = (token: StsToken | null = tokenOf('shop')) =>
  playServices(({ path, body }) =>
    path.endsWith('/sts')
      ? { code: 200, result: token }
      : {
          code: 200,
          result: { id: path.split('/upload/')[1], name: (body as { originName: string }).originName },
        },
  );

test.each<[Parameters<typeof useUpload>, UploadOptions, string]>([
  [[], {}, 'image'],
  [[true], {}, 'image/watermark'],
  [[true], { watermark: place }, 'image/watermarkOfShop'],
  [[false, false, true], { watermark: place }, 'image/watermark/internal'],
])('useUpload(%j) with %j registers a photo by %s', async (switches, options, endpoint) => {
  const sent = playBackend();
  const { result } = renderHook(() => useUpload(...switches), { wrapper });
  const answer = await act(() => result.current.uploadFile([video, photo], options));
  expect(answer).toEqual([
    { id: 'video/watermark', name: 'b.mp4' },
    { id: endpoint, name: 'a.jpg' },
  ]);
  expect(sent.at(-1)?.body).toEqual({
    key: expect.stringMatching(/^user\/[a-z0-9]{21}$/),
    bucket: 'user-bucket',
    chromaticValue: 0.4,
    originName: 'a.jpg',
    contentType: 'image/png',
    ...options.watermark,
  });
  expect(screen.queryByText('上传中')).toBeNull();
});

test('raw files are stored in the order given and not registered', async () => {
  const sent = playBackend();
  const { result } = renderHook(() => useUpload(false, true), { wrapper });
  const answer = await act(() => result.current.uploadFile([photo, video], { watermark: place }));
  expect(answer).toMatchObject([
    { originName: 'a.jpg', ...place },
    { originName: 'b.mp4', contentType: 'video/mp4', ...place },
  ]);
  expect(sent).toEqual([]);
});

test('each file is stored under the credentials of its own key, whoever used the uploader last', async () => {
  playBackend();
  const ofUser = renderHook(() => useUpload(false, true), { wrapper });
  const ofShop = renderHook(() => useUpload(false, false, true, true), { wrapper });
  await waitFor(() => expect(initSDK.mock.lastCall?.[0]).toBe('shop'));
  await act(() =>
    Promise.all([
      ofUser.result.current.uploadFile([photo, { uri: 'file:///c.jpg' }]),
      ofShop.result.current.uploadFile([{ uri: 'file:///licence.jpg' }]),
      storeObject(tokenOf('video'), 'video/1', 'file:///d.mp4', 'video/mp4'),
    ]),
  );
  expect(storedBy).toMatchObject({
    'file:///a.jpg': 'user: user-bucket/user',
    'file:///c.jpg': 'user: user-bucket/user',
    'file:///licence.jpg': 'shop: shop-bucket/shop',
    'file:///d.mp4': 'video: video-bucket/video',
  });
});

test('an uploader that cannot take its credentials costs no screen, and gets them again with the next file', async () => {
  playBackend();
  jest.spyOn(console, 'log').mockImplementation();
  act(() => _useOssToken.getState().updateData(tokenOf('new')));
  initSDK.mockImplementationOnce(() => {
    throw new TypeError('no uploader');
  });
  const { result } = renderHook(() => useUpload(), { wrapper });
  await act(() => result.current.uploadFile([photo]));
  expect(storedBy['file:///a.jpg']).toBe('new: new-bucket/new');
});

test.each([
  ['the storage refuses it', () => asyncUploadFile.mockRejectedValueOnce(new Error('403')), '403'],
  [
    'there are no credentials yet',
    () => _useOssToken.setState({ data: undefined }),
    '上传凭证未就绪，请稍后重试',
  ],
])('the user is told when a file is not stored because %s, and can try again', async (_, fail, cause) => {
  jest.spyOn(console, 'log').mockImplementation();
  const sent = playBackend(null);
  const { result } = renderHook(() => useUpload(), { wrapper });
  act(() => fail());
  const upload = () =>
    act(() => result.current.uploadFile([photo], { canRetry: true }).catch((error: Error) => error.message));
  expect(await upload()).toBe(`上传文件失败: ${cause}`);
  expect(screen.getByText('上传失败')).toBeTruthy();
  expect(screen.queryByText('上传中')).toBeNull();
  expect(sent.map(({ path }) => path)).toEqual([expect.stringMatching(/sts$/)]);
  act(() => _useOssToken.getState().updateData(tokenOf('user')));
  expect(await upload()).toEqual([{ id: 'image', name: 'a.jpg' }]);
});

test('of several files, the one that fails is sent again by itself, or left out', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  playBackend(null);
  const { result } = renderHook(() => useUpload(), { wrapper });
  const others = ['b.jpg', 'c.jpg'].map((fileName) => ({ uri: `file:///${fileName}`, fileName }));
  const upload = async (answers: string[]) => {
    asyncUploadFile.mockClear();
    for (const _ of answers) asyncUploadFile.mockRejectedValueOnce(new Error('403'));
    const { stored } = await act(async () => ({ stored: result.current.uploadFile([photo, ...others]) }));
    for (const answer of answers) {
      await waitFor(() => expect(screen.getByText('照片没有保存，是否重试？')).toBeTruthy());
      expect(screen.queryByText('上传中')).toBeNull();
      await press(answer, 0);
      await waitFor(() => expect(screen.queryByText('照片没有保存，是否重试？')).toBeNull());
    }
    let names: string[] = [];
    await act(async () => {
      names = (await stored)?.map(({ name }) => name) ?? [];
    });
    return names;
  };
  expect(await upload(['重试'])).toEqual(['a.jpg', 'b.jpg', 'c.jpg']);
  expect(asyncUploadFile).toHaveBeenCalledTimes(4);
  expect(await upload(['取消'])).toEqual(['b.jpg', 'c.jpg']);
});

test('a file that nothing waits for any more is not asked about', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  playBackend(null);
  asyncUploadFile.mockRejectedValueOnce(new Error('403'));
  const { result } = renderHook(() => useUpload(), { wrapper });
  const upload = () => result.current.uploadFile([photo], { isWanted: () => false });
  await act(() => expect(upload()).rejects.toThrow('上传失败'));
  expect(screen.queryByText('照片没有保存，是否重试？')).toBeNull();
});

test.each([
  ['a picture', photo, 400_000, 120_000],
  ['a long video', video, 30_000_000, 600_000],
])(
  '%s that a dead connection holds is given up, and no longer covers the screen',
  async (_, file, size, limit) => {
    jest.spyOn(console, 'log').mockImplementation();
    playBackend();
    jest.spyOn(files, 'status').mockResolvedValue({ name: '', size });
    asyncUploadFile.mockReturnValueOnce(new Promise(() => {}));
    const { result } = renderHook(() => useUpload(), { wrapper });
    const failure = jest.fn();
    await act(async () => void result.current.uploadFile([file], { canRetry: true }).catch(failure));
    await settle(limit - 1);
    expect(screen.getByText('上传中')).toBeTruthy();
    await settle(1);
    expect(failure).toHaveBeenCalled();
    expect(screen.queryByText('上传中')).toBeNull();
  },
);

test('a file that is still on its way when its user leaves is given up at once, not left to the next one', async () => {
  const sent = playBackend();
  asyncUploadFile.mockReturnValueOnce(new Promise(() => {}));
  const { result } = renderHook(() => useUpload(), { wrapper });
  const failure = jest.fn();
  await act(async () => void result.current.uploadFile([photo, video]).catch(failure));
  await act(async () => useAuth.getState().signOut());
  expect(failure).toHaveBeenCalledWith(expect.any(UnauthorizedError));
  expect(screen.queryByText('上传失败')).toBeNull();
  expect(sent).toEqual([]);
});

let shUserId = 17;

test.each<[string, Parameters<typeof useUpload>]>([
  ['user', []],
  ['shop', [false, false, true, true]],
])(
  'an upload that lacks valid credentials of the %s fetches them, and is sent unasked',
  async (_, switches) => {
    jest.spyOn(console, 'log').mockImplementation();
    // Nothing that an earlier user has loaded is kept for a new one.
    useAuth.getState().signIn({ shUserId: shUserId++ });
    _useOssToken.setState({ data: undefined });
    playServices(() => ({ code: 500, msg: '繁忙' }));
    const use = () => {
      useGlobalOssToken();
      return useUpload(...switches);
    };
    const { result } = renderHook(use, { wrapper });
    await waitFor(() => expect(screen.getByText('繁忙')).toBeTruthy());
    // A pick began before the credentials came.
    const { uploadFile } = result.current;
    playBackend();
    expect(await act(() => uploadFile([photo]))).toHaveLength(1);
    playBackend(tokenOf('new'));
    asyncUploadFile.mockRejectedValueOnce(new Error('expired'));
    expect(await act(() => uploadFile([photo]))).toHaveLength(1);
    expect(storedBy['file:///a.jpg']).toBe('new: new-bucket/new');
    expect(screen.queryByText('上传失败')).toBeNull();
  },
);

test('without a file nothing is stored', async () => {
  const { result } = renderHook(() => useUpload(), { wrapper });
  expect(await act(() => result.current.uploadFile([]))).toBeUndefined();
  expect(screen.getByText('请选择文件')).toBeTruthy();
});

test.each([
  [28, true],
  [29, false],
])('Android API %i asks for leave to write files: %s', async (apiLevel, isAsked) => {
  const permission = 'android.permission.WRITE_EXTERNAL_STORAGE';
  Object.assign(phone, { apiLevel });
  permissions.refused.add(permission);
  permissions.asked.length = 0;
  playBackend();
  const { result } = renderHook(() => useUpload(), { wrapper });
  expect(await act(() => result.current.uploadFile([photo]))).toHaveLength(1);
  expect(permissions.asked).toEqual(isAsked ? [permission] : []);
  expect(screen.queryAllByText('请授予写入权限')).toHaveLength(isAsked ? 1 : 0);
});
