/*
 * Drives the whole screen as a user would, with played services and a real navigation state.
 * `open` mounts the screen and returns the requests it sent, and `agree` gets past the agreement,
 * so a test calls them in that order before it looks for shops. The tests cover the recording
 * notice, the walk through the organisations and the screen opened with a shop name.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { SelectedShopScreen } from './SelectedShopScreen';

afterEach(async () => {
  await settle();
});

/**
 * `shopId` may be text or a number, as the tree below uses both. Without the last argument the
 * shop counts as one that has no camera.
 */
const shop = (id: number, shopId: string | number, shopName: string, hikvisionStoreId?: string) => ({
  dataType: 2,
  id,
  shopId,
  shopName,
  hikvisionStoreId,
});

/** An organisation and a shop have the same id. */
const tree = {
  dataType: 1,
  id: 1,
  name: '全国',
  children: [
    {
      dataType: 1,
      id: 2,
      name: '华东',
      headNickname: '李强',
      children: [{ dataType: 1, id: 12, name: '上海', shopInfos: [shop(5, '1005', '静安店', 'e')] }],
      shopInfos: [shop(12, 1012, '徐汇店', 'x'), shop(13, '1013', '无监控店')],
    },
    {
      dataType: 1,
      id: 3,
      headNickname: '周敏',
      shopInfos: [{ dataType: 2, id: 14, shopId: '1014' }],
    },
  ],
};

/**
 * Requests are told apart by the end of their path; those that match neither get the key and token
 * for the camera SDK.
 */
const open = async (params?: { shopName: string }) => {
  const sent = playServices(({ path }) => {
    if (path.endsWith('principal-tree-for-app')) return { code: 200, data: tree };
    if (path.endsWith('getShopList')) {
      const shops = [shop(1, '1001', '南京东路店', 's1'), shop(2, '1002', '人民广场店', 's2')];
      // The first one belongs to two organisations of the user.
      return { code: 200, result: [...shops, shops[0]] };
    }
    return { code: 200, data: { appKey: 'k', token: 't' } };
  });
  openScreens({ ShopSelected: SelectedShopScreen, VideoScreen: '监控画面' }, [
    { name: 'ShopSelected', params },
  ]);
  await settle();
  return sent;
};

/**
 * The first press comes before the tick and must change nothing, which the absent shop shows.
 */
const agree = async () => {
  await press('确定');
  expect(screen.queryByText('南京东路店', { exact: false })).toBeNull();
  await press('本人阅读并同意以上内容');
  await press('确定');
};

test('a visit asks for the agreement first, and tells once that watching is recorded', async () => {
  await open();
  await agree();
  // Two taps in one moment open one dialog.
  fireEvent.press(screen.getByText('1001 南京东路店'));
  // The first tap's `open` is still waiting for the dialog, so `run` has to drop this one.
  await press('1001 南京东路店');
  await press('我已知晓');
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'VideoScreen', params: { shopId: '1001' } });
  // Two routes mean that the double tap pushed the video screen once.
  expect(navigation.getState()?.routes).toHaveLength(2);

  await act(async () => navigation.goBack());
  // No dialog is pressed away here: the notice was confirmed for the first shop and must not come
  // back for the second.
  await press('1002 人民广场店');
  expect(navigation.getCurrentRoute()?.params).toEqual({ shopId: '1002' });
});

// Under 华东 the organisation 上海 and the shop 徐汇店 both have id 12, so this level fails if rows are
// told apart by id alone.
test('organisations open level by level, also beside a shop with the same id', async () => {
  await open();
  await agree();
  await press(screen.getByLabelText('按组织选择'));
  await press('华东 (李强)');
  await press('1013 无监控店');
  expect(screen.getByText('该门店暂无监控设备可以查看')).toBeOnTheScreen();
  await press('1012 徐汇店');
  await press('我已知晓');
  // The tree gives this shop's number as 1012, and the route must receive it as text.
  expect(navigation.getCurrentRoute()?.params).toEqual({ shopId: '1012' });
  await act(async () => navigation.goBack());

  // The row of an organisation without a head ends in a space, which sets it apart from the plain
  // name in the breadcrumb.
  await press('上海 ');
  expect(screen.getByText('1005 静安店')).toBeOnTheScreen();
  // This is the breadcrumb's name; the row for the same organisation would read "华东 (李强)".
  await press('华东');
  expect(screen.getByText('1012 徐汇店')).toBeOnTheScreen();
  await press('全国');
  expect(screen.getByText('华东 (李强)')).toBeOnTheScreen();
  // Neither has a name.
  await press(' (周敏)');
  expect(screen.getByText('1014 ')).toBeOnTheScreen();
});

test('opened from a picture it offers the other shops with cameras', async () => {
  const sent = await open({ shopName: '徐汇店' });
  await agree();
  expect(screen.getByText('已选门店：徐汇店')).toBeOnTheScreen();
  expect(screen.queryByText('摄像头')).toBeNull();
  const asked = sent.find(({ path }) => path.endsWith('getShopList'));
  // `bindCameraStatus` is there from the first request because the camera filter starts switched
  // on when a shop name is given.
  expect(asked?.body).toEqual({ bindCameraStatus: 1, privilegeCode: 2, groupType: 2 });
});
