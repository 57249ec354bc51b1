/*
 * Tests the way of a photo from the camera to its place in an answer or among scanned products. A
 * shot is made smaller, put into storage, linked to the task through the service and then added to
 * the answer, which is saved in its turn. Camera, file and storage modules are mocked, so a test
 * can let one stage fail or hold it back while the user leaves, signs out or shoots again. The
 * later tests follow scanned products from their pictures to the recorded expiry dates.
 */
import { act, renderHook, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import type { PropsWithChildren } from 'react';
import { camera } from '@/platform/camera';
import type { CameraAsset } from '@/platform/camera/types';
import { imageFiles } from '@/platform/imageFiles';
import { objectStorage } from '@/platform/objectStorage';
import { ApiProvider } from '@/shell/ApiProvider';
import { useLocation } from '@/shell/location/useLocation';
import { useTakeSystemPhoto } from '@/shell/media/useTakeSystemPhoto';
import { useAuth } from '@/shell/stores/useAuth';
import type { SelfCheckItem } from '@/task/types';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';
import { allowUploads, playServices, type SentRequest } from '../../jest/services';
import { press, settle } from '../../jest/user';
import { useItemCamera } from './controls/useItemCamera';
import { useRecognizeResult } from './expiry/useRecognizeResult';
import { useReorganize } from './expiry/useReorganize';
import { findCheckItem, useSelfStore } from './useSelfStore';
import { useTakePhoto } from './useTakePhoto';

// Jest lifts these calls above the imports, so the hooks imported above already get the mocked
// modules.
jest.mock('@/platform/camera');
jest.mock('@/platform/imageFiles');
jest.mock('@/platform/objectStorage');
const { launchCamera, launchCustomCamera } = jest.mocked(camera);
const { copy } = jest.mocked(imageFiles);
const { asyncUploadFile } = jest.mocked(objectStorage);

const photo = (id: string) => ({ id, name: id, url: id, contentType: 'image/png' });
/**
 * The same item is put into the store and handed to the camera hooks, as a control gets the item
 * it was drawn with.
 */
const item: SelfCheckItem = {
  taskWorksheetItemId: 11,
  shopCheckContent: { normalFlag: false, otherReason: '滤网破损', images: [photo('old')], text: '' },
};

/**
 * The file name is what the tests follow: it comes back as originName in the link request and
 * becomes the photo's id there.
 */
const shot = (fileName: string): CameraAsset => ({
  uri: `/tmp/${fileName}`,
  fileName,
  type: 'image/jpeg',
  width: 4000,
  height: 3000,
  fileSize: 1,
  chromaticValue: 0.4,
});

/**
 * Toasts and the questions about a retry need these hosts around the hooks, or the tests could not
 * find them on the screen.
 */
const wrapper = ({ children }: PropsWithChildren) => (
  <OverlayHost>
    <ApiProvider>{children}</ApiProvider>
    <Portal.Host />
  </OverlayHost>
);

/** Takes photos as the check item's own control does. */
const open = () => {
  const { result, unmount } = renderHook(
    () => ({
      shootPlain: useItemCamera(item),
      shootMasked: useItemCamera(item, '油炸锅'),
      ...useTakePhoto(),
    }),
    { wrapper },
  );
  // Read once, so later shots use the functions of the first render, whose item knows just the
  // photo old. Photos added since must therefore come from the newest answer, not from that item.
  const { takePhoto, shootPlain, shootMasked } = result.current;
  return {
    takePhoto,
    unmount,
    // Both cameras are given the shot, so the caller need not know which one opens. The shot's
    // promise is not awaited, because it may hang on a held upload or on a question to the user;
    // settling lets the work get as far as it can.
    shoot: async (fileName: string, isMasked = false) => {
      for (const launch of [launchCamera, launchCustomCamera])
        launch.mockResolvedValue({ assets: [shot(fileName)] });
      act(() => void (isMasked ? shootMasked : shootPlain)());
      await settle(100);
    },
  };
};

const isSave = ({ path }: SentRequest) => path.endsWith('/item/upload');

/** Links every photo to the task under its own name; a name may say that it shows a screen. */
const playBackend = (save: () => unknown = () => ({ code: 200 })) =>
  playServices((request) => {
    // Saves are told apart first, since their body has no originName. What remains is taken for a
    // link request, so a shot named a becomes the photo a, and a name with 翻拍 is marked as a
    // picture of a screen.
    if (isSave(request)) return save();
    const { originName } = request.body as { originName: string };
    return { code: 200, data: { ...photo(originName), screenPhoto: originName.includes('翻拍') } };
  });

/**
 * Undefined once the task has left the store, which differs from an empty list of photos.
 */
const shownImages = () => findCheckItem(11)?.entry.shopCheckContent?.images?.map(({ id }) => id);
const savedAnswers = (sent: SentRequest[]) =>
  sent.filter(isSave).map(({ body }) => (body as { submitData: { images: string[] } }).submitData);

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  copy.mockImplementation(async (uri) => `${uri}.small`);
  // A reset also drops one-time results that a test queued and did not use, which a mere clear
  // would leave for the next test.
  asyncUploadFile.mockReset().mockResolvedValue(undefined);
  useAuth.setState({ user: { shUserId: 1 }, currentShopInfo: { shopId: '1' } });
  useLocation.setState({ phoneLocation: { latitude: 31, longitude: 121 } });
  allowUploads();
  useSelfStore.setState({
    selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 1, categories: [{ items: [item] }] }] },
  });
});
afterEach(() =>
  act(() => {
    // What was not saved is gone once another user has come.
    useAuth.setState({ user: { shUserId: 2 } });
  }),
);

