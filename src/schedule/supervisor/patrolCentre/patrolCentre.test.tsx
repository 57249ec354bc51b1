import { act, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { View } from 'react-native';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { openScreens } from '../../../../jest/screens';
import { playServices } from '../../../../jest/services';
import { press, pull, settle } from '../../../../jest/user';
import { SupervisorTaskCenterScreen, TaskCenterNormalScreen } from './patrolCentreScreens';

const base = '/jx-api/corp/patrol/task-center';

const open = async (rows: Record<string, string[]>) => {
  const sent = playServices(({ path }) => {
    if (path === '/zk-api/pvx/shop/getShopList') {
      return { code: 200, data: [{ shopId: 1001, shopName: '南京东路店' }] };
    }
    const names = rows[path.replace(`${base}/`, '')];
    return names
      ? { code: 200, data: { data: names.map((shopName, id) => ({ id, shopName })), total: 99 } }
      : { code: 500, message: '服务繁忙' };
  });
  openScreens({ TaskCenterNormal: TaskCenterNormalScreen, TaskCenterScreen: SupervisorTaskCenterScreen }, [
    { name: rows['list-by-shop'] || !rows['list-by-user'] ? 'TaskCenterScreen' : 'TaskCenterNormal' },
  ]);
  await settle();
  return () => sent.filter(({ path }) => path.startsWith(base)).map(({ body }) => body);
};

beforeEach(() => {
  jest.setSystemTime(new Date('2026-05-31T09:00:00'));
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
});

test('the patrols of the shops are not those of the user, whose list was loaded before', async () => {
  await open({ 'list-by-user': ['五角场店'] });
  expect(screen.getByText(/五角场店/)).toBeOnTheScreen();
  screen.unmount();
  await open({});
  expect(screen.queryByText(/五角场店/)).toBeNull();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
});

test('a chosen shop narrows the list of the last 30 days; a withdrawal loads it again', async () => {
  const sent = await open({ 'list-by-user': ['张江店'] });
  await press('门店');
  await press(screen.getByLabelText('1001 南京东路店'));
  await press('筛选');
  await press('已完成');
  await press('确定筛选');
  const utc = (date: dayjs.Dayjs) => date.toISOString().replace(/\.\d+Z/, 'Z');
  const span = { startDate: utc(dayjs('2026-05-01')), endDate: utc(dayjs('2026-05-31').endOf('day')) };
  const page = { ...span, pageNo: 1, pageSize: 5 };
  const narrowed = { ...page, shopIds: ['1001'] };
  expect(sent()).toEqual([page, narrowed, { ...narrowed, taskStatus: 'COMPLETED' }]);
  act(() => void RevocationEmit.emit('refresh'));
  await settle();
  expect(sent()).toHaveLength(4);
});

test('the bar tells the days that the list covers, and can be confirmed as it stands', async () => {
  const sent = await open({ 'list-by-user': ['张江店'] });
  await press('5/1-5/31');
  await press('确定');
  expect(screen.queryByText('请选择结束时间')).toBeNull();
  expect(screen.queryByText('确定')).toBeNull();
  expect(screen.getByText('5/1-5/31')).toBeOnTheScreen();
  expect(sent().at(-1)).toEqual(sent()[0]);
  jest.setSystemTime(new Date('2026-06-01T09:00:00'));
  const loads = sent().length;
  await pull();
  expect(sent()).toHaveLength(loads + 1);
  await press('5/2-6/1');
  await press('重置');
  await press('确定');
  expect(screen.getByText('5/2-6/1')).toBeOnTheScreen();
});
