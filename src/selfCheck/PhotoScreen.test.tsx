/*
 * Tests the photo screen of a self-check on top of a small stack, with camera, image files and
 * object storage mocked and the service's replies played by each test. Before each test the store
 * gets one check item, 11, answered with the photos "b" and "later"; the reply to the gallery's
 * GET decides which of them the screen can offer. The tests then compare what is on screen, what
 * the item in the store holds and which POST bodies went out.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { camera } from '@/platform/camera';
import { imageFiles } from '@/platform/imageFiles';
import { objectStorage } from '@/platform/objectStorage';
import { PagerView } from '@/platform/pagerView';
import { useAuth } from '@/shell/stores/useAuth';
import { openScreens } from '../../jest/screens';
import { allowUploads, playServices } from '../../jest/services';
import { press, settle } from '../../jest/user';
import { PhotoScreen } from './PhotoScreen';
import { changeAnswerById, selfAnswers } from './selfAnswers';
import { findCheckItem, useSelfStore } from './useSelfStore';

// babel-jest lifts these calls above the imports, so the screen already gets the mocked modules
// when it is loaded.
jest.mock('@/platform/camera');
jest.mock('@/platform/imageFiles');
jest.mock('@/platform/objectStorage');

const photo = (id: string, screenPhoto = false) => ({
  id,
  name: id,
  url: `https://a.test/${id}`,
  contentType: 'image/png',
  screenPhoto,
});

/**
 * Raised before each test, so every test works on a task of its own, starting with 1.
 */
let taskId = 0;
/**
 * The three zero indexes and the item id 11 point to the single item that `beforeEach` stores.
 * Without a `worksheetType` the screen only takes photos and offers no choice.
 */
const open = async (worksheetType?: string) => {
  const place = { worksheetIndex: 0, categoryIndex: 0, categoryItemsIndex: 0 };
  const params = { id: taskId, worksheetType, taskWorksheetItemId: 11, shopId: '1001', ...place };
  openScreens({ Main: '首页', TaskDetail: '任务', PhotosScreen: PhotoScreen }, [
    { name: 'Main' },
    { name: 'TaskDetail' },
    { name: 'PhotosScreen', params },
  ]);
  await settle(500);
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  useAuth.setState({ user: { shUserId: 1 } });
  taskId += 1;
  const answer = { normalFlag: false, otherReason: '滤网破损', images: [photo('b'), photo('later')] };
  const item = { taskWorksheetItemId: 11, shopCheckContent: answer };
  useSelfStore.setState({
    selfTaskDetail: { id: taskId, worksheets: [{ worksheetId: 1, categories: [{ items: [item] }] }] },
  });
});
// Lets pending timers run out, so that nothing started by one test fires during the next.
afterEach(async () => {
  await jest.runAllTimersAsync();
});

test('the ticked photos answer the item, also when they cannot be saved at once', async () => {
  // `pop` gives the refusal to the first POST; after that the list is empty and each further POST
  // succeeds.
  const replies = [{ code: 500, message: '服务器繁忙' }];
  const sent = playServices(({ method }) =>
    method === 'GET'
      ? { code: 200, data: [photo('a'), photo('b'), photo('c', true)] }
      : (replies.pop() ?? { code: 200 }),
  );
  await open('SELF');
  expect(screen.getByText('已选 1/3')).toBeOnTheScreen();
  const [a, b, c] = screen.getAllByRole('checkbox');
  // Ticks "a", unticks "b" and is refused on "c", which is marked as a `screenPhoto`. The count
  // therefore reads 1/3 before and after, though the ticked photo has changed.
  for (const box of [a, b, c]) if (box) fireEvent.press(box);
  await settle(500);
  expect(screen.getByText('该图片疑似翻拍，不支持选择')).toBeOnTheScreen();
  expect(screen.getByText('已选 1/3')).toBeOnTheScreen();

  // The second tap of a double tap leaves nothing more.
  const confirm = screen.getByText('确定');
  act(() => {
    fireEvent.press(confirm);
    fireEvent.press(confirm);
  });
  await settle(500);
  expect(screen.getByText('任务')).toBeOnTheScreen();
  // A photo that joined the item after the gallery was loaded stays with it.
  const images = ['a', 'later'];
  expect(findCheckItem(11)?.entry.shopCheckContent?.images?.map(({ id }) => id)).toEqual(images);
  selfAnswers.retry();
  await settle(500);
  const saves = sent.filter(({ method }) => method === 'POST').map(({ body }) => body);
  const submitData = { normalFlag: false, otherReason: '滤网破损', abnormalReasons: [], text: '', images };
  // The refused save and its retry must carry the same body.
  expect(saves).toEqual(Array(2).fill({ itemId: 11, submitData }));
});

