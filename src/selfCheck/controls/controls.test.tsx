/*
 * Renders the controls of one check item and checks what they send and what the user sees while a
 * save or an upload is out, refused or lost. A test queues the service's replies with `playSaves`,
 * puts an item into the store and draws it with `open`, presses by visible text or label, and then
 * compares the submitted data. The store is what they share: `Row` reads the item from it, so a
 * control sees its own answer come back the way it does in the app. Replies have to be queued
 * before the press that uses them, and `settle` moves the clock past the waits in between.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { noop } from 'es-toolkit';
import { camera } from '@/platform/camera';
import { host as button } from '@/platform/hardwareBack/index.web';
import { imageFiles } from '@/platform/imageFiles';
import { objectStorage } from '@/platform/objectStorage';
import { ApiProvider } from '@/shell/ApiProvider';
import type { UploadedFile } from '@/shell/media/types';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { UnsavedMark } from '@/task/answering/UnsavedMark';
import type { GalleryParams } from '@/task/gallery/routes';
import type { SelfCheckItem } from '@/task/types';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { Portal } from '@/ui/components/portal/Portal';
import { allowUploads, playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { selfAnswers } from '../selfAnswers';
import { findCheckItem, useSelfStore } from '../useSelfStore';
import { CameraItem } from './CameraItem';
import { FeedbackItem } from './FeedbackItem';
import { JudgeItem } from './JudgeItem';

// Jest hoists these calls above the imports, so the controls get the mocked modules too and a shot
// or an upload gives what a test has set up.
jest.mock('@/platform/camera');
jest.mock('@/platform/imageFiles');
jest.mock('@/platform/objectStorage');
/**
 * These are the functions that the controls reach through `camera`, so a result set on them is
 * what the next shot gives.
 */
const { launchCamera, launchCustomCamera } = jest.mocked(camera);

/**
 * The prefix `mock` is required: a hoisted `jest.mock` factory may only refer to outer variables
 * named like that.
 */
const mockNavigate = jest.fn();
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  // `mockNavigate` is read when a component calls the hook, not when the factory runs, so the
  // constant has its value by then.
  useNavigation: () => ({ navigate: mockNavigate }),
}));

/**
 * The id is also the name and part of the url. Saves list photos by id, so `['b', 'c']` in an
 * expectation stands for `photo('b')` and `photo('c')`.
 */
const photo = (id: string): UploadedFile => ({
  id,
  name: id,
  url: `https://a.test/${id}.png`,
  contentType: '',
});

/**
 * Not answered yet. The id 11 has to stay as it is, because `Row` looks up exactly that item.
 */
const judged: SelfCheckItem = {
  taskWorksheetItemId: 11,
  actionType: 'JUDGE',
  normalButtonName: '合格',
  abnormalButtonName: '不合格',
};
/**
 * Already judged as failing, with a reason in own words and two photos. Tests count delete buttons
 * from there: two at first, three once a shot has joined.
 */
const failed: SelfCheckItem = {
  ...judged,
  afterActionType: 'PHOTOGRAPH',
  afterActionPhotoType: 'WHEN_ABNORMAL',
  shopCheckContent: {
    normalFlag: false,
    otherReason: '门封条老化',
    images: [photo('a'), photo('b')],
    text: '',
  },
};

type Control = typeof JudgeItem | typeof CameraItem;

/** Shows an item as the store holds it. */
const Row = ({ control: Control, enable }: { control: Control; enable: boolean }) => {
  // Looks the item up by id rather than taking it as a prop, so a saved answer is drawn at once.
  // When the task is emptied the lookup gives undefined and the whole row unmounts.
  const item = useSelfStore(() => findCheckItem(11)?.entry);
  return item ? (
    <>
      <Control schema={item} enable={enable} />
      {item.actionType === 'PHOTOGRAPH' && <FeedbackItem schema={item} enable={enable} maxLength={30} />}
      <UnsavedMark answers={selfAnswers} id={11} />
    </>
  ) : null;
};

/**
 * The cast widens the default; without it the parameter would take only `JudgeItem`, and
 * `CameraItem` could not be passed.
 */
const open = async (item: SelfCheckItem, { control = JudgeItem as Control, enable = true } = {}) => {
  // The task has to be in the store before the render, or `Row` would find no item and draw
  // nothing.
  useSelfStore.setState({
    selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 1, categories: [{ items: [item] }] }] },
  });
  render(
    <OverlayHost>
      <ApiProvider>
        <Row control={control} enable={enable} />
      </ApiProvider>
      <Portal.Host />
    </OverlayHost>,
  );
  await settle(500);
};