// Shot b is taken with functions that know old alone, yet the last save has old, a and b. The
// number of saves on the way is left open, so the last one is awaited.
test('a shot taken before the last one is stored joins it, and the typed reason stays', async () => {
  const sent = playBackend();
  const { shoot } = open();
  await shoot('a');
  await shoot('b', true);
  await waitFor(() =>
    expect(savedAnswers(sent).at(-1)).toEqual({
      normalFlag: false,
      abnormalReasons: [],
      otherReason: '滤网破损',
      text: '',
      images: ['old', 'a', 'b'],
    }),
  );
  expect(shownImages()).toEqual(['old', 'a', 'b']);
  // The mask is what sends a shot to the custom camera.
  expect(launchCustomCamera).toHaveBeenCalledWith(expect.objectContaining({ cameraMask: '油炸锅' }));
  expect(sent[0]?.body).toMatchObject({ originName: 'a', chromaticValue: 0.4, shopId: '1', latitude: 31 });
});

// The first case fails before storage, the second is turned down by the reply to the link. Neither
// may add its photo or block the shot that follows. The failing copy is queued for one call, so b
// is made smaller as usual.
test.each([
  ['it cannot be made smaller', () => copy.mockRejectedValueOnce(new Error('full')), '上传失败'],
  ['it shows a screen', () => undefined, '图片疑似为翻拍，请重新拍摄'],
])('when %s the user is told and the next shot counts', async (_reason, fail, message) => {
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
  playBackend();
  const { shoot } = open();
  // Prepared just before the shot, so that the failure meets this photo.
  fail();
  await shoot('翻拍');
  await waitFor(() => expect(screen.getByText(message)).toBeOnTheScreen());
  expect(shownImages()).toEqual(['old']);
  await shoot('b');
  await waitFor(() => expect(shownImages()).toEqual(['old', 'b']));
});

