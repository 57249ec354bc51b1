/*
 * Tests the review cards on the brand home and on the shop home, which have a ReviewMessage
 * component each. The answers depend on the body of the request: on its types in the first test,
 * on its shop in the second.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ReviewMessage as ShopReviewMessage } from '../shop/ReviewMessage';
import { ReviewMessage } from '../supervisor/ReviewMessage';

test('brand staff sees only the kinds that have cards, and a card is noted as read and opens its report', async () => {
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '1' } });
  // Only the request that names two types gets a card; the other kinds come back empty, and their
  // headers must then be missing.
  const sent = playServices(({ body }) => {
    const { types = [] } = (body ?? {}) as { types?: string[] };
    return { code: 200, data: types.length === 2 ? [{ id: 5, content: '两项不合格', externalId: 77 }] : [] };
  });
  openScreens({ Main: ReviewMessage, WebView: '报告' }, [{ name: 'Main' }]);
  await settle(500);
  expect(screen.getByText('巡检报告点评不合格提醒')).toBeOnTheScreen();
  expect(screen.queryByText('自检报告点评差异提醒')).toBeNull();
  // Two taps in one moment.
  const card = screen.getByText('两项不合格');
  // No wait lies between the presses, yet one read request is expected and the report opens with
  // the card's `externalId`, 77.
  fireEvent.press(card);
  await press(card);
  expect(sent.filter(({ path }) => path === '/qv-api/corp/message-card/read/5')).toHaveLength(1);
  expect(navigation.getCurrentRoute()?.params).toEqual({
    url: '/patrol/reportdetail?taskId=77&hasPermission=true',
  });
});

test('no card of a shop stays when the user turns to another one, whose cards cannot be loaded', async () => {
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '2' }, currentShopInfo: { shopId: '1001' } });
  // The second shop fails on purpose: an empty answer would clear the old card anyway, while a
  // failure shows whether it was held over.
  playServices(({ body }) =>
    (body as { shopId: string }).shopId === '1001'
      ? { code: 200, data: [{ id: 1, content: '甲店', externalId: 1 }] }
      : { code: 500, message: '服务繁忙' },
  );
  openScreens({ Main: ShopReviewMessage }, [{ name: 'Main' }]);
  await settle(500);
  expect(screen.getByText('甲店')).toBeOnTheScreen();
  // The shop changes while the screen stays mounted, so nothing is reset by opening it anew.
  act(() => useAuth.setState({ currentShopInfo: { shopId: '1002' } }));
  await settle(500);
  expect(screen.queryByText('甲店')).toBeNull();
});
