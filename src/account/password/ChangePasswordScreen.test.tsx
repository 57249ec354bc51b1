import { act, fireEvent, screen } from '@testing-library/react-native';
import { userApiPaths } from '@/shell/login/userApi';
import { deviceApiPaths } from '@/shell/push/deviceApi';
import { sha256 } from '@/shell/sha256';
import { useAuth } from '@/shell/stores/useAuth';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ChangePasswordScreen } from './ChangePasswordScreen';

const open = (answer: Parameters<typeof playServices>[0] = () => ({ code: 200 })) => {
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({ user: { shUserId: 7 }, token: 't', loginStatus: 'login' });
  const sent = playServices(answer);
  openScreens({ ChangePassword: ChangePasswordScreen }, [{ name: 'ChangePassword' }]);
  return sent;
};

const type = (old: string, next: string, again = next) => {
  for (const [hint, text] of [
    ['请输入原密码', old],
    ['请输入新密码', next],
    ['再次输入新密码', again],
  ] as const)
    fireEvent.changeText(screen.getByPlaceholderText(hint), text);
};

test.each([
  ['', 'abc123!', 'abc123!', '原密码不能为空'],
  ['old', 'abcd1234', 'abcd1234', '密码应为6~16位,且必须包含字母、数字和特殊字符'],
  ['old', 'ab12!', 'ab12!', '密码应为6~16位,且必须包含字母、数字和特殊字符'],
  ['old', 'abc123!', 'abc123?', '两次输入的密码不一致'],
  ['old', '', '', '密码不能为空'],
])('%p, %p and %p are refused', async (old, next, again, message) => {
  const sent = open();
  type(old, next, again);
  await press('确认');
  expect(screen.getByText(message)).toBeOnTheScreen();
  expect(sent).toEqual([]);
});

test('the repetition is judged anew when the new password is mended', async () => {
  open();
  type('old', 'abc123?', 'abc123!');
  await press('确认');
  await act(async () => fireEvent.changeText(screen.getByPlaceholderText('请输入新密码'), 'abc123!'));
  expect(screen.queryByText('两次输入的密码不一致')).toBeNull();
});

test('a change is sent once, as digests, and ends the login', async () => {
  const sent = open();
  type('old', 'abc123!');
  fireEvent.press(screen.getByText('确认'));
  await press('确认');
  expect(sent.map(({ path, body }) => [path, body])).toEqual([
    [userApiPaths.changePassword, { oldPassword: sha256('old'), newPassword: sha256('abc123!') }],
    // This phone was never bound.
    [deviceApiPaths.deviceUnbind, expect.objectContaining({ deviceUniqueNum: '', thirdDeviceId: '' })],
  ]);
  expect(useAuth.getState().loginStatus).toBe('logout');
});

test('after a logout that failed the next press only logs out', async () => {
  let isDown = true;
  const sent = open(({ path }) => ({ code: path === deviceApiPaths.deviceUnbind && isDown ? 500 : 200 }));
  type('old', 'abc123!');
  await press('确认');
  expect(useAuth.getState().loginStatus).toBe('login');
  isDown = false;
  await press('确认');
  expect(sent.filter(({ path }) => path === userApiPaths.changePassword)).toHaveLength(1);
  expect(useAuth.getState().loginStatus).toBe('logout');
});

test.each([
  ['has ended', { code: 200 }, ['修改密码成功', '退出登录']],
  ['is still under way', new Promise(() => {}), ['修改密码成功']],
  ['was refused', { code: 500, message: '服务繁忙' }, ['服务繁忙', '修改密码成功']],
])('a change can be read when the logout that follows it %s', async (_, reply, messages) => {
  open(({ path }) => (path === deviceApiPaths.deviceUnbind ? reply : { code: 200 }));
  type('old', 'abc123!');
  await press('确认');
  for (const message of messages) {
    expect(screen.getByText(message)).toBeOnTheScreen();
    await settle(1000);
  }
});

test('a refused change keeps what was typed', async () => {
  open(() => ({ code: 500, msg: '原密码错误' }));
  type('old', 'abc123!');
  await press('确认');
  expect(screen.getByText('原密码错误')).toBeOnTheScreen();
  expect(screen.getByPlaceholderText('请输入原密码').props.value).toBe('old');
  expect(useAuth.getState().loginStatus).toBe('login');
});
