import { act, screen } from '@testing-library/react-native';
import { cropPicker } from '@/platform/cropPicker';
import { host as phoneFiles } from '@/platform/files/index.web';
import { host as hardwareBack } from '@/platform/hardwareBack/index.web';
import { phone } from '@/platform/phone/index.web';
import { host as push } from '@/platform/push/index.web';
import { openRepairs } from '../jest/repairs';
import { press, settle } from '../jest/user';

const down = { code: 500, message: '服务繁忙' };
const stored = { id: 3, fileName: '旧.jpg', url: 'https://a.test/old.jpg' };
const added = { fileName: '新.jpg', url: 'https://a.test/new.jpg' };
const done = { code: 200, data: added.url };

afterEach(() => jest.restoreAllMocks());

/** A file is read and sent in several turns of the process. */
const sendFile = async () => {
  for (let turn = 0; turn < 10; turn += 1) await settle();
};

/** Puts a photo from the album into the first free place. */
const addPhoto = async () => {
  const path = phoneFiles.add(new Blob(['photo']), added.fileName);
  const photo = { path, mime: 'image/jpeg', size: 5, width: 40, height: 30 };
  jest.spyOn(cropPicker, 'openPicker').mockResolvedValue([photo]);
  await press(screen.getAllByLabelText('添加')[0]);
  await press('相册选择');
  await sendFile();
};

const rejectReceipt = async () => {
  await press('驳回');
  await press(screen.getByLabelText('驳回原因'));
  await press(screen.getAllByText('确认').at(-1));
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
  await settle(1000);
  await begin();

  await addPhoto();
  await press(button, 0);
  expect(screen.getByText('文件上传中，请稍候')).toBeTruthy();
  await act(async () => store(done));
  await settle(1000);

  await addPhoto();
  await press(button, 0);
  expect(screen.getByText('有文件上传失败，请重试或删除')).toBeTruthy();
  await settle(1000);
  expect(sent(path)).toEqual([]);

  await press('点击重试');
  await sendFile();
  await press(button);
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
    await settle(1000);
    await press('编辑');
    expect(screen.queryByText('保存')).toBeNull();

    isDown = false;
    await press('编辑');
    await addPhoto();
    await press('保存');
    expect(isDown).toBe(true);
    expect(screen.getAllByText('--')).toHaveLength(places);

    isDown = false;
    await press('编辑');
    await press('保存');
    const all = { [known]: stored, [free]: added, [`${kind}Id`]: '6' };
    expect(sent(`/${kind}/pic`)).toEqual([all, all]);
  },
);

test.each(['facility', 'device'])('what is shown of a %s stays when "编辑" cannot load it', async (kind) => {
  let reply: object = { code: 200, data: { name: '冷藏柜', [`${kind}OtherPic`]: stored } };
  await openRepairs(`${kind}-detail?id=6`, { [`/${kind}/get`]: () => reply });
  await settle(1000);
  reply = down;
  await press('编辑');
  expect(screen.queryByText('保存')).toBeNull();
  expect(screen.getByText('冷藏柜')).toBeTruthy();
  expect(screen.getByLabelText('查看图片')).toBeTruthy();
});

test('an answer to "编辑" that comes once the asset was opened anew does not replace newer data', async () => {
  const named = (name: string) => ({ code: 200, data: { name } });
  let answer = (_reply: object) => {};
  const late = new Promise<object>((resolve) => {
    answer = resolve;
  });
  const replies = [named('旧名'), late, named('新名')];
  const openFacility = () =>
    openRepairs('facility-detail?id=6', { '/facility/get': () => replies.shift() ?? down });
  await openFacility();
  await press('编辑');
  screen.unmount();
  await openFacility();
  await act(async () => answer(named('旧名')));
  await settle(1000);
  expect(screen.getByText('新名')).toBeTruthy();
});

describe.each([
  ['facility', {}],
  ['device', { deviceNamePlatePic: stored }],
])("a save keeps a colleague's photo of a %s", (kind, known) => {
  test.each(['before', 'after'])('that was added %s the user took another', async (moment) => {
    let photos: object = known;
    const addOther = (now: string) => {
      if (now === moment) photos = { ...known, [`${kind}OtherPic`]: stored };
    };
    const sent = await openRepairs(`${kind}-detail?id=6`, {
      [`/${kind}/get`]: () => ({ code: 200, data: photos }),
      [`/${kind}/pic`]: () => {
        if (sent(`/${kind}/pic`).length > 1) return { code: 200 };
        throw new TypeError('Network request failed');
      },
      '/file/upload': () => done,
    });
    await settle(1000);
    addOther('before');
    await press('编辑');
    await addPhoto();
    addOther('after');
    // What becomes of a save without a reply is loaded.
    await press('保存');
    await press('保存');
    const all = { ...known, [`${kind}MainPic`]: added, [`${kind}OtherPic`]: stored, [`${kind}Id`]: '6' };
    expect(sent(`/${kind}/pic`).at(-1)).toEqual(all);
  });
});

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
  await settle(1000);
  await addPhoto();
  await addPhoto();
  await press('确定');
  act(() =>
    push.send({ actionIdentifier: 'opened', extras: { appJump: 'vorta', url: 'work-order-detail?id=8' } }),
  );
  await settle(1000);
  await act(async () => answer({ code: 200 }));
  await settle(1000);
  await press(screen.getByLabelText('返回'));
  expect(screen.getByText('添加设备')).toBeTruthy();
});

test.each([
  ['was taken late is not bound again', added.url, 1],
  ['did not arrive is bound beside another of its model', stored.url, 2],
])('a device that %s after a lost reply', async (_case, found, requests) => {
  let { url } = stored;
  const sent = await openRepairs('device-bind?fnumber=M1', {
    '/file/upload': () => done,
    '/device/all': () => ({ code: 200, data: [{ id: 5, fnumber: 'M1' }] }),
    '/device/get': () => ({ code: 200, data: { deviceNamePlatePic: { url } } }),
    '/device/bind': () => {
      if (sent('/device/bind').length > 1) return { code: 200 };
      throw new TypeError('Network request failed');
    },
  });
  await settle(1000);
  await addPhoto();
  await addPhoto();
  await press('确定');
  url = found;
  await press('确定');
  expect(screen.getByText('添加设备')).toBeTruthy();
  expect(sent('/device/bind')).toHaveLength(requests);
});

test('the back button closes the sample picture, and then the form', async () => {
  await openRepairs('device-bind?fnumber=M1', {});
  await settle(1000);
  await press(screen.getAllByLabelText('示例图')[0]);
  const tip = /拍照请正对设备/;
  expect(screen.getByText(tip)).toBeTruthy();
  expect(hardwareBack.press()).toBe(true);
  await settle();
  expect(screen.queryByText(tip)).toBeNull();
  expect(screen.getByText('设备实拍图')).toBeTruthy();
});
