/*
 * Drives the whole checkout screen inside a navigator, with a simulated phone position, camera and
 * upload, and checks when the user may sign. Each test opens the screen through `open`, then moves
 * the phone, picks a point or presses buttons, and reads the range message or the arguments of the
 * two handlers. Chosen points and later phone positions are written straight into the location
 * store, which the screen watches.
 */
import { StackActions } from '@react-navigation/native';
import { act, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { host as appState } from '@/platform/appState/index.web';
import { camera } from '@/platform/camera';
import { host as back } from '@/platform/hardwareBack/index.web';
import { location } from '@/platform/location';
import { host as permissions } from '@/platform/permissions/index.web';
import { useLocation } from '@/shell/location/useLocation';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { photoReply, putPhone } from '../../../jest/signing';
import { press, settle } from '../../../jest/user';
import { CheckoutScreen } from './CheckoutScreen';
import type { SignShopInfo } from './checkoutState';

// Jest lifts these calls above the imports, so the screen gets the mocks as well.
jest.mock('@/platform/camera');
jest.mock('@/platform/objectStorage');
const { launchCamera } = jest.mocked(camera);

const shop = {
  shopId: '1001',
  shopName: '南京东路店',
  shopAddress: '南京东路 1 号',
  shopAddressLatitude: '31.2',
  shopAddressLongitude: '121.4',
  shopSignedDistance: '500',
} satisfies SignShopInfo;
/**
 * Numbers, where the shop's record has strings: by this the first test can tell that the shop's
 * own point was signed with, not the phone's.
 */
const atShop = { latitude: 31.2, longitude: 121.4 };
/** Some two kilometres to the north. */
const away = { latitude: 31.218, longitude: 121.4 };

/**
 * Sets the point and its description together, since a report takes its coordinates from the one
 * and its title and address from the other.
 */
const choose = (point: typeof away | null, name = '') =>
  act(() =>
    useLocation.setState({ selectedLocation: point, locationInfo: { name, address: `${name} 2 号` } }),
  );

/**
 * Not wrapped in `act`, because one test calls it from inside the camera mock; the others wrap it
 * themselves.
 */
const findPhone = (place: typeof away) => useLocation.setState({ phoneLocation: place });

const onConfirm = jest.fn();
const reportAddress = jest.fn();
/**
 * `SignIn` takes no props, so `open` hands it the shop through this object.
 */
const visited: { shopInfo: SignShopInfo } = { shopInfo: shop };

const SignIn = () => (
  <CheckoutScreen
    title="签到"
    shopInfo={visited.shopInfo}
    queries={[]}
    reportAddress={reportAddress}
    onConfirm={onConfirm}
  />
);

/**
 * The phone's position and the shop have to stand before the screens mount. `Main` lies beneath,
 * so that a test can go back from the sign-in.
 */
const open = async (device: typeof away, shopInfo: SignShopInfo = shop) => {
  putPhone(device);
  visited.shopInfo = shopInfo;
  openScreens({ Main: '首页', SupervisorSignIn: SignIn, MapSelection: '地图' }, [
    { name: 'Main' },
    { name: 'SupervisorSignIn' },
  ]);
  await settle();
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  // `mockReset` drops the implementation too, so the resolved promise is set again after it.
  onConfirm.mockReset().mockResolvedValue(undefined);
  reportAddress.mockReset().mockResolvedValue(undefined);
  playServices(() => photoReply);
  // The refusals are shared by all tests here, and one left behind would reach the next.
  permissions.refused.clear();
});

test('at the shop a photo signs with the shop’s own point, once', async () => {
  await open(atShop);
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
  await press('拍照签到');
  let answer = (_?: unknown) => {};
  // Stays pending until `answer` is called, so the second press falls into the running
  // confirmation.
  onConfirm.mockReturnValueOnce(
    new Promise((resolve) => {
      answer = resolve;
    }),
  );
  await press('确定', 0);
  await press('确定');
  expect(onConfirm).toHaveBeenCalledTimes(1);
  expect(onConfirm.mock.calls[0]).toMatchObject([
    { id: 'photo' },
    { currentLocation: { latitude: '31.2', longitude: '121.4' }, distance: 0 },
  ]);
  // The cancel button is disabled while `onConfirm` runs, so the promise has to settle first.
  await act(async () => answer());
  await press('取消');
  expect(screen.getByText('拍照签到')).toBeOnTheScreen();
});