// Storage fails first, then the link, and the third try succeeds. Two uploads for three tries show
// that a retry goes on from the stage that failed and does not store the photo again.
test('a photo that fails on its way can be sent again from there, or be given up', async () => {
  // Replies are popped off the end; once the list is empty, links succeed with photo a.
  const links: unknown[] = [{ code: 500, message: '服务器繁忙' }];
  playServices((request) =>
    request.path.includes('/gallery/') ? (links.pop() ?? { code: 200, data: photo('a') }) : { code: 200 },
  );
  const { shoot, takePhoto } = open();
  asyncUploadFile.mockRejectedValueOnce(new Error('expired'));
  await shoot('a');
  await waitFor(() => expect(screen.getByText('上传失败')).toBeOnTheScreen());
  await press('重试');
  await waitFor(() => expect(screen.getByText('服务器繁忙')).toBeOnTheScreen());
  expect(shownImages()).toEqual(['old']);
  await press('重试');
  await waitFor(() => expect(shownImages()).toEqual(['old', 'a']));
  expect(asyncUploadFile).toHaveBeenCalledTimes(2);

  const stored = { bucket: 'photos', key: 'b', contentType: 'image/png' };
  // A photo that is in storage already, passed straight to takePhoto, so its first stage is the
  // link.
  const place = { worksheetType: 'SELF', taskId: 1, taskWorksheetItemId: 11 } as const;
  const photos = { ...place, uploadResponse: [stored] };
  // Both ways in must end alike when the user gives up. takePhoto is not awaited here, because it
  // may wait for the answer to the question that is pressed further down.
  for (const take of [() => shoot('b'), async () => void takePhoto(photos)]) {
    links.push({ code: 500, message: '任务已关闭' });
    await act(take);
    await waitFor(() => expect(screen.getByText('任务已关闭')).toBeOnTheScreen());
    await press('取消');
    await waitFor(() => expect(screen.getByText('关联数据异常，请重试')).toBeOnTheScreen());
    expect(shownImages()).toEqual(['old', 'a']);
    // Without this the toast of the first round could still satisfy the check in the second.
    act(() => hideToast());
  }

  // A refused login cannot be mended by sending again, so no retry is offered.
  links.push(Response.json({}, { status: 401 }));
  await act(() => takePhoto(photos));
  expect(screen.queryByText('重试')).toBeNull();
});

// The service keeps the photo but its reply fails. The gallery is then asked, and the photo is
// found there with its new id. One held entry shows that the link was not sent twice.
test('a photo joins the task once, though the reply to it is lost', async () => {
  const held: ReturnType<typeof photo>[] = [];
  playServices(({ path, method, body }) => {
    if (!path.includes('/gallery')) return { code: 200 };
    if (method === 'GET') return { code: 200, result: held };
    const { originName: name } = body as { originName: string };
    // Kept before the error is thrown, as when a request arrives and its reply gets lost.
    held.push({ ...photo(`new ${name}`), name });
    throw new TypeError('Failed to fetch');
  });
  const { shoot } = open();
  await shoot('a');
  await waitFor(() => expect(shownImages()).toEqual(['old', 'new a']));
  expect(held).toHaveLength(1);
  expect(screen.queryByText('重试')).toBeNull();
});

// The upload is held until the store is empty and the hooks are unmounted. The one save must still
// have the photo old and the typed reason, or storing a late photo would wipe what the user had
// given.
test('a photo that is stored after the task was left keeps the earlier answer', async () => {
  const sent = playBackend();
  const { shoot, unmount } = open();
  const stored: (() => void)[] = [];
  asyncUploadFile.mockReturnValueOnce(new Promise<void>((resolve) => stored.push(resolve)));
  await shoot('a');
  act(() => useSelfStore.getState().resetSelfTaskDetail());
  unmount();
  await act(async () => stored[0]?.());
  await waitFor(() =>
    expect(savedAnswers(sent)).toEqual([
      expect.objectContaining({ images: ['old', 'a'], otherReason: '滤网破损' }),
    ]),
  );
});

// The second tap comes while the first camera is pending and opens none. Cancelling must release
// that hold, which the later third call shows by launching again.
test('two quick taps open one camera', async () => {
  // The setup before each test does not clear the camera's calls, so those of earlier tests would
  // be counted too.
  launchCamera.mockClear();
  launchCamera.mockResolvedValue({ didCancel: true });
  const { result } = renderHook(() => useTakeSystemPhoto(), { wrapper });
  const { takeSystemPhoto } = result.current;
  await act(() => Promise.all([takeSystemPhoto(), takeSystemPhoto()]));
  expect(launchCamera).toHaveBeenCalledTimes(1);
  await act(() => takeSystemPhoto());
  expect(launchCamera).toHaveBeenCalledTimes(2);
});

/** Lists products as an expiry worksheet on screen does; their ids begin with `firstId`. */
const showProducts = (firstId: number, ...names: string[]) =>
  useReorganize
    .getState()
    .setItems(names.map((productName, at) => ({ productName, taskItemId: firstId + at, used: false })));

