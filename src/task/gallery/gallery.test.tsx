/*
 * Runs the three gallery screens against a played service and a mocked object storage. The first
 * tests cover choosing: what is ticked at the start, what the callback receives, and what happens
 * with odd parameters, failed loading or another task of the same id. The later ones cover
 * uploading, where `holdUpload` keeps a file on its way so that a test can look at the screen or
 * leave it in the meantime. Timers are advanced by hand through `settle` and `press`.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { cropPicker } from '@/platform/cropPicker';
import { host as phoneFiles } from '@/platform/files/index.web';
import { objectStorage } from '@/platform/objectStorage';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { allowUploads, playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { CommonGallery, GalleryIndex, TaskGallery } from './galleryScreens';
import type { GalleryParams } from './routes';

jest.mock('@/platform/objectStorage');
const { asyncUploadFile } = jest.mocked(objectStorage);

const photo = (id: string) => ({ id, name: id, url: `https://a.test/${id}`, contentType: 'image/png' });

/** Opens a gallery above two other screens. */
const open = async (component: ComponentType, params: GalleryParams) => {
  // `TaskDetail` lies directly below the gallery, so its text 任务 on the screen proves that the
  // gallery has closed.
  openScreens({ Main: '首页', TaskDetail: '任务', TaskGallery: component }, [
    { name: 'Main' },
    { name: 'TaskDetail' },
    { name: 'TaskGallery', params },
  ]);
  await settle(500);
};

logInForEach();
beforeEach(() => {
  // The test's phone has no place, and its navigation would rather have no functions among the parameters.
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  jest.spyOn(console, 'warn').mockImplementation(() => undefined);
});
afterEach(async () => {
  // The cache forgets a closed screen's answers on a timer.
  await jest.runAllTimersAsync();
});

// The gallery holds a, b and c, of which a and b are attached. Unticking a and ticking c leaves b
// and c: two galleries hand back both, while `CommonGallery` leaves out b, which its opener
// already has.
test.each([
  ['of a shop hands back all that is ticked', TaskGallery, ['b', 'c'], false],
  ['of the task service hands back what is new', CommonGallery, ['c'], false],
  ['of a disinfection leaves going back to its opener', GalleryIndex, ['b', 'c'], true],
])('a gallery %s', async (_what, component, chosen, stays) => {
  const sent = playServices(() => ({ code: 200, data: ['a', 'b', 'c'].map(photo) }));
  const callback = jest.fn();
  await open(component, {
    taskId: 7,
    taskType: 'SELF',
    situationItemImages: [photo('a'), photo('b')],
    callback,
  });
  // The expected query is looked up by the component's function name, so renaming a screen also
  // means renaming its key here.
  expect(sent[0]?.query).toEqual(
    {
      TaskGallery: { taskId: '7', taskType: 'SELF' },
      CommonGallery: { taskId: '7', taskType: 'SELF', fromType: '1' },
      GalleryIndex: { taskId: '7', taskType: 'disinfection' },
    }[component.name],
  );
  const [a, b, c] = screen.getAllByRole('checkbox');
  expect(b).toBeChecked();
  expect(c).not.toBeChecked();
  if (a) fireEvent.press(a);
  if (c) fireEvent.press(c);
  const button = screen.getByText('确定');
  fireEvent.press(button);
  // The second press comes before the screen has had time to close. The list of calls below has a
  // single entry, so a double press must not hand the files back twice.
  if (!stays) fireEvent.press(button);
  await settle(500);
  expect(callback.mock.calls.map(([files]) => files.map(({ id }: { id: string }) => id))).toEqual([chosen]);
  expect(screen.queryByText('确定') !== null).toBe(stays);
  if (!stays) expect(screen.getByText('任务')).toBeOnTheScreen();
});

test('a gallery that was opened with texts in place of its opener’s function and photos works all the same', async () => {
  playServices(() => ({ code: 200, data: ['a'].map(photo) }));
  // `as never` gets the wrong types past the compiler. A text cannot be called, so confirming has
  // to close the gallery without calling it.
  await open(TaskGallery, { taskId: 7, callback: 'done' as never, situationItemImages: 'a' as never });
  await press('确定');
  expect(screen.getByText('任务')).toBeOnTheScreen();
});

test.each([
  ['of a shop', TaskGallery],
  ['of a disinfection', GalleryIndex],
])(
  'a gallery %s that cannot be loaded says so, and takes away nothing that is attached',
  async (_what, component) => {
    // Each request fails, also the one after 重新加载, so the choice is confirmed with nothing loaded.
    // Calling back with an empty list would tell the opener to drop photo a.
    playServices(() => ({ code: 500, message: '服务繁忙' }));
    const callback = jest.fn();
    await open(component, { taskId: 9, situationItemImages: [photo('a')], callback });
    expect(screen.getByText('照片加载失败')).toBeOnTheScreen();
    await press('重新加载');
    await press('确定');
    expect(screen.getByText('任务')).toBeOnTheScreen();
    expect(callback).not.toHaveBeenCalled();
  },
);

