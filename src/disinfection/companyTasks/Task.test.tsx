import { act, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { Task } from './Task';

test('the open tasks of the evening are still in sight in the morning when the line is dead', async () => {
  jest.setSystemTime(new Date('2026-05-20T18:00:00'));
  useAuth.getState().signIn({ shUserId: 3 });
  useAuth.setState({ currentPrivilege: ['$app$disinfection$task'] });
  const task = { id: 7, shopId: '1001', shopName: '南京东路店', taskStatus: 'WAIT' };
  let isDead = false;
  playServices(({ path }) => {
    if (isDead) return { code: 500 };
    return { code: 200, data: path.endsWith('/company-backlog-page') ? { data: [task] } : [] };
  });
  openScreens({ Main: Task, DisinfectionTaskDetail: '任务详情' }, [{ name: 'Main' }]);
  await settle();
  await press(/南京东路店/);
  isDead = true;
  jest.setSystemTime(new Date('2026-05-21T08:00:00'));
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText(/南京东路店/)).toBeOnTheScreen();
});
