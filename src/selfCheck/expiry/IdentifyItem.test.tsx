/*
 * Drives the product card as a user would, from picking a time to what the card shows and what was
 * sent. The camera, the file storage and the date picker are mocked, while requests go to a small
 * backend played in memory. `open` puts a product without times into the store and draws it,
 * `pick` enters a time, and `records` lists what was sent to be saved. Failures are brought in
 * through the options of `playBackend`.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { camera } from '@/platform/camera';
import { objectStorage } from '@/platform/objectStorage';
import { ApiProvider } from '@/shell/ApiProvider';
import { useAuth } from '@/shell/stores/useAuth';
import type { ValidityDto } from '@/task/types';
import { showDatePicker } from '@/ui/components/datePickerSheet/showDatePicker';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { allowUploads, playServices, type SentRequest } from '../../../jest/services';
import { press } from '../../../jest/user';
import { useSelfStore } from '../useSelfStore';
import { IdentifyItem } from './IdentifyItem';

jest.mock('@/platform/camera');
jest.mock('@/platform/objectStorage');
jest.mock('@/ui/components/datePickerSheet/showDatePicker');
const { launchCamera } = jest.mocked(camera);
const { asyncUploadFile } = jest.mocked(objectStorage);

const product: ValidityDto = { taskItemId: 7, worksheetItemId: 'w7', content: '鸡翅', expirationTimes: [] };
const photo = {
  uri: '/tmp/a.jpg',
  fileName: 'a.jpg',
  type: 'image/jpeg',
  width: 4,
  height: 3,
  fileSize: 1,
};
/**
 * Cut to whole minutes, so that the milliseconds are zero and `utc` can strip them:
 * `10:15:00.000Z` becomes `10:15:00Z`, the form in which a time is sent.
 */
const ahead = dayjs().add(2, 'day').startOf('minute');
const past = dayjs().subtract(1, 'day').startOf('minute');
const utc = (time: dayjs.Dayjs) => time.toISOString().replace('.000', '');

/**
 * Reads the product from the store instead of taking it as a prop, so that a product updated there
 * after saving is drawn anew.
 */
function Card({ enable = true }) {
  const shown = useSelfStore(
    ({ selfTaskDetail }) => selfTaskDetail.worksheets?.[0]?.categories?.[0]?.validityDtos?.[0],
  );
  return shown ? <IdentifyItem schema={shown} enable={enable} /> : null;
}

const open = (enable?: boolean) => {
  // Also resets the product to one without times, so a second `open` within a test starts from an
  // unsaved card.
  useSelfStore.setState({
    selfTaskDetail: { id: 1, worksheets: [{ worksheetId: 1, categories: [{ validityDtos: [product] }] }] },
  });
  render(
    <OverlayHost>
      <ApiProvider>
        <Card enable={enable} />
      </ApiProvider>
    </OverlayHost>,
  );
};

const pick = async (date?: dayjs.Dayjs) => {
  // The answer has to be set before the press, which opens the picker. Without a `date` the picker
  // still confirms, but names no time.
  jest.mocked(showDatePicker).mockResolvedValue({
    errMsg: 'showDatePicker:ok',
    confirm: true,
    cancel: false,
    date: date?.toISOString(),
  });
  await press('手动补录');
};

const isRecord = ({ path }: SentRequest) => path.endsWith('/validity/upload');
const records = (sent: SentRequest[]) => sent.filter(isRecord).map(({ body }) => body);

/** Keeps what is recorded, and gives it back when the product is read. */
const playBackend = ({ refuse = [] as string[], loseReply = false } = {}) => {
  // Made anew for each call, so no test sees the times of another.
  const times: object[] = [];
  return playServices((request) => {
    const { path, body } = request;
    // Each entry of `refuse` fails one request and is then used up: two entries of
    // `/validity/upload` fail two attempts, and the third would pass. A refused request is not
    // kept in `times`, yet it still counts among those sent.
    const refused = refuse.findIndex((part) => path.includes(part));
    if (refused >= 0) {
      refuse.splice(refused, 1);
      throw new Error('no network');
    }
    // The id given here has to come back as `imageId` in the record of an expired product.
    if (path.endsWith('/upload/image')) return { code: 200, result: { id: 'scrap', url: 'a' } };
    if (isRecord(request)) {
      const { instant, imageId } = body as { instant: string; imageId?: string };
      times.push({ instant, imageId, status: dayjs(instant).isBefore(dayjs()) ? 'PAST_DUE' : 'VALID' });
      // Thrown after the time was kept, unlike a refusal: the sender sees a failure although the
      // record exists.
      if (loseReply) throw new Error('no reply');
    }
    // Other requests, such as reading the product, and the record itself are answered with the
    // product and the times kept so far.
    return { code: 200, data: { ...product, expirationTimes: times } };
  });
};

beforeEach(() => {
  for (const method of ['log', 'warn'] as const) jest.spyOn(console, method).mockImplementation();
  // `mockReset` also drops answers that a test has set, such as a cancelled camera, before the
  // usual photo is put back.
  launchCamera.mockReset().mockResolvedValue({ assets: [photo] });
  asyncUploadFile.mockReset().mockResolvedValue(undefined);
  useAuth.getState().signIn({ shUserId: 1 });
  allowUploads();
});
// What one test has recorded is gone once another user has come.
afterEach(() =>
  act(() => {
    useAuth.getState().signOut();
    useAuth.getState().signIn({ shUserId: 2 });
  }),
);