test('a phone that cannot be found is where it was half an hour ago, but no longer where it was days ago', async () => {
  await open(atShop);
  // From here on only the position found earlier can count.
  jest.spyOn(location, 'current').mockRejectedValue(new Error('定位超时'));
  const comeBackAfter = async (minutes: number) => {
    act(() => navigation.goBack());
    await settle(minutes * 60_000);
    act(() => navigation.dispatch(StackActions.push('SupervisorSignIn')));
    await settle();
  };
  await comeBackAfter(30);
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
  await comeBackAfter(3 * 24 * 60);
  // Even a point right at the shop isn't reported now, as the phone has no current position to
  // compare it with.
  choose(atShop, '新址');
  await press('当前位置超出签到范围');
  await press('反馈异常');
  expect(reportAddress).not.toHaveBeenCalled();
});

test('a phone whose user comes back to the open screen on the next day is looked for again', async () => {
  await open(atShop);
  const comeBackAfter = async (hours: number) => {
    act(() => appState.set('background'));
    await settle(hours * 3_600_000);
    act(() => appState.set('active'));
    await settle();
  };
  jest.spyOn(location, 'current').mockResolvedValue(away);
  await comeBackAfter(12);
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
  jest.spyOn(location, 'current').mockResolvedValue(atShop);
  await comeBackAfter(2);
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
  jest.spyOn(location, 'current').mockRejectedValue(new Error('定位超时'));
  // Half an hour is under the limit of one hour, so the position from before still holds although
  // the search fails; after twelve hours it no longer does.
  await comeBackAfter(0.5);
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
  await comeBackAfter(12);
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
});

test('away from the shop the user can sign once the place chosen on the map was reported', async () => {
  await open(away);
  await press('拍照签到');
  expect(launchCamera).not.toHaveBeenCalled();
  await press('当前位置超出签到范围');
  expect(screen.getByText('请选择')).toBeOnTheScreen();
  await press('反馈异常');
  expect(reportAddress).not.toHaveBeenCalled();
  await press('您当前的位置：');
  expect(screen.getByText('地图')).toBeOnTheScreen();
  // A thousandth of a degree of latitude is about 111 metres. That is the distance expected at
  // signing: from the phone to the reported point, not the two kilometres to the shop.
  choose({ ...away, latitude: away.latitude + 0.001 }, '新址');
  act(() => navigation.goBack());

  // The first report fails and must leave the status as it was; the second press shows that the
  // button can be used again.
  reportAddress.mockRejectedValueOnce(new Error('服务繁忙'));
  await press('反馈异常');
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
  await press('反馈异常');
  expect(reportAddress).toHaveBeenLastCalledWith({
    latitude: 31.219,
    longitude: 121.4,
    address: '新址 2 号',
    title: '新址',
    shopId: '1001',
  });
  await press('拍照签到');
  await press('确定');
  expect(onConfirm.mock.calls[0]).toMatchObject([
    { id: 'photo' },
    { currentLocation: { latitude: 31.219, longitude: 121.4 }, distance: expect.closeTo(111, 0) },
  ]);

  // This point is exactly where the phone is, yet it takes the earlier report back, because that
  // was made for another point.
  choose(away, '另一处');
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
  act(() => navigation.goBack());
  expect(useLocation.getState()).toMatchObject({ selectedLocation: null, locationInfo: {} });
});

test('who keeps their place from the app is told what it needs', async () => {
  permissions.refused.add('android.permission.ACCESS_COARSE_LOCATION');
  await open(atShop);
  await press('当前位置超出签到范围');
  await press('您当前的位置：');
  expect(screen.getByText('请开启定位权限')).toBeOnTheScreen();
  permissions.refused.clear();
  await press('您当前的位置：');
  expect(screen.getByText('地图')).toBeOnTheScreen();
});

test('a report holds while the phone is found some metres off, until it is found far away', async () => {
  await open(away);
  choose(away, '新址');
  await press('当前位置超出签到范围');
  await press('反馈异常');
  await press('拍照签到');
  // About 9.5 metres at this latitude, which `closeTo(10, 0)` accepts as less than half a metre
  // off.
  act(() => findPhone({ ...away, longitude: 121.4001 }));
  await press('确定');
  expect(onConfirm.mock.calls[0]).toMatchObject([{ id: 'photo' }, { distance: expect.closeTo(10, 0) }]);
  // Now 0.082 degrees, some nine kilometres, from the reported point and far beyond the 500
  // metres.
  act(() => findPhone({ ...away, latitude: 31.3 }));
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
});

