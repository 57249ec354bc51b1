/*
 * Drives ProfileScreen with fake timers and played services, and judges a role switch and a logout
 * by the auth store and the texts on screen. Each test keeps hold of the `answers` record it gives
 * to `open`. The record is read anew for each request, so a path left out hangs until the timers
 * run on, and one filled in later lets the next try succeed.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { userApiPaths } from '@/shell/login/userApi';
import { deviceApiPaths } from '@/shell/push/deviceApi';
import { useAuth } from '@/shell/stores/useAuth';
import { usePushStore } from '@/shell/stores/usePushStore';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { ProfileScreen } from './ProfileScreen';

const staff = { roleId: 1, roleCategory: '1', roleName: '督导' };
const manager = { roleId: 2, roleCategory: '2', roleName: '店长' };

/** The services' answers by path; a path without one is never answered. */
const open = (answers: Record<string, unknown>) => {
  jest.useFakeTimers();
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({
    user: { shUserId: 7, nickName: '周敏' },
    token: 't',
    loginStatus: 'login',
    currentRole: staff,
    currentRoleList: [staff, manager],
    currentPrivilege: ['a'],
  });
  usePushStore.getState().updateParams({ deviceUniqueNum: 'this-phone' });
  const sent = playServices(({ path }) => answers[path] ?? new Promise(() => {}));
  // Main is a bare text here, so finding 首页 proves that the navigation was reset.
  openScreens({ Notice: ProfileScreen, Main: '首页' }, [{ name: 'Notice' }]);
  return sent;
};

const press = (text: string) => act(async () => void fireEvent.press(screen.getByText(text)));
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

afterEach(() => jest.useRealTimers());

test('a role is taken with its rights, or not at all', async () => {
  const answers: Record<string, unknown> = {};
  const sent = open(answers);
  // getByText needs exactly one match: the current role reads 当前角色 and no shop is set, which
  // leaves 切换 to the manager's row alone.
  await press('切换');
  expect(screen.getByText('正在切换角色')).toBeOnTheScreen();
  // Pressed again while the first switch still waits; the single request counted below shows that
  // this press was dropped.
  await press('切换');
  await pass(30_000);
  expect(sent).toHaveLength(1);
  expect(screen.queryByText('正在切换角色')).toBeNull();
  expect(useAuth.getState()).toMatchObject({
    loginStatus: 'login',
    currentRole: staff,
    currentPrivilege: ['a'],
  });

  // The url 'b' is what ends up in currentPrivilege, replacing 'a'.
  const codes = { roleCategory: '2', principalPrivilegeList: [{ url: 'b' }] };
  answers[userApiPaths.userPrivilege] = { code: 200, result: [codes] };
  await press('切换');
  expect(useAuth.getState()).toMatchObject({
    loginStatus: 'login',
    currentRole: manager,
    currentPrivilege: ['b'],
  });
  expect(screen.getByText('首页')).toBeOnTheScreen();
});

test('a logout on a dead connection ends, and can be tried again', async () => {
  const answers: Record<string, unknown> = {};
  open(answers);
  const logOut = async () => {
    await press('退出登录');
    await press('确定');
  };
  await logOut();
  await pass(30_000);
  expect(useAuth.getState().loginStatus).toBe('login');
  expect(screen.queryByText('正在退出')).toBeNull();
  // An answer to the device's unbinding is all this logout still needs.
  answers[deviceApiPaths.deviceUnbind] = { code: 200 };
  await logOut();
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'logout', user: undefined });
});
