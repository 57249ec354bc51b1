/*
 * Opens the shop picker above two other screens and checks where a pick ends up, how the search
 * narrows the rows, and what a failed load leaves on screen. The services are played, and the
 * results are read from the stores and from the route on top. A pick without parameters sets the
 * shop of the app; with `notEditOverallType` it goes to a feature's store instead.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useRectification } from '@/disinfection/stores/useRectification';
import { useAuth } from '@/shell/stores/useAuth';
import { useReportStore } from '@/task/shopStores/shopStores';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ShopListScreen } from './ShopListScreen';

const listPath = '/zk-api/user/app/getShopList';
const own = { shopId: '2010', shopName: '南京东路店' };
/**
 * Chosen for the search: "10" occurs in the first id, the second name and the third id, and the
 * third shop has no name at all.
 */
const shops = [own, { shopId: '3001', shopName: '10号码头店' }, { shopId: '1044' }];

let roleCategory = 10;
beforeEach(() => {
  // A role of its own for every test, so that none finds what another has loaded.
  roleCategory += 1;
  useAuth.setState({
    currentShopInfo: own,
    currentRole: { roleId: 1, roleCategory: String(roleCategory) },
    user: { shUserId: 7, userName: 'wf', mobile: '138' },
  });
});

/** The picker above two other screens. */
const open = async (
  params?: object,
  answer: (request: SentRequest) => unknown = () => ({ code: 200, result: shops }),
) => {
  const sent = playServices(answer);
  openScreens({ Main: '首页', Organization: '组织', ShopSelection: ShopListScreen }, [
    { name: 'Main' },
    { name: 'Organization' },
    { name: 'ShopSelection', params },
  ]);
  await settle();
  return sent;
};
const onTop = () => navigation.getCurrentRoute()?.name;
const row = (name: string) => screen.getByRole('button', { name: new RegExp(name) });

test('two quick taps pick one shop for the app and go back one screen', async () => {
  const sent = await open();
  expect(row('南京东路店')).toBeSelected();
  // Both taps fall into one `act`, so the second arrives before the page has gone.
  act(() => {
    fireEvent.press(row('10号码头店'));
    fireEvent.press(row('南京东路店'));
  });
  await settle(1000);
  // Two screens lie beneath the picker; going back twice would end on `Main`.
  expect(onTop()).toBe('Organization');
  // The first tap wins, though the second hit a valid row too.
  expect(useAuth.getState().currentShopInfo?.shopId).toBe('3001');
  expect(sent.find(({ path }) => path === listPath)?.body).toEqual({ roleCategory: String(roleCategory) });
});

// The same wish arrives in two shapes, flat or wrapped in `message`, and both must have the same
// effect.
test.each([
  ['directly', { notEditOverallType: 'rect' }],
  ['by a web page', { message: { notEditOverallType: 'rect' } }],
])('a pick for one feature, asked for %s, leaves the shop of the app', async (_how, params) => {
  await open(params);
  // The app's own shop carries no mark here, as the feature has not picked one yet.
  expect(row('南京东路店')).not.toBeSelected();
  await press(row('10号码头店'), 1000);
  expect(useRectification.getState().shopIds).toEqual([shops[1]]);
  // Only the store of the feature that asked is filled; the one for reports stays empty.
  expect(useReportStore.getState().shopInfo).toBeNull();
  expect(useAuth.getState().currentShopInfo).toEqual(own);
});

test('a keyword finds names and ids, also of a shop without a name', async () => {
  await open();
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店名称'), '10');
  await settle(500);
  expect(screen.getAllByRole('button')).toHaveLength(3);
  // One more digit leaves a single shop: neither 2010 nor 3001 contains "104", and no name does.
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店名称'), '104');
  await settle(500);
  expect(screen.getByText('1044')).toBeOnTheScreen();
  expect(screen.queryByText('10号码头店')).toBeNull();
});

test('a shop that is named twice is listed once, and a search leaves only what fits', async () => {
  // The last entry repeats shop 2010 with its id as a number, which must count as the same shop as
  // the text "2010".
  const result = [shops[1], own, { ...own, shopId: 2010 }];
  await open(undefined, () => ({ code: 200, result }));
  const names = () => screen.getAllByText(/店$/).map(({ props }) => props.children);
  expect(names()).toEqual(['10号码头店', '南京东路店']);
  fireEvent.changeText(screen.getByPlaceholderText('请输入门店名称'), '码头');
  await settle(500);
  expect(names()).toEqual(['10号码头店']);
});

test('without a network the user is told and may try again', async () => {
  // An object that the answer reads at each request, so the network can return in the middle of
  // the test.
  const line = { isDead: true };
  await open(undefined, () => {
    if (line.isDead) throw new TypeError('Failed to fetch');
    return { code: 200, result: shops };
  });
  // The search box remains after the failure; only the rows give way to the message.
  expect(screen.getByPlaceholderText('请输入门店名称')).toBeOnTheScreen();
  line.isDead = false;
  await press('重新加载');
  expect(row('南京东路店')).toBeOnTheScreen();
});