test.each([
  ['another point is chosen', () => choose({ ...away, latitude: 31.3 }, '远处')],
  ['the phone is found elsewhere', () => act(() => findPhone(atShop))],
])('a report allows no signing when meanwhile %s', async (_, change) => {
  // With the shop moved to latitude 31.5, some 33 kilometres off, neither change can bring the
  // phone into its range; only the report could allow signing.
  await open(away, { ...shop, shopSignedDistance: 300, shopAddressLatitude: 31.5 });
  choose(away, '新址');
  await press('当前位置超出签到范围');
  let accept = (_?: unknown) => {};
  reportAddress.mockReturnValueOnce(
    new Promise((resolve) => {
      accept = resolve;
    }),
  );
  await press('反馈异常');
  // Happens while the report is still pending, so its success arrives for a situation that no
  // longer exists.
  change();
  await act(async () => accept());
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
});

test('a place too far from the phone is not reported, and a shop without coordinates waits for a report', async () => {
  await open(atShop, { ...shop, shopAddressLatitude: undefined });
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
  await press('当前位置超出签到范围');
  // Two kilometres from the phone, over the limit of 500 metres; the point chosen next is no
  // distance from it and goes through.
  choose(away, '远处');
  await press('反馈异常');
  expect(reportAddress).not.toHaveBeenCalled();
  choose(atShop, '新址');
  await press('反馈异常');
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
});

test('a place far from the phone is not reported either when the phone is found at the shop', async () => {
  await open(away);
  await press('当前位置超出签到范围');
  choose({ ...away, latitude: 31.3 }, '远处');
  // The sheet stays open at the shop because a point has been chosen. That point is 0.1 degrees,
  // some eleven kilometres, from the phone.
  act(() => findPhone(atShop));
  await press('反馈异常');
  expect(reportAddress).not.toHaveBeenCalled();
});

test('a photo does not count when the phone was found elsewhere while it was taken', async () => {
  await open(atShop);
  launchCamera.mockImplementationOnce(async () => {
    // Moves the phone before the camera answers, so the status changes first and the photo arrives
    // after it.
    findPhone(away);
    return { assets: [{ uri: 'a', fileName: 'a', type: 'image/jpeg', width: 1, height: 1, fileSize: 1 }] };
  });
  await press('拍照签到');
  expect(screen.queryByText('确定')).toBeNull();
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
});

test.each([
  ['whose phone has no room is told so', 1, () => launchCamera.mockRejectedValueOnce(new Error('空间不足'))],
  [
    'who turns away is not told of a failure',
    0,
    () => launchCamera.mockResolvedValueOnce({ didCancel: true }),
  ],
  ['who forbids the camera is not, either', 0, () => permissions.refused.add('android.permission.CAMERA')],
])('a user %s, and can take the photo again', async (_, count, happen) => {
  await open(atShop);
  happen();
  await press('拍照签到');
  // `queryAllByText` gives an empty list instead of throwing, so one assertion serves both counts.
  expect(screen.queryAllByText('拍照失败，请重试')).toHaveLength(count);
  permissions.refused.clear();
  await press('拍照签到');
  expect(screen.getByText('确定')).toBeOnTheScreen();
});

test('who has walked up to the shop is found there at a press, and a place chosen for a page is not theirs', async () => {
  await open(away);
  // Sets the store's general location, not `phoneLocation`, and so must not count as the phone's
  // position.
  act(() => useLocation.getState().setLocation(atShop));
  expect(screen.getByText('当前位置超出签到范围')).toBeOnTheScreen();
  // The delay leaves time to see the sheet open before the phone is found.
  jest.mocked(location.current).mockImplementation(() => delay(1000).then(() => atShop));
  await press('当前位置超出签到范围');
  expect(screen.getByText('检查定位是否准确')).toBeOnTheScreen();
  // Passes the delay of 1000. The phone is then at the shop and no point was chosen, so the sheet
  // closes by itself.
  await settle(1500);
  expect(screen.getByText('已进入签到范围')).toBeOnTheScreen();
  // No sheet is left that would take the press.
  expect(back.press()).toBe(false);
});
