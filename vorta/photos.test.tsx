import { act, fireEvent, screen } from '@testing-library/react-native';
import { cropPicker } from '@/platform/cropPicker';
import { host as phoneFiles } from '@/platform/files/index.web';
import { phone } from '@/platform/phone/index.web';
import { host as push } from '@/platform/push/index.web';
import { openRepairs } from '../jest/repairs';

const down = { code: 500, message: '服务繁忙' };
const stored = { id: 3, fileName: '旧.jpg', url: 'https://a.test/old.jpg' };
const added = { fileName: '新.jpg', url: 'https://a.test/new.jpg' };
const done = { code: 200, data: added.url };

beforeEach(() => jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] }));
afterEach(() => jest.restoreAllMocks());

/** Lets a second pass in small steps, in which files are read and sent. */
const wait = async () => {
  for (let step = 0; step < 20; step += 1) {
    await act(async () => {
      jest.advanceTimersByTime(50);
      await new Promise(setImmediate);
    });
  }
};

/** Presses, and lets nothing follow but the check of a form. */
const press = (text: string) =>
  act(async () => fireEvent.press(screen.getAllByText(text).at(-1) ?? screen.root));

/** Puts a photo from the album into the first free place. */
const addPhoto = async () => {
  const path = phoneFiles.add(new Blob(['photo']), added.fileName);
  const photo = { path, mime: 'image/jpeg', size: 5, width: 40, height: 30 };
  jest.spyOn(cropPicker, 'openPicker').mockResolvedValue([photo]);
  fireEvent.press(screen.getAllByLabelText('添加')[0] ?? screen.root);
  await wait();
  await press('相册选择');
  await wait();
};

const rejectReceipt = async () => {
  await press('驳回');
  await wait();
  fireEvent.press(screen.getByLabelText('驳回原因'));
  await wait();
  await press('确认');
  await wait();
};

test.each([
  ['facility-detail?id=5', () => press('编辑'), '保存', '/facility/pic'],
  ['acceptance?id=7', rejectReceipt, '确认', '/shop/order/reject'],
])('%s is sent with all photos or not at all', async (route, begin, button, path) => {
  let store = (_reply: object) => {};
  const uploads: (object | Promise<object>)[] = [
    new Promise<object>((resolve) => {
      store = resolve;
    }),
    down,
  ];
  const sent = await openRepairs(route, {
    '/getReceiptByShopOrderId': () => ({ code: 200, data: { shopOrderStatus: 800 } }),
    '/support/reason/query': () => ({ code: 200, data: [{ id: 1, reason: '未修好' }] }),
    '/file/upload': () => uploads.shift() ?? done,
  });
  await wait();
  await begin();

  await addPhoto();
  await press(button);
  expect(screen.getByText('文件上传中，请稍候')).toBeTruthy();
  await act(async () => store(done));
  await wait();

  await addPhoto();
  await press(button);
  expect(screen.getByText('有文件上传失败，请重试或删除')).toBeTruthy();
  await wait();
  expect(sent(path)).toEqual([]);

  await press('点击重试');
  await wait();
  await press(button);
  await wait();
  expect(JSON.stringify(sent(path)).match(/new.jpg/g)).toHaveLength(2);
});

test.each([
  ['facility', 'facilityMainPic', 'facilityOtherPic', 2],
  ['device', 'deviceNamePlatePic', 'deviceMainPic', 3],
])(
  'no stored photo of a %s is lost because the phone could not load it',
  async (kind, known, free, places) => {
    let photos: unknown = { [known]: stored };
    let isDown = true;
    const sent = await openRepairs(`${kind}-detail?id=6`, {
      [`/${kind}/get`]: () => (isDown ? down : { code: 200, data: photos }),
      [`/${kind}/pic`]: (body) => {
        photos = body;
        isDown = true;
        return { code: 200 };
      },
      '/file/upload': () => done,
    });
    await wait();
    await press('编辑');
    await wait();
    expect(screen.queryByText('保存')).toBeNull();

    isDown = false;
    await press('编辑');
    await wait();
    await addPhoto();
    await press('保存');
    await wait();
    expect(isDown).toBe(true);
    expect(screen.getAllByText('--')).toHaveLength(places);

    isDown = false;
    await press('编辑');
    await wait();
    await press('保存');
    await wait();
    const all = { [known]: stored, [free]: added, [`${kind}Id`]: '6' };
    expect(sent(`/${kind}/pic`)).toEqual([all, all]);
  },
);

test('the end of a binding leaves open what a notification has opened meanwhile', async () => {
  phone.os = 'ios';
  let answer = (_reply: object) => {};
  await openRepairs('device-bind?fnumber=M1', {
    '/file/upload': () => done,
    '/device/bind': () =>
      new Promise<object>((resolve) => {
        answer = resolve;
      }),
  });
  await wait();
  await addPhoto();
  await addPhoto();
  await press('确定');
  await wait();
  act(() =>
    push.send({ actionIdentifier: 'opened', extras: { appJump: 'vorta', url: 'work-order-detail?id=8' } }),
  );
  await wait();
  await act(async () => answer({ code: 200 }));
  await wait();
  fireEvent.press(screen.getByLabelText('返回'));
  await wait();
  expect(screen.getByText('添加设备')).toBeTruthy();
});
