/*
 * Opens the oil screens against played services and checks what they show and what they send. Each
 * test first sets the answers, then opens a screen and lets it settle before looking at it.
 */
import { act, screen } from '@testing-library/react-native';
import { RefreshControl } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { OilRecordDetailSheet } from './OilRecordDetailSheet';
import { OilRecordList, OilRecordListStrategyIndex } from './OilRecordList';

beforeEach(() => {
  // Fixes the present year at 2027, on which the choices of years and the first request depend.
  jest.setSystemTime(new Date('2027-01-02T09:00:00'));
  useAuth.setState({ currentShopInfo: { shopId: '1001', shopName: '示例店' } });
});

/** What the screen says, in its order. */
const texts = () => screen.getAllByText(/./).map((text) => [text.props.children].flat().join(''));

test('a month has a column for each cylinder of the shop and a row for each day that was tested', async () => {
  const cylinder = (oilCylinderName: string, status: string, dutyManager?: string) => ({
    oilCylinderName,
    status,
    dutyManager,
  });
  // The cylinders are named in another order than the table's, which has to win. Day 2 has no
  // tests and gets no row. On day 3 one test is of a cylinder that the shop lacks: it gets no
  // column, yet its manager signs the row, being the first of the day. On day 1 the first test
  // names no manager, hence the dash.
  playServices(() => ({
    code: 200,
    data: {
      oilCylinderTypes: ['ONE_SINGLE_BIG', 'ONE_DOUBLE_LEFT'],
      details: [
        {
          vestingDay: 1,
          oilCylinders: [cylinder('ONE_DOUBLE_LEFT', 'CHANGE'), cylinder('ONE_SINGLE_BIG', 'NONEED', '王芳')],
        },
        { vestingDay: 2, oilCylinders: [] },
        {
          vestingDay: 3,
          oilCylinders: [cylinder('TWO_SINGLE_BIG', 'NORMAL', '刘洋'), cylinder('ONE_SINGLE_BIG', 'NORMAL')],
        },
      ],
    },
  }));
  openScreens({ OilRecordDetailSheet }, [
    { name: 'OilRecordDetailSheet', params: { vestingYear: 2026, vestingMonth: 3 } },
  ]);
  await settle();
  expect(texts()).toEqual([
    ...['日期', '1号双缸（左）', '1号单缸（大）', '值班经理签字'],
    ...['1日', '换 ≥ 4', '/', '-'],
    ...['3日', '√ < 4', '刘洋'],
  ]);
});

test('without a month nothing is asked, also by a pull', async () => {
  const sent = playServices(() => ({ code: 200 }));
  openScreens({ OilRecordDetailSheet }, [{ name: 'OilRecordDetailSheet', params: { vestingYear: 2026 } }]);
  await settle();
  // Calls the handler directly, as a pull would, since `refetch` would run even for a disabled
  // query.
  act(() => {
    screen.UNSAFE_getByType(RefreshControl).props.onRefresh();
  });
  await settle();
  expect(screen.getByText('暂无数据')).toBeOnTheScreen();
  expect(sent).toEqual([]);
});

test('the months of one service never stand in for those of the other', async () => {
  // Only one service has an answer. Shop and year are the same for both screens, so if the key
  // lacked `isStrategy`, month 3 could turn up in the second list instead of the failure.
  const sent = playServices(({ path }) =>
    path.startsWith('/qv-api/') ? { code: 200, data: [3] } : { code: 500, message: '服务繁忙' },
  );
  openScreens({ OilRecordList }, [{ name: 'OilRecordList' }]);
  await settle();
  expect(screen.getByText('3月份炸锅测油/换油记录表')).toBeOnTheScreen();
  expect(sent[0]?.body).toEqual({ vestingYear: 2027, shopId: '1001' });
  screen.unmount();

  openScreens({ OilRecordListStrategy: OilRecordListStrategyIndex }, [{ name: 'OilRecordListStrategy' }]);
  await settle();
  expect(screen.queryByText('3月份炸锅测油/换油记录表')).toBeNull();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
});

test('the year begins with the present one, and goes two years back', async () => {
  const sent = playServices(() => ({ code: 200, data: [] }));
  openScreens({ OilRecordList }, [{ name: 'OilRecordList' }]);
  await settle();
  // The first press opens the choices by the label of the present year, the second takes the
  // oldest of them.
  await press('2027 年');
  await press('2025 年');
  // Looks at the last request, because opening the screen has already asked for 2027.
  expect(sent.at(-1)?.body).toMatchObject({ vestingYear: 2025 });
});