/** Answers the saves in turn; those without an answer of their own succeed. */
const playSaves = (...replies: (object | Promise<object>)[]) => {
  const sent = playServices(({ path, body }) => {
    // Each save takes the next reply from the queue. With `playSaves({ code: 200 }, refused)` the
    // first save succeeds, the second is refused and the third, finding the queue empty, succeeds
    // again. A promise in the queue keeps its save open until it is answered.
    if (path.endsWith('/item/upload')) return replies.shift() ?? { code: 200 };
    // A stored file comes back under the name it was sent with, so the shot named `new` turns into
    // the photo with the id `new`.
    return { code: 200, data: photo((body as { originName: string }).originName) };
  });
  // Returned as a function because `sent` goes on growing; each call filters what has been sent up
  // to then.
  return () => sent.filter(isSave).map(({ body }) => (body as { submitData: object }).submitData);
};
const isSave = ({ path }: SentRequest) => path.endsWith('/item/upload');
/**
 * The refusal is in the body's `code`, and its message is the text the user is shown.
 */
const refused = { code: 500, message: '服务器繁忙' };
const later = () => {
  // A placeholder that is replaced at once, as the executor of a promise runs before the
  // constructor returns.
  let resolve = (_reply: object) => {};
  const promise = new Promise<object>((settle) => {
    resolve = settle;
  });
  // The async `act` lets the callbacks that wait for the reply run, and React draw the result,
  // before the test goes on.
  return { promise, answer: (reply: object) => act(async () => resolve(reply)) };
};

/**
 * Gives the labels of all ticked boxes, so comparing with `['合格']` also proves that the other
 * choice is not ticked, and `[]` that nothing is chosen.
 */
const marked = () =>
  screen.queryAllByRole('checkbox', { checked: true }).map(({ props }) => props.accessibilityLabel);

const shot = { uri: '/a.jpg', fileName: 'new', type: 'image/jpeg', width: 4, height: 3, fileSize: 1 };
/**
 * The wait of 500 ms covers the 100 ms that the camera hook holds back until the menu is gone.
 */
const shoot = async () => {
  await press(screen.getByLabelText('添加'));
  await press('拍照');
  await settle(500);
};

/** The parameters of the screen that was opened last. */
const opened = <Name extends keyof RootParams>(name: Name) => {
  // The name is checked first, since the cast below is right only for the parameters of that very
  // screen.
  expect(mockNavigate.mock.lastCall?.[0]).toBe(name);
  return mockNavigate.mock.lastCall?.[1] as NonNullable<RootParams[Name]>;
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => undefined);
  mockNavigate.mockClear();
  jest.mocked(imageFiles).copy.mockImplementation(async (uri) => uri);
  // Uploads succeed at once by default. A test that needs a slow one queues it with
  // `mockReturnValueOnce`, which is used up first.
  jest.mocked(objectStorage).asyncUploadFile.mockResolvedValue(undefined);
  useAuth.setState({ user: { shUserId: 1 } });
  allowUploads();
});
afterEach(async () => {
  // Timers run out while user 1 is still signed in, so nothing of this test fires in the next one.
  await act(() => jest.runAllTimersAsync());
  // What could not be saved is gone once another user has come.
  act(() => useAuth.setState({ user: { shUserId: 2 } }));
});

test('a judgement that could not be saved stays, marked, until a press sends it again', async () => {
  const slow = later();
  const saves = playSaves(slow.promise);
  await open(judged);
  await press('合格');
  // No reply has come yet, so the tick is that of the judgement on its way.
  expect(marked()).toEqual(['合格']);
  await slow.answer(refused);
  expect(screen.getByText('服务器繁忙')).toBeOnTheScreen();
  expect(marked()).toEqual(['合格']);
  expect(screen.getByText('未保存')).toBeOnTheScreen();
  await press('重试');
  expect(screen.queryByText('未保存')).toBeNull();
  // The press on 重试 sends the whole answer again, with empty values for the fields the user has
  // not touched.
  expect(saves()).toEqual(Array(2).fill({ normalFlag: true, abnormalReasons: [], images: [], text: '' }));
});

test('of quick taps the last one counts, and only a later tap takes a judgement back', async () => {
  const saves = playSaves();
  await open(judged);
  // The first tap would be saved after 100 ms, but the second comes after 50 ms and replaces it.
  // The third, on the same choice, would take the judgement back, yet it comes within 300 ms of
  // the second and is ignored.
  await press('合格', 50);
  await press('不合格', 50);
  await press('不合格');
  expect(marked()).toEqual(['不合格']);
  await press('不合格');
  expect(marked()).toEqual([]);
  // One save for the three quick taps and one for the later tap, where null stands for a judgement
  // taken back.
  expect(saves()).toMatchObject([{ normalFlag: false }, { normalFlag: null }]);
});

