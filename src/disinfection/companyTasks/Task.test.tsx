/*
 * Plays the company's task screen against a set clock and played services, and checks what it
 * shows to somebody who returns after a night. Both tests leave the screen by navigation, move the
 * clock on while it is out of focus and then go back, because the return of the focus is what
 * makes the list ask again.
 */
import { act, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { Task } from './Task';

beforeEach(() => {
  // The tests step from here to 08:00 on the 21st: only fourteen hours pass, but the date changes.
  jest.setSystemTime(new Date('2026-05-20T18:00:00'));
  useAuth.getState().signIn({ shUserId: 3 });
  useAuth.setState({ currentPrivilege: ['$app$disinfection$task'] });
});

test('the open tasks of the evening are still in sight in the morning when the line is dead', async () => {
  const task = { id: 7, shopId: '1001', shopName: '南京东路店', taskStatus: 'WAIT' };
  let isDead = false;
  playServices(({ path }) => {
    // Once the flag is set every request fails, so the row can only come from what was loaded
    // before.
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

test('the days of all tasks go on with today for who comes back to them', async () => {
  const sent = playServices(({ path }) => ({ code: 200, data: path.endsWith('-page') ? { data: [] } : [] }));
  openScreens({ Main: Task, Notice: '通知' }, [{ name: 'Main' }]);
  await settle();
  await press('任务中心');
  // Seven days to either side of 20 May.
  expect(screen.getByText('05-13/05-27')).toBeOnTheScreen();
  act(() => navigation.navigate('Notice'));
  jest.setSystemTime(new Date('2026-05-21T08:00:00'));
  act(() => navigation.goBack());
  await settle();
  expect(screen.getByText('05-14/05-28')).toBeOnTheScreen();
  // The request has to move on as well as the chip. Its times carry no milliseconds, hence the
  // replace.
  expect(sent.at(-1)?.body).toMatchObject({
    arriveStart: new Date('2026-05-14T00:00:00').toISOString().replace('.000', ''),
    arriveTimeEnd: new Date('2026-05-28T23:59:59').toISOString().replace('.000', ''),
  });
});