test('the photos of another task with the same id do not stay', async () => {
  // The two tasks differ only in `taskType`. Unmounting closes the screens but does not empty the
  // cache, so an answer kept under the id alone would show the first task's photo again.
  playServices(({ query }) => ({ code: 200, data: query.taskType === 'SELF' ? [photo('a')] : [] }));
  await open(TaskGallery, { taskId: 11, taskType: 'SELF' });
  expect(screen.getByRole('checkbox')).toBeOnTheScreen();
  screen.unmount();
  await open(TaskGallery, { taskId: 11, taskType: 'PATROL' });
  expect(screen.queryByRole('checkbox')).toBeNull();
});

/** Keeps the next file on its way until the call that this returns. */
const holdUpload = () => {
  // The promise runs its function at once, so `end` already resolves it when this returns. Each
  // call queues one held upload, and the queue is used up in order: hold the files in the order in
  // which they will be sent.
  let end = () => {};
  asyncUploadFile.mockReturnValueOnce(
    new Promise<void>((resolve) => {
      end = resolve;
    }),
  );
  return () => act(async () => end());
};

/** Has the album give a photo and a video. */
const fillAlbum = () =>
  jest.spyOn(cropPicker, 'openPicker').mockResolvedValue(
    [
      ['a.jpg', 'image/jpeg'],
      ['b.mp4', 'video/mp4'],
    ].map(([name = '', mime = '']) => ({
      path: phoneFiles.add(new Blob([name]), name),
      mime,
      size: 5,
      width: 40,
      height: 30,
    })),
  );

test.each([
  ['', false],
  [' once, though the first reply is lost', true],
])(
  'photos and videos are stored one by one, each under its own loading box, and join the task%s',
  async (_how, isLost) => {
    // Plays the service's own store: a POST adds to it and a GET returns it, so the reloaded
    // gallery shows what has really joined.
    const held: ReturnType<typeof photo>[] = [];
    const sent = playServices(({ path, method, body }) => {
      if (method === 'GET') return { code: 200, data: held };
      const { originName: name } = body as { originName: string };
      // The id joins the last part of the request's path and the file's name, which lets the check
      // below tell that the photo went to `picture` and the video to `video`.
      held.push({ ...photo(`${path.split('/').at(-1)} ${name}`), name });
      // The file is kept before the error is thrown, as when a reply is lost on the way. Adding it
      // blindly once more would leave three entries in place of two.
      if (isLost && held.length === 1) throw new TypeError('Failed to fetch');
      return { code: 200, data: held.at(-1) };
    });
    allowUploads();
    // The first file is through at once and the second is held, so one tile and the loading box
    // are on the screen together.
    asyncUploadFile.mockResolvedValueOnce(undefined);
    const endSecond = holdUpload();
    fillAlbum();
    await open(CommonGallery, { taskId: 8, taskType: 'PATROL', isUpload: true, shopId: '1001' });
    expect(screen.getByText('暂无数据')).toBeOnTheScreen();
    await press('上传');
    await press('相册选择', 2000);
    expect(screen.getAllByLabelText('图片')).toHaveLength(1);
    expect(screen.getByText('上传中')).toBeOnTheScreen();
    await endSecond();
    await settle(2000);
    // The video counts as 图片 too, because `photo` gives each entry the type `image/png`.
    expect(screen.getAllByLabelText('图片')).toHaveLength(2);
    expect(screen.queryByText('上传中')).toBeNull();
    expect(held.map(({ id }) => id)).toEqual(['picture a.jpg', 'video b.mp4']);
    expect(sent.find(({ method }) => method === 'POST')?.body).toMatchObject({
      taskId: 8,
      taskType: 'PATROL',
      fromType: 1,
      shopId: '1001',
    });
  },
);

/**
 * Goes back while the first file is on its way, so the caller must have queued an unfinished
 * upload before.
 */
const leaveWhileUploading = async () => {
  fillAlbum();
  await open(CommonGallery, { taskId: 8, taskType: 'PATROL', isUpload: true });
  await press('上传');
  await press('相册选择', 2000);
  act(() => navigation.goBack());
  await settle(500);
};

test('the files that follow the first hold up nobody who has left the gallery', async () => {
  playServices(({ method }) => ({ code: 200, data: method === 'GET' ? [] : photo('a') }));
  allowUploads();
  const endFirst = holdUpload();
  const endSecond = holdUpload();
  await leaveWhileUploading();
  // This forgets the calls so far but keeps the queued results. The single call counted below is
  // therefore the second file, which is still held while no loading box may show.
  asyncUploadFile.mockClear();
  await endFirst();
  await settle(2000);
  expect(asyncUploadFile).toHaveBeenCalledTimes(1);
  expect(screen.queryByText('上传中')).toBeNull();
  await endSecond();
});

test('a file that fails once its gallery was left can still join the task', async () => {
  const sent = playServices(({ method }) => ({ code: 200, data: method === 'GET' ? [] : photo('a') }));
  allowUploads();
  let fail = (_error: Error) => {};
  // The rejection is kept for later, since the file must fail only after the user has gone back.
  const lost = new Promise<void>((_, reject) => {
    fail = reject;
  });
  asyncUploadFile.mockReturnValueOnce(lost);
  await leaveWhileUploading();
  fail(new Error('Network Error'));
  await settle(1000);
  await press('重试', 2000);
  // One POST for each of the two files: the first joins after the retry, and the second is not
  // lost with it.
  expect(sent.filter(({ method }) => method === 'POST')).toHaveLength(2);
});