test('why an item fails has to be chosen where the template says so', async () => {
  // The judgement is saved first and on its own; the refused reply meets the second save, which
  // adds the reason.
  const saves = playSaves({ code: 200 }, refused);
  await open({ ...judged, abnormalReasons: ['温度偏高'], abnormalMustSelectReason: true });
  await press('不合格');
  expect(screen.queryByText('取消')).toBeNull();
  // The hardware back button must not close the sheet either: the reason can still be pressed
  // afterwards.
  act(() => void button.press());
  await press('温度偏高');
  expect(screen.queryByText('请选择')).toBeNull();
  expect(screen.getByText('温度偏高')).toBeOnTheScreen();
  await press('重试');
  // Leaves out the save of the judgement alone. What remains is the refused save and its
  // repetition, both with the reason.
  expect(saves().slice(1)).toMatchObject(Array(2).fill({ abnormalReasons: ['温度偏高'] }));
});

test('a reason in own words is not lost when it cannot be saved', async () => {
  const saves = playSaves({ code: 200 }, refused);
  await open({ ...judged, abnormalReasons: ['温度偏高'], abnormalMustSelectReason: true });
  await press('不合格');
  await press('其他');
  expect(screen.queryByLabelText('关闭')).toBeNull();
  await press('确定');
  expect(screen.getByText('请填写其他原因')).toBeOnTheScreen();
  // Confirming an empty text sends nothing: the one save is that of the judgement.
  expect(saves()).toHaveLength(1);

  fireEvent.changeText(screen.getByPlaceholderText('填写原因'), '门封条老化');
  await press('确定');
  // The sheet closes although the save was refused. The text moves to the item, from where it can
  // be sent again.
  expect(screen.queryByText('其他原因')).toBeNull();
  expect(screen.queryByText('提交成功')).toBeNull();
  expect(screen.getByText('门封条老化')).toBeOnTheScreen();
  await press('重试');
  expect(screen.queryByText('未保存')).toBeNull();
  expect(saves().at(-1)).toMatchObject({ normalFlag: false, otherReason: '门封条老化' });
});

test('a reason that was not saved is not asked about once the item passes', async () => {
  const lost = later();
  const saves = playSaves({ code: 200 }, lost.promise);
  await open({ ...judged, abnormalReasons: ['温度偏高'] });
  await press('不合格');
  await press('温度偏高');
  // In a long list the row is drawn anew when the user comes back to it.
  const { selfTaskDetail, setSelfTaskDetail } = useSelfStore.getState();
  // Without the item the control unmounts and loses its own state. Putting the same task back
  // mounts a new one while the reason is still being sent.
  act(() => setSelfTaskDetail({}));
  act(() => setSelfTaskDetail(selfTaskDetail));
  await press('合格');
  // The refusal arrives after the pass was chosen, so offering to send the reason again would undo
  // the newer choice.
  await lost.answer(refused);
  await settle(500);
  expect(screen.queryByText('重试')).toBeNull();
  expect(marked()).toEqual(['合格']);
  expect(saves().at(-1)).toMatchObject({ normalFlag: true, abnormalReasons: [] });
});

test('a photo taken before the reason could be saved stays with the failed item', async () => {
  const lost = later();
  const saves = playSaves({ code: 200 }, lost.promise);
  launchCamera.mockResolvedValue({ assets: [shot] });
  // Starts without an answer: the photo button appears only once the item has been failed.
  await open({ ...failed, shopCheckContent: undefined, abnormalReasons: ['温度偏高'] });
  await press('不合格');
  await press('温度偏高');
  await shoot();
  await lost.answer(refused);
  await settle(500);
  expect(screen.getByLabelText('删除')).toBeOnTheScreen();
  // The reason's own save was refused, but the photo's save carries the whole answer and so brings
  // the reason along.
  expect(saves().at(-1)).toMatchObject({ abnormalReasons: ['温度偏高'], images: ['new'] });
});