test('a time ahead is recorded once and shown, whether or not the usage log takes its report', async () => {
  const sent = playBackend({ refuse: ['/report'] });
  open();
  await pick(ahead);
  await waitFor(() => expect(screen.getByText('效期正常')).toBeOnTheScreen());
  expect(screen.getByText(ahead.format('YYYY/MM/DD HH:mm'))).toBeOnTheScreen();
  expect(screen.queryByText('待识别')).toBeNull();
  expect(records(sent)).toEqual([{ instant: utc(ahead), itemId: 7 }]);
  // The order of the keys matters, since `ext` is compared as a JSON string.
  const facts = { instant: utc(ahead), itemId: 7, itemName: '鸡翅', worksheetItemId: 'w7' };
  expect(sent.find(({ path }) => path.endsWith('/report'))?.body).toMatchObject({
    abilityButton: '效期:手动补录',
    ext: JSON.stringify(facts),
  });
});

test('wheels that were not turned give the present moment, which has not expired', async () => {
  const sent = playBackend();
  open();
  await pick();
  await waitFor(() => expect(records(sent)).toHaveLength(1));
  // An expired time would have asked for a photo first.
  expect(launchCamera).not.toHaveBeenCalled();
});

test('while a time is on its way no second one is taken, also when the card is drawn anew', async () => {
  // Holds back each reply until the test releases it, so that the save stays under way.
  const replies: (() => void)[] = [];
  const sent = playServices(() => new Promise((resolve) => replies.push(() => resolve({ code: 200 }))));
  open();
  // Calls from earlier tests must not count towards the single call expected below.
  jest.mocked(showDatePicker).mockClear();
  await pick(ahead);
  await press('手动补录');
  // A new card starts with fresh state of its own, so what blocks the second time must outlive the
  // card.
  screen.unmount();
  open();
  await press('手动补录');
  expect(screen.getByText('上一个效期正在保存')).toBeOnTheScreen();
  expect(showDatePicker).toHaveBeenCalledTimes(1);
  // A released reply may lead to a further request, which adds to the list; the loop runs until
  // none is waiting.
  while (replies.length) await act(async () => replies.shift()?.());
  expect(records(sent)).toHaveLength(1);
});

test('an expired product is saved with the photo of its disposal', async () => {
  const sent = playBackend();
  open();
  await pick(past);
  expect(screen.getByText('该物料已经过期,请进行报废处理')).toBeOnTheScreen();
  await press('去拍照处理');
  await waitFor(() => expect(screen.getByText('已过期且已处理')).toBeOnTheScreen());
  expect(records(sent)).toEqual([{ instant: utc(past), itemId: 7, imageId: 'scrap' }]);
  expect(screen.queryByText('上传中')).toBeNull();
});

test('without a photo nothing is saved, and the user is told', async () => {
  const sent = playBackend();
  launchCamera.mockResolvedValue({ didCancel: true });
  open();
  await pick(past);
  await press('去拍照处理');
  await waitFor(() => expect(screen.getByText('未拍照，效期没有保存')).toBeOnTheScreen());
  // Not even an image was sent. The second pick then opens the camera again, so the cancelled time
  // does not block a new one.
  expect(sent).toEqual([]);
  await pick(past);
  await press('去拍照处理');
  expect(launchCamera).toHaveBeenCalledTimes(2);
});

test('a photo and a time outlast failures until the user gives up', async () => {
  const sent = playBackend({ refuse: ['/validity/upload', '/validity/upload'] });
  asyncUploadFile.mockRejectedValueOnce(new Error('no network'));
  open();
  await pick(past);
  await press('去拍照处理');
  // In round 1 the file upload has failed, so 0 records were sent; in round 2 the photo went
  // through but the record was refused, so 1 was sent.
  for (const attempt of [1, 2]) {
    await waitFor(() => expect(screen.getByText('重试')).toBeOnTheScreen());
    expect(records(sent)).toHaveLength(attempt - 1);
    await press('重试');
  }
  await waitFor(() => expect(screen.getByText('重试')).toBeOnTheScreen());
  // Three attempts took one photo and two uploads: only the failed upload was repeated, and the
  // last attempt used the photo already stored.
  expect(launchCamera).toHaveBeenCalledTimes(1);
  expect(asyncUploadFile).toHaveBeenCalledTimes(2);
  await press('取消');
  expect(screen.getByText('待识别')).toBeOnTheScreen();
  await pick(ahead);
  await waitFor(() => expect(screen.getByText('效期正常')).toBeOnTheScreen());
});

test('a time whose reply was lost is recorded once', async () => {
  const sent = playBackend({ loseReply: true });
  open();
  await pick(ahead);
  await waitFor(() => expect(screen.getByText('效期正常')).toBeOnTheScreen());
  // The backend has already kept the time, so sending it again would make a duplicate.
  expect(records(sent)).toHaveLength(1);
  expect(screen.queryByText('重试')).toBeNull();
});

test('a saved time is shown although the product cannot be read back', async () => {
  // Matches reading product 7 but not `/validity/upload`, so the save itself succeeds.
  playBackend({ refuse: ['/validity/7'] });
  open();
  await pick(ahead);
  await waitFor(() => expect(screen.getByText(ahead.format('YYYY/MM/DD HH:mm'))).toBeOnTheScreen());
  for (const text of ['效期已保存', '效期正常']) expect(screen.getByText(text)).toBeOnTheScreen();
});

test('a closed worksheet takes no times', () => {
  open(false);
  expect(screen.queryByText('手动补录')).toBeNull();
});
