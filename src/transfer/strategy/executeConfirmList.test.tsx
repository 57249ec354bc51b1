/*
 * Tests that a shop chosen as a filter stays in the request and in the bar after a change to an
 * organisation whose shops do not include it, and that it can still be cleared there.
 */
import { screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { useShopTreeStore } from '@/shell/stores/useShopTreeStore';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ExecuteConfirmList } from './ExecuteConfirmList';

test('a shop that narrows the list can be seen and cleared, also in an organisation without it', async () => {
  // Nothing is laid out in a test, so measure reports a fixed frame, 390 wide and 40 high, for the
  // menus to open from.
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  useShopTreeStore.getState().updateTree([{ label: '浦东组', value: '112' }]);
  const sent = playServices(({ path, body }) => {
    if (path.endsWith('confirm-list')) return { code: 200, data: [] };
    const { fightGroupId } = body as { fightGroupId: number | null };
    // Without a group the service knows the shop; with one it returns no shops at all.
    return { code: 200, data: fightGroupId ? [] : [{ shopId: 1001, shopName: '南京东路店' }] };
  });
  const asked = () => sent.findLast(({ path }) => path.endsWith('confirm-list'))?.body;
  openScreens({ ExecuteConfirm: ExecuteConfirmList }, [{ name: 'ExecuteConfirm' }]);
  await settle();
  await press('门店');
  await press(screen.getByLabelText('1001-南京东路店'));
  await press('全部组织');
  await press(screen.getByLabelText('浦东组'));
  expect(asked()).toMatchObject({ groupId: '112', shopIds: ['1001'] });
  await press('1001-南京东路店');
  // Pressing the chosen shop a second time takes the choice back.
  await press(screen.getByLabelText('1001-南京东路店'));
  expect(asked()).not.toHaveProperty('shopIds');
});