test('texts and photos leave the rest of the answer as it is', async () => {
  const saves = playSaves({ code: 200 }, refused);
  await open({ ...failed, afterActionPhotoType: 'ALL' });
  const [removeA] = screen.getAllByLabelText('删除');
  if (removeA) fireEvent.press(removeA);
  await settle(500);
  await press('确定');
  // Compared as a whole, to prove that removing `a` changes the photos and nothing else.
  expect(saves()).toEqual([
    { normalFlag: false, abnormalReasons: [], otherReason: '门封条老化', images: ['b'], text: '' },
  ]);
  await press(screen.getByLabelText('删除'));
  await press('确定');
  // The removal was refused, but the photo stays away and the item is marked instead.
  expect(screen.queryByLabelText('删除')).toBeNull();
  expect(screen.getByText('未保存')).toBeOnTheScreen();
});

test('photos are chosen from the task, also over a bad connection, and one that arrives meanwhile stays', async () => {
  const saves = playSaves(refused);
  await open(failed);
  // Two presses with no time between them must not open two menus, which is why the gallery is
  // expected only once below.
  fireEvent.press(screen.getByLabelText('添加'));
  await press(screen.getByLabelText('添加'));
  await press('任务相册');
  expect(mockNavigate).toHaveBeenCalledTimes(1);
  const gallery = opened('TaskGallery') as GalleryParams;
  expect(gallery).toMatchObject({
    taskId: 1,
    taskType: 'SELF',
    situationItemImages: [{ id: 'a' }, { id: 'b' }],
  });
  // Adds a photo to the item while the gallery is open, as an upload that ends late would.
  act(() =>
    useSelfStore.getState().updateWorksheet({ images: [photo('a'), photo('b'), photo('late')] }, 11, 0, 0),
  );
  // The user picks `b` and `c`. `a` was there when the gallery opened and is not picked, so it
  // goes; `late` is unknown to the gallery, so it stays: `['b', 'c', 'late']`.
  act(() => gallery.callback?.([photo('b'), photo('c')], ['a', 'b', 'c'].map(photo)));
  await settle(500);
  await press('重试');
  expect(saves()).toEqual(
    Array(2).fill({
      normalFlag: false,
      abnormalReasons: [],
      otherReason: '门封条老化',
      images: ['b', 'c', 'late'],
      text: '',
    }),
  );
});

test('a photo is shown as on its way until it is stored, and joins a remark written meanwhile', async () => {
  const slow = later();
  const saves = playSaves();
  // Keeps the upload open until `slow` is answered; `noop` drops the reply, as the upload gives no
  // value.
  jest.mocked(objectStorage).asyncUploadFile.mockReturnValueOnce(slow.promise.then(noop));
  launchCustomCamera.mockResolvedValue({ assets: [shot] });
  await open(
    { ...judged, actionType: 'PHOTOGRAPH', cameraMask: '油炸锅', shopCheckContent: { images: [photo('a')] } },
    { control: CameraItem },
  );
  await shoot();
  expect(launchCustomCamera).toHaveBeenCalledWith(expect.objectContaining({ cameraMask: '油炸锅' }));
  expect(screen.getByText('上传中...')).toBeOnTheScreen();
  await press('请填写');
  act(() => void opened('TaskRemark').onSubmit?.('已清洁'));
  expect(screen.getByText('已清洁')).toBeOnTheScreen();
  await settle(500);
  await slow.answer({});
  await settle(500);
  expect(screen.queryByText('上传中...')).toBeNull();
  expect(screen.getAllByLabelText('删除')).toHaveLength(2);
  // The remark is saved without waiting for the photo. The second save adds `new` and must keep
  // the text written meanwhile.
  expect(saves()).toMatchObject([
    { images: ['a'], text: '已清洁' },
    { images: ['a', 'new'], text: '已清洁' },
  ]);
});

test('a photo is linked with the shop of its task, whichever is the current one by then', async () => {
  const sent = playServices(() => ({ code: 200, data: photo('new') }));
  launchCamera.mockResolvedValue({ assets: [shot] });
  await open(failed);
  act(() => {
    // Task and current shop get different ids, so the request shows which of the two was taken.
    useSelfStore.setState(({ selfTaskDetail }) => ({
      selfTaskDetail: { ...selfTaskDetail, shopId: '1002' },
    }));
    useAuth.setState({ currentShopInfo: { shopId: '1001' } });
  });
  await shoot();
  expect(sent.find(({ path }) => path.endsWith('/gallery/picture'))?.body).toMatchObject({ shopId: '1002' });
});

