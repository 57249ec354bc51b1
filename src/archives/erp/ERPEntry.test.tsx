import { act, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ERPEntry } from './ERPEntry';

const noRights = /该账户暂无ERP订货权限/;

let shop = 100;
beforeEach(() => {
  // A shop of its own for every test, so that none finds what another has loaded.
  shop += 1;
  useAuth.setState({
    token: 'token',
    user: { shUserId: 7, nickName: '王芳', brandBaseInfos: [{ brandId: 1 }] },
    currentShopInfo: { shopId: String(shop), shopName: '示例店' },
  });
});

const open = async (answer: (request: SentRequest) => unknown, version: string | null = '2.1') => {
  const sent = playServices((request) =>
    request.path.endsWith('version') ? { code: 200, data: version } : answer(request),
  );
  openScreens({ ERPEntry, WebView: '网页' }, [{ name: 'ERPEntry' }]);
  await settle();
  return sent;
};

const openedPage = async (title: string) => {
  await press(title);
  return (navigation.getCurrentRoute()?.params as { customUrl?: string } | undefined)?.customUrl;
};

test('the first two of the expiring goods show, and a page knows the user and the shop', async () => {
  const generalItem = [
    { productName: '原味鸡', productExpirationDateNum: 0 },
    { productName: '薯条', productExpirationDateNum: 3 },
    { productName: '生菜', productExpirationDateNum: 4 },
  ];
  const sent = await open(() => ({ code: 200, data: { recentItemNum: 5, generalItem } }));
  for (const text of ['5', '已过期', '3天后过期']) expect(screen.getByText(text)).toBeOnTheScreen();
  expect(screen.queryByText('生菜')).toBeNull();
  expect(sent.find(({ path }) => path.endsWith('info'))?.headers.get('shop-id')).toBe(String(shop));

  const [address, data = ''] = (await openedPage('门店订货'))?.split('?initDataFromNative=') ?? [];
  expect(address).toBe('http://services.test/erp/h5/2.1/#/sales');
  expect(JSON.parse(decodeURIComponent(data))).toEqual({
    token: 'token',
    CURRENT_SHOP_INFO: { unionId: String(shop), storeName: '示例店' },
    CURRENT_BRAND_INFO: { brandId: 1 },
    USER_INFO: useAuth.getState().user,
    appPlatform: 1,
  });
});

test('goods that do not say when they expire show their name alone', async () => {
  const generalItem = [{ productName: '原味鸡' }, { productName: '薯条', productExpirationDateNum: null }];
  await open(() => ({ code: 200, data: { recentItemNum: 2, generalItem } }));
  expect(screen.getByText('薯条')).toBeOnTheScreen();
  expect(screen.queryByText(/过期/)).toBeNull();
});

test('a user without rights is told so, and no page opens', async () => {
  await open(() => ({ code: 403, message: '无权限' }));
  expect(screen.getByText(noRights)).toBeOnTheScreen();
  expect(screen.getByText('暂无临期货品')).toBeOnTheScreen();
  for (const title of ['临期货品', '现金存行', '报销']) expect(await openedPage(title)).toBeUndefined();
});

test('a refusal is told when it comes, not when the goods are being loaded again', async () => {
  let reply: unknown = { code: 200, data: {} };
  await open(() => reply);
  const openAgain = async () => {
    act(() => navigation.navigate('WebView'));
    await settle(500);
    act(() => navigation.reset({ routes: [{ name: 'ERPEntry' }] }));
    await settle();
  };
  reply = { code: 403, message: '无权限' };
  await openAgain();
  expect(screen.getByText(noRights)).toBeOnTheScreen();
  await settle(2000);
  reply = delay(1000).then(() => ({ code: 403, message: '无权限' }));
  await openAgain();
  expect(screen.queryByText(noRights)).toBeNull();
  await settle(1000);
  expect(screen.getByText(noRights)).toBeOnTheScreen();
});

test('goods that could not be loaded do not look like none, and pages open without a version', async () => {
  await open(() => {
    throw new TypeError('Failed to fetch');
  }, null);
  expect(screen.getByText('临期货品加载失败')).toBeOnTheScreen();
  expect(screen.queryByText('暂无临期货品')).toBeNull();
  expect(await openedPage('门店联系人')).toContain('/erp/h5/#/contact?initDataFromNative=');
});