test('an item that was answered before keeps its photos when its task has left the screen below', async () => {
  const sent = playServices(({ method }) =>
    method === 'GET' ? { code: 200, data: [photo('a'), photo('b')] } : { code: 200 },
  );
  // The item is changed before the gallery opens, so there is an answer to save that has nothing
  // to do with the ticks.
  changeAnswerById({ text: '已更换' }, { taskWorksheetItemId: 11 });
  await open('SELF');
  // Another task was opened above, and left.
  act(() => useSelfStore.getState().resetSelfTaskDetail());
  await press('确定');
  expect(screen.getByText('关联数据异常，请重试')).toBeOnTheScreen();
  const saves = sent.filter(({ method }) => method === 'POST').map(({ body }) => body);
  // toMatchObject also compares the length of arrays: exactly one POST may go out, and it must
  // still hold both photos.
  expect(saves).toMatchObject([{ submitData: { images: ['b', 'later'] } }]);
});

test('a tap on a photo opens all of them, beginning with that one', async () => {
  // The ids are numbers here. The second photo has index 1, which the screen finds by comparing
  // ids with the key of the tapped one.
  playServices(() => ({ code: 200, data: [7, 8, 9].map((id) => ({ ...photo('a'), id })) }));
  await open('SELF');
  await press(screen.getAllByLabelText('图片')[1]);
  const { pages, initialPage } = screen.UNSAFE_getByType(PagerView).props;
  expect([pages.length, initialPage]).toEqual([3, 1]);
  await press(screen.getByLabelText('关闭'));
});

test('a gallery that could not be loaded does not look empty; an empty one saves nothing', async () => {
  const replies = [{ code: 500, message: '服务器繁忙' }];
  const sent = playServices(() => replies.pop() ?? { code: 200, data: [] });
  await open('SELF');
  // After the failed first load the text for an empty gallery must not appear; it may only after
  // the reload has brought an empty list.
  expect(screen.queryByText('暂无数据')).toBeNull();
  await press('重新加载');
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  await press('确定');
  expect(screen.getByText('请选择图片')).toBeOnTheScreen();
  expect(sent.filter(({ method }) => method === 'POST')).toEqual([]);
});

test('a new photo joins the task, also when the service refuses it at first', async () => {
  jest.mocked(camera.launchCamera).mockResolvedValue({
    assets: [
      {
        uri: '/tmp/a',
        fileName: 'a',
        type: 'image/jpeg',
        width: 4,
        height: 3,
        fileSize: 1,
        chromaticValue: 0.4,
      },
    ],
  });
  jest.mocked(imageFiles.copy).mockResolvedValue('/tmp/small');
  allowUploads();
  const held: object[] = [];
  const replies = [{ code: 500, message: '服务器繁忙' }];
  const sent = playServices(({ method }) => {
    // Replies with a copy, so that a later push does not alter a list already handed out.
    if (method === 'GET') return { code: 200, data: [...held] };
    const refusal = replies.pop();
    if (refusal) return refusal;
    held.push(photo('new'));
    return { code: 200, data: photo('new') };
  });
  await open();
  expect(screen.queryByText('确定')).toBeNull();
  await press('拍照上传');
  await press('重试');
  expect(screen.getByLabelText('图片')).toBeOnTheScreen();
  expect(screen.queryByRole('checkbox')).toBeNull();
  // One upload despite two POSTs: the retry repeats only the link to the task. The file sent is
  // the copy, not the camera's original.
  expect(jest.mocked(objectStorage.asyncUploadFile).mock.calls.map(([, , uri]) => uri)).toEqual([
    '/tmp/small',
  ]);
  expect(sent.filter(({ method }) => method === 'POST').at(-1)?.body).toMatchObject({
    taskId,
    taskType: 'SELF',
    originName: 'a',
    shopId: '1001',
  });
});