const expirationTime = 1_900_000_000;
/**
 * One product has a picture and the other has none, so a scan of both needs a single upload.
 */
const scanned: Parameters<ReturnType<typeof useTakePhoto>['takePhoto']>[0] = {
  worksheetType: 'VALIDITY',
  validImageType: 'RECOGNIZE',
  uploadResponse: [
    { boomName: '鸡翅', expirationTime, url: '/data/scans/crop.jpg' },
    { boomName: '生菜', expirationTime },
  ],
};

// 鸡翅 gets the id of its stored picture and 生菜 goes on without one. The bare path must reach
// storage as a file URL, and the name sent is a random version 4 UUID with the ending .jpg in
// place of crop.jpg.
test('the pictures of scanned products are stored, and the products go on with their ids', async () => {
  const sent = playServices(({ path }) => ({
    code: 200,
    result: path.includes('/upload/') && photo('crop'),
  }));
  showProducts(1, '鸡翅', '生菜');
  const { takePhoto } = open();
  await act(() => takePhoto(scanned));
  const { 鸡翅: wings, 生菜: lettuce } = useRecognizeResult.getState().productMap;
  expect([wings?.[0]?.imageId, lettuce?.[0]?.imageId]).toEqual(['crop', undefined]);
  expect(asyncUploadFile).toHaveBeenCalledTimes(1);
  expect(asyncUploadFile.mock.lastCall?.slice(2)).toEqual(['file:///data/scans/crop.jpg', 'image/png']);
  expect(sent[0]?.body).toMatchObject({
    originName: expect.stringMatching(
      /^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}\.jpg$/,
    ),
  });
});

// 生菜 was recognised but the worksheet lists 鸡翅 alone, so no upload may be spent on it.
test('the picture of a scanned product that is not on the list is not sent', async () => {
  playServices(() => ({ code: 200, result: photo('crop') }));
  asyncUploadFile.mockClear();
  showProducts(1, '鸡翅');
  const uploadResponse = [{ boomName: '生菜', expirationTime, url: '/cache/crop.jpg' }];
  const { takePhoto } = open();
  await act(() => takePhoto({ ...scanned, uploadResponse }));
  expect(asyncUploadFile).not.toHaveBeenCalled();
});

// The first picture is stored and the second fails. No product is shown until the scan is
// complete, and the retry uploads one picture, which makes three calls: two at first and one
// again.
test('a scan is kept when a picture of it fails, and only that one is sent again', async () => {
  playServices(({ path }) => ({ code: 200, result: path.includes('/upload/') && photo('crop') }));
  useRecognizeResult.getState().clear();
  showProducts(1, '鸡翅', '生菜');
  asyncUploadFile.mockResolvedValueOnce(undefined).mockRejectedValueOnce(new Error('expired'));
  const { takePhoto } = open();
  const uploadResponse = ['鸡翅', '生菜'].map((boomName) => ({
    boomName,
    expirationTime,
    url: '/cache/a.jpg',
  }));
  // Not awaited, because the call goes on waiting until the user answers the question about a
  // retry.
  await act(async () => void takePhoto({ ...scanned, uploadResponse }));
  expect(useRecognizeResult.getState().productMap).toEqual({});
  await press('重试');
  expect(Object.keys(useRecognizeResult.getState().productMap)).toEqual(['鸡翅', '生菜']);
  expect(asyncUploadFile).toHaveBeenCalledTimes(3);
});

// The list turns from ids 1 and 2 to id 11 while a picture is on its way. The dates must be
// recorded for 1 and 2, although 鸡翅 is also on the new list, and must not appear among the
// products of the worksheet now shown.
test('a scan counts for the worksheet it was made on, also when the user has turned to the next', async () => {
  const sent = playServices(() => ({ code: 200, result: photo('crop') }));
  const stored: (() => void)[] = [];
  asyncUploadFile.mockReturnValueOnce(new Promise<void>((resolve) => stored.push(resolve)));
  useRecognizeResult.getState().clear();
  showProducts(1, '鸡翅', '生菜');
  const { takePhoto } = open();
  await act(async () => void takePhoto(scanned));
  showProducts(11, '鸡翅');
  await act(async () => stored[0]?.());
  const recorded = sent.filter(({ path }) => path.endsWith('/validity/upload'));
  expect(recorded.map(({ body }) => (body as { itemId: number }).itemId)).toEqual([1, 2]);
  expect(useRecognizeResult.getState().productMap).toEqual({});
});

