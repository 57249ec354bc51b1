import { fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { JurisdictionIndex } from './JurisdictionIndex';

const open = async (params?: object) => {
  openScreens({ CrossCheck: JurisdictionIndex }, [{ name: 'CrossCheck', params }]);
  await settle();
};

test('each shop has a card whose records open, and all share one sheet for the remark', async () => {
  playServices(() => ({ code: 200, result: [{ shopId: 1, shopName: '甲店' }] }));
  await open();
  expect(screen.queryByText('示例：转交处理')).toBeNull();
  fireEvent.press(screen.getByText('展开'));
  expect(screen.getByText('示例：转交处理')).toBeOnTheScreen();
  expect(screen.queryByPlaceholderText('请填写中止理由')).toBeNull();
  await press('维持原结果', 0);
  expect(screen.getByPlaceholderText('请填写中止理由')).toBeOnTheScreen();
});

test.each([[[]], ['x'], [[null]]])(
  'of an opener that names no shops, as by %j, there are no cards',
  async (list) => {
    const sent = playServices(() => ({ code: 200 }));
    await open({ type: 'Shop', list });
    expect(screen.getByText('暂无数据')).toBeOnTheScreen();
    expect(sent).toEqual([]);
  },
);
