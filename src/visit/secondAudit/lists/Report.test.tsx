import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { navigation, openScreens } from '../../../../jest/screens';
import { playServices } from '../../../../jest/services';
import { press, pull, settle } from '../../../../jest/user';
import { Report } from './Report';

const deal = '$app$secondAudit$report$deal';
const manage = '$app$secondAudit$report$manage';

beforeEach(() => jest.setSystemTime(new Date('2026-05-10T22:00:00')));

const open = async (codes: string[]) => {
  act(() => useAuth.setState({ currentPrivilege: codes, currentRole: { roleId: 1, roleCategory: '3' } }));
  const report = { shopId: '1001', shopName: '南京东路店', taskName: '季度稽核', score: 8.333 };
  const sent = playServices(({ path, body }) => {
    if (path.endsWith('getShopList')) return { code: 200, result: [] };
    const rows = [
      { ...report, baseTaskId: 7, reportStatus: 'WAITING_CONFIRM' },
      { ...report, baseTaskId: 8, reportStatus: 'CONFIRMED', baseTaskStatus: 'EXPIRED' },
    ];
    return { code: 200, data: { data: (body as { pageNo: number }).pageNo === 1 ? rows : [] } };
  });
  openScreens({ Main: Report, PatrolTaskDetailStrategy: '任务详情' }, [{ name: 'Main' }]);
  await settle();
  return () =>
    sent.filter(({ path }) => path.includes('patrolReport')).map(({ path }) => path.split('/').at(-1));
};

test('each tab has its own list, and a report opens for its review', async () => {
  const lists = await open([manage, deal]);
  expect(new Set(lists())).toEqual(new Set(['list-by-user']));
  await press(screen.getByRole('tab', { name: '我管辖的' }));
  expect(lists().at(-1)).toBe('list');
  expect(screen.getAllByText('8.33')).toHaveLength(2);
  expect(screen.getByText('已逾期')).toBeOnTheScreen();
  await press('待确认');
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'PatrolTaskDetailStrategy',
    params: { taskId: 7, isReportRefresh: true, refreshQueryKey: 'secondAuditReport', hasReviewReport: true },
  });
});

test('days that are confirmed as they stand go on to today, in both tabs', async () => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  await open([manage, deal]);
  await press('4/10-5/10');
  await press('确定');
  jest.setSystemTime(new Date('2026-05-11T09:00:00'));
  await pull();
  expect(screen.getByText('4/11-5/11')).toBeOnTheScreen();
  await press(screen.getByRole('tab', { name: '我管辖的' }));
  expect(screen.getByText('4/11-5/11')).toBeOnTheScreen();
});

test('a report that the service takes after the auditor has gone back to the list joins it', async () => {
  const lists = await open([deal]);
  const before = lists().length;
  act(() => void RevocationEmit.emit('refresh'));
  await settle();
  expect(lists()).toHaveLength(before + 1);
});

test('two reports of one task are both listed, also from different pages', async () => {
  act(() => useAuth.setState({ currentPrivilege: [deal], currentRole: { roleId: 1, roleCategory: '3' } }));
  playServices(({ path, body }) => {
    if (path.endsWith('getShopList')) return { code: 200, result: [] };
    const { pageNo } = body as { pageNo: number };
    const rows = [{ id: pageNo, baseTaskId: 7, taskName: `第${pageNo}次稽核` }];
    return { code: 200, data: { data: pageNo > 2 ? [] : rows } };
  });
  openScreens({ Main: Report }, [{ name: 'Main' }]);
  await settle();
  fireEvent(screen.getByText('第1次稽核'), 'endReached');
  await settle();
  expect(screen.getByText('第2次稽核')).toBeOnTheScreen();
});

test('a user sees the tabs of their rights alone', async () => {
  const lists = await open([manage]);
  expect(screen.queryByText('我处理的')).toBeNull();
  expect(new Set(lists())).toEqual(new Set(['list']));
  await open([]);
  expect(screen.getByText('无权限访问')).toBeOnTheScreen();
  expect(screen.queryByText('退出登录')).toBeNull();
});

test('shops that could not be loaded are asked for again at a press', async () => {
  // The shops of a category that no other test has loaded.
  act(() => useAuth.setState({ currentPrivilege: [deal], currentRole: { roleId: 1, roleCategory: '1' } }));
  const sent = playServices(({ path }) =>
    path.endsWith('getShopList') ? { code: 500 } : { code: 200, data: { data: [] } },
  );
  openScreens({ Main: Report }, [{ name: 'Main' }]);
  await settle();
  await press('门店');
  expect(sent.filter(({ path }) => path.endsWith('getShopList'))).toHaveLength(2);
});
