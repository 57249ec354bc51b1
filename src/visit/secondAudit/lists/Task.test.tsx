import { act, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { View } from 'react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { navigation, openScreens } from '../../../../jest/screens';
import { playServices } from '../../../../jest/services';
import { press, pull, settle } from '../../../../jest/user';
import { Task } from './Task';

const day = (text: string) => new Date(`${text}T00:00:00`).toISOString().replace('.000', '');

beforeEach(() => {
  jest.setSystemTime(new Date('2026-05-10T22:00:00'));
  useAuth.setState({
    currentRole: { roleId: 1, roleCategory: '3', roleName: '二方稽核' },
    currentPrivilege: ['$app$secondAudit$task'],
  });
});

test('the auditor sees the last thirty days, counted anew whenever the list is loaded', async () => {
  const line = { code: 200 };
  let patience = 0;
  const sent = playServices(async ({ path, body }) => {
    if (path.endsWith('getShopList')) return { code: 200, result: [] };
    const { pageNo } = body as { pageNo: number };
    const data =
      pageNo === 1 ? [{ id: 7, shopId: '1001', shopName: '南京东路店', status: 'WAITING_START' }] : [];
    if (patience) await delay(patience);
    return { ...line, data: { data } };
  });
  const lists = () => sent.filter(({ path }) => path.endsWith('list-by-shop'));
  line.code = 500;
  openScreens({ Main: Task, Notice: '通知' }, [{ name: 'Main' }]);
  await settle();
  expect(screen.queryByText('暂无数据')).toBeNull();
  line.code = 200;
  await press('重新加载');
  expect(screen.getByText('南京东路店')).toBeOnTheScreen();
  expect(lists()[0]?.body).toMatchObject({ startDate: day('2026-04-10'), pageNo: 1, pageSize: 10 });

  expect(screen.getByText(/4\/10/)).toBeOnTheScreen();

  const before = lists().length;
  act(() => navigation.navigate('Notice'));
  act(() => void RevocationEmit.emit('refresh'));
  await settle(4 * 3_600_000);
  patience = 10;
  act(() => navigation.goBack());
  await settle(patience);
  expect(lists()[before]?.body).toMatchObject({ startDate: day('2026-04-11') });
  expect(screen.getByText(/4\/11/)).toBeOnTheScreen();

  const earlier = lists().length;
  act(() => void RevocationEmit.emit('refresh'));
  await settle(patience);
  expect(lists().length).toBeGreaterThan(earlier);
});

test('days that are confirmed as they stand go on to today', async () => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  const sent = playServices(({ path }) =>
    path.endsWith('getShopList') ? { code: 200, result: [] } : { code: 200, data: { data: [] } },
  );
  openScreens({ Main: Task }, [{ name: 'Main' }]);
  await settle();
  await press('4/10-5/10');
  await press('确定');
  jest.setSystemTime(new Date('2026-05-11T09:00:00'));
  await pull();
  expect(sent.at(-1)?.body).toMatchObject({ startDate: day('2026-04-11') });
  expect(screen.getByText('4/11-5/11')).toBeOnTheScreen();
});

test('the page takes a right of its own', async () => {
  useAuth.setState({ currentPrivilege: [] });
  openScreens({ Main: Task }, [{ name: 'Main' }]);
  await settle();
  expect(screen.getByText('退出登录')).toBeOnTheScreen();
});