// The upload ends after another user has signed in. Nothing may be sent then, or the first user's
// scan would be recorded under the second one's login.
test('what one user has scanned is not recorded for the next, however late its pictures are stored', async () => {
  const sent = playServices(() => ({ code: 200, result: photo('crop') }));
  const stored: (() => void)[] = [];
  asyncUploadFile.mockReturnValueOnce(new Promise<void>((resolve) => stored.push(resolve)));
  useAuth.setState({ token: 'first' });
  showProducts(1, '鸡翅', '生菜');
  const { takePhoto } = open();
  // The call may reject once its user is gone; catching that keeps it from failing the test as an
  // unhandled rejection.
  await act(async () => void takePhoto(scanned).catch(noop));
  await act(async () => useAuth.getState().signOut());
  await act(async () => useAuth.setState({ user: { shUserId: 3 }, token: 'second' }));
  await act(async () => stored[0]?.());
  expect(sent).toEqual([]);
});

// The date of 鸡翅 is accepted and that of 生菜 refused. The retry repeats id 2 alone, so the ids sent
// are 1, 2, 2. Giving up empties the list of 生菜 but keeps 鸡翅.
test('an expiry date that the service refuses is sent again, and no longer shown when it is given up', async () => {
  const lettuce = 2;
  const sent = playServices(({ body }) =>
    JSON.stringify(body).includes(`"itemId":${lettuce}`) ? { code: 500, msg: '服务器繁忙' } : { code: 200 },
  );
  useRecognizeResult.getState().clear();
  showProducts(1, '鸡翅', '生菜');
  const { takePhoto } = open();
  const uploadResponse = ['鸡翅', '生菜'].map((boomName) => ({ boomName, expirationTime }));
  await act(() => takePhoto({ ...scanned, uploadResponse }));
  await waitFor(() => expect(screen.getByText('效期没有保存，是否重试？')).toBeOnTheScreen());
  await press('重试');
  await waitFor(() => expect(screen.getByText('效期没有保存，是否重试？')).toBeOnTheScreen());
  await press('取消');
  await waitFor(() =>
    expect(useRecognizeResult.getState().productMap).toMatchObject({ 鸡翅: [{}], 生菜: [] }),
  );
  expect(sent.map(({ body }) => body)).toMatchObject([{ itemId: 1 }, { itemId: 2 }, { itemId: 2 }]);
  // After the date was given up, the product can be scanned anew: without a date it goes to the
  // external products, still with id 2.
  await act(() => takePhoto({ ...scanned, uploadResponse: [{ boomName: '生菜' }] }));
  expect(useRecognizeResult.getState().externalProductMap).toEqual({ 生菜: [{ taskItemId: lettuce }] });
});

// Two scans fail one after the other, yet one question covers both: a single press sends two
// records and leaves no second question behind.
test('products that are scanned without a network are asked about and sent again together', async () => {
  let isOffline = true;
  const sent = playServices(() => {
    if (isOffline) throw new Error('no network');
    return { code: 200 };
  });
  showProducts(1, '鸡翅', '生菜');
  const { takePhoto } = open();
  for (const boomName of ['鸡翅', '生菜']) {
    await act(() => takePhoto({ ...scanned, uploadResponse: [{ boomName, expirationTime }] }));
  }
  await waitFor(() => expect(screen.getByText('效期没有保存，是否重试？')).toBeOnTheScreen());
  isOffline = false;
  // Empties the same array that the service writes to, so the failed attempts are not counted with
  // the retry.
  sent.length = 0;
  await press('重试');
  expect(screen.queryByText('重试')).toBeNull();
  const records = sent.filter(({ method }) => method === 'POST');
  expect(records).toHaveLength(2);
});