test('what was opened above an item answers it also when another task has taken the place of its own', async () => {
  const saves = playSaves();
  await open({ ...failed, actionType: 'PHOTOGRAPH' }, { control: CameraItem });
  await press('请填写');
  const remark = opened('TaskRemark');
  await press(screen.getByLabelText('添加'));
  await press('任务相册');
  const gallery = opened('TaskGallery') as GalleryParams;
  // Empties the store, so the row is gone when the two screens hand over their results.
  act(() => useSelfStore.getState().resetSelfTaskDetail());
  remark.onSubmit?.('已清洁');
  gallery.callback?.([photo('c')], []);
  await settle(500);
  // Both results arrive with no time between them and go out as one save, which still holds the
  // judgement given before.
  expect(saves()).toMatchObject([{ normalFlag: false, text: '已清洁', images: ['c'] }]);
});

test('a submit waits for a photo from the shot on', async () => {
  const slow = later();
  playSaves();
  jest.mocked(objectStorage).asyncUploadFile.mockReturnValueOnce(slow.promise.then(noop));
  launchCamera.mockResolvedValue({ assets: [shot] });
  await open(failed);
  await shoot();
  expect(screen.getByText('上传中...')).toBeOnTheScreen();
  const submit = jest.fn();
  // The promise stays pending while item 11 has something on its way, and the photo counts from
  // the shot on, not from its save.
  selfAnswers.allTaken([11]).then(submit);
  await settle(500);
  expect(submit).not.toHaveBeenCalled();
  await slow.answer({});
  await settle(500);
  expect(submit).toHaveBeenCalled();
  expect(screen.getAllByLabelText('删除')).toHaveLength(3);
});

test('a photo whose upload never ends can be sent again', async () => {
  playSaves();
  jest.mocked(objectStorage).asyncUploadFile.mockReturnValueOnce(new Promise(noop));
  launchCamera.mockResolvedValue({ assets: [shot] });
  await open(failed);
  await shoot();
  // After two minutes the upload is given up and can be repeated; the second try meets the default
  // upload, which succeeds.
  await settle(120_000);
  await press('重试');
  expect(screen.getAllByLabelText('删除')).toHaveLength(3);
  expect(screen.queryByText('上传中...')).toBeNull();
});

test('a camera that fails says so, and can be opened again', async () => {
  playSaves();
  // The first shot fails and the second works, which shows that a failure does not leave the
  // camera blocked.
  launchCamera.mockRejectedValueOnce(new Error('busy')).mockResolvedValueOnce({ assets: [shot] });
  await open(failed);
  await shoot();
  expect(screen.getByText('拍照失败，请重试')).toBeOnTheScreen();
  await shoot();
  expect(screen.getAllByLabelText('删除')).toHaveLength(3);
});

/**
 * Both hints are set together, so a case can show that one appears and the other does not.
 */
const hints = {
  afterActionPhoneMark: true,
  afterActionPhoneNormalMark: '拍下整洁处',
  afterActionPhoneAbnormalMark: '拍下问题',
};

// Each case has a name, the item, the texts that must appear and those that must not. The least
// number of 3 is shown only with the tag `NECESSARY`; the same number without it is left out.
test.each<[string, SelfCheckItem, string[], string[]]>([
  [
    'any judgement',
    { ...failed, ...hints, afterActionPhotoType: 'ALL', shopCheckContent: undefined },
    ['拍下问题'],
    [],
  ],
  ['a pass', { ...failed, ...hints, afterActionPhotoType: 'WHEN_NORMAL' }, [], ['拍下问题', '拍下整洁处']],
  [
    'a failure, with a least number',
    { ...failed, ...hints, accentedTermTags: ['NECESSARY'], minimumImages: 3 },
    ['拍下问题', '最少上传3张照片'],
    ['拍下整洁处'],
  ],
  ['a failure, with a number that does not count', { ...failed, minimumImages: 3 }, [], ['最少上传3张照片']],
  [
    'a failure, as text',
    { ...failed, afterActionType: 'GAP_FILLING', afterActionInputBoxRemainderCopy: '写下位置' },
    ['写下位置'],
    [],
  ],
])('what is asked for besides after %s', async (_when, item, shown, hidden) => {
  await open(item);
  for (const text of shown) expect(screen.getByText(text)).toBeOnTheScreen();
  for (const text of hidden) expect(screen.queryByText(text)).toBeNull();
});

test('a closed worksheet takes no answers, but still explains itself', async () => {
  const saves = playSaves();
  await open({ ...failed, reportReviewStandard: '未放置温度计扣 2 分' }, { enable: false });
  // The press reaches a disabled control, so no save may follow.
  await press('合格');
  expect(saves()).toEqual([]);
  expect(screen.queryByLabelText('添加')).toBeNull();
  expect(screen.queryByLabelText('删除')).toBeNull();
  await press('评分标准');
  expect(screen.getByText('未放置温度计扣 2 分')).toBeOnTheScreen();
});
