import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { storage } from '@/platform/keyValueStore/storage';
import { host as network } from '@/platform/network/index.web';
import { showModal } from '@/ui/components/modal/showModal';
import { Portal } from '@/ui/components/portal/Portal';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ApiProvider } from '../ApiProvider';
import { openNotification } from '../push/openNotification';
import { sha256 } from '../sha256';
import { useAuth } from '../stores/useAuth';
import { AuthNavigator } from './AuthNavigator';
import { userApiPaths } from './userApi';

jest.mock('@/platform/webView', () => ({ WebView: () => null }));
jest.mock('@/ui/components/modal/showModal');

const role = { roleId: 1, roleName: '店长', roleCategory: '2' };
const replies: Record<string, unknown> = {
  [userApiPaths.loginAccount]: { code: 200, result: { token: 'token-1' } },
  [userApiPaths.loginPhone]: { code: 200, result: 'token-2' },
  [userApiPaths.sendSms]: { code: 200 },
  [userApiPaths.appUserInfo]: { code: 200, result: { shUserId: 7, nickName: '王店长' } },
  [userApiPaths.userInfo]: {
    code: 200,
    result: { roleInfoList: [role], shopInfoList: [{ shopId: 'S1' }], fsUserId: 70 },
  },
  [userApiPaths.userPrivilege]: {
    code: 200,
    result: [{ roleCategory: '2', principalPrivilegeList: [{ url: '$app$selftask' }] }],
  },
};

const Root = createNativeStackNavigator();

const open = async (changed: Record<string, unknown> = {}) => {
  let pictures = 0;
  const sent = playServices(({ path }) => {
    if (path in changed) return changed[path];
    if (path !== userApiPaths.getCaptcha) return replies[path];
    pictures += 1;
    return { code: 200, result: { checkCode: 'cGljdHVyZQ==', checkCodeKey: `key-${pictures}` } };
  });
  render(
    <ApiProvider>
      <NavigationContainer>
        <Root.Navigator screenOptions={{ headerShown: false }}>
          <Root.Screen name="Auth" component={AuthNavigator} />
        </Root.Navigator>
        <Portal.Host />
      </NavigationContainer>
    </ApiProvider>,
  );
  if (!(userApiPaths.getCaptcha in changed)) await screen.findByLabelText('换一张图形验证码');
  return { to: (path: string) => sent.filter((request) => request.path === path) };
};

const type = (placeholder: string, text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText(placeholder), text);

const typed = (placeholder: string) => screen.getByPlaceholderText(placeholder).props.value;

const fillIn = () => {
  type('请输入中台账号', '138 0013 8000');
  type('请输入密码', ' pass ');
  type('请输入图形验证码', '1234');
};

beforeEach(async () => {
  // The cache drops the picture of the last test a moment after its screen has gone.
  await settle();
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState(useAuth.getInitialState(), true);
  storage.clearAll();
});

test('nothing is sent before the fields are filled and the agreement is accepted', async () => {
  const { to } = await open();
  await press('确认');
  expect(screen.getByText('账号不能为空')).toBeTruthy();
  expect(screen.queryByText('请先同意隐私协议')).toBeNull();
  fillIn();
  await press('确认');
  expect(screen.getByText('请先同意隐私协议')).toBeTruthy();
  expect(to(userApiPaths.loginAccount)).toEqual([]);
});

test.each([
  ['a failure', { code: 500 }],
  ['a reply without one', { code: 200, result: {} }],
])('after %s the picture can be asked for again', async (_name, reply) => {
  const changed: Record<string, unknown> = { [userApiPaths.getCaptcha]: reply };
  await open(changed);
  await screen.findByText('获取验证码');
  delete changed[userApiPaths.getCaptcha];
  await press('获取验证码');
  expect(await screen.findByLabelText('换一张图形验证码')).toBeTruthy();
  expect(screen.queryByText('获取验证码')).toBeNull();
});

test('who has read an agreement finds the login screen as it was left', async () => {
  await open();
  fillIn();
  fireEvent.press(screen.getByLabelText('同意协议'));
  await press('《用户协议》');
  await press(screen.getByLabelText('返回'));
  expect(screen.queryByLabelText('返回')).toBeNull();
  expect(typed('请输入密码')).toBe(' pass ');
  expect(screen.getByLabelText('同意协议').props.accessibilityState).toEqual({ checked: true });
});

test('a notification that is tapped at the login screen leaves what was typed there', async () => {
  await open();
  fillIn();
  const nowhere = { dispatch: jest.fn(), getState: () => undefined };
  const extras = { roleType: '2', appJump: 'app', url: 'Task' };
  openNotification({ actionIdentifier: 'opened', extras }, nowhere);
  await settle();
  expect(nowhere.dispatch).toHaveBeenCalledTimes(1);
  expect(typed('请输入图形验证码')).toBe('1234');
});

test('a login without a network fails at once and can be tried again', async () => {
  const { to } = await open();
  fillIn();
  fireEvent.press(screen.getByLabelText('同意协议'));
  act(() => network.setConnected(false));
  await press('确认');
  expect(to(userApiPaths.loginAccount)).toHaveLength(1);
  act(() => network.setConnected(true));
  expect(to(userApiPaths.loginAccount)).toHaveLength(1);
});

test('an account login, even by a double tap, ends in the role and the rights of the user', async () => {
  const { to } = await open();
  fillIn();
  fireEvent.press(screen.getByLabelText('同意协议'));
  fireEvent.press(screen.getByText('确认'));
  await press('确认');
  await waitFor(() => expect(useAuth.getState().loginStatus).toBe('login'));
  expect(to(userApiPaths.loginAccount)).toHaveLength(1);
  expect(to(userApiPaths.loginAccount)[0]?.body).toMatchObject({
    username: '13800138000',
    password: sha256(' pass '),
    loginManner: 1,
    checkCode: '1234',
    checkCodeKey: 'key-1',
  });
  expect(useAuth.getState()).toMatchObject({
    token: 'token-1',
    currentRole: role,
    currentShopInfo: { shopId: 'S1' },
    currentPrivilege: ['$app$selftask'],
  });
});

test('a phone login sends no password, and its SMS goes to the number as typed', async () => {
  const { to } = await open();
  await press('确认');
  await press('短信验证码登录');
  await press('获取验证码');
  expect(screen.getByText('手机号不能为空')).toBeTruthy();
  type('请输入中台账号', '138 0013 8000');
  await press('获取验证码');
  await press('60秒后重发');
  expect(to(userApiPaths.sendSms)).toHaveLength(1);
  expect(to(userApiPaths.sendSms)[0]?.query).toEqual({ mobile: '138 0013 8000' });
  type('请输入短信验证码', '123456');
  fireEvent.press(screen.getByLabelText('同意协议'));
  await press('确认');
  await waitFor(() => expect(useAuth.getState().loginStatus).toBe('login'));
  const body = to(userApiPaths.loginPhone)[0]?.body;
  expect(body).toMatchObject({ mobile: '13800138000', securityCode: '123456', loginType: 'SMS_LOGIN' });
  expect(body).not.toHaveProperty('password');
});

test('a request that is lost at the end of a login is sent again, without another login', async () => {
  const changed: Record<string, unknown> = { [userApiPaths.userInfo]: { code: 500, msg: '服务繁忙' } };
  jest.mocked(showModal).mockImplementationOnce(async () => {
    delete changed[userApiPaths.userInfo];
    return { errMsg: 'showModal:ok', confirm: true, cancel: false };
  });
  const { to } = await open(changed);
  fillIn();
  fireEvent.press(screen.getByLabelText('同意协议'));
  await press('确认');
  await waitFor(() => expect(useAuth.getState().loginStatus).toBe('login'));
  expect(to(userApiPaths.loginAccount)).toHaveLength(1);
});

test.each([
  ['the login', userApiPaths.loginAccount, 'logout'],
  ['the user record', userApiPaths.appUserInfo, 'loading'],
  ['the roles', userApiPaths.userInfo, 'logout'],
  ['the privileges', userApiPaths.userPrivilege, 'logout'],
])('a failure of %s leaves the login screen with a new picture', async (_name, path, status) => {
  jest.mocked(showModal).mockResolvedValue({ errMsg: 'showModal:ok', confirm: false, cancel: true });
  const { to } = await open({ [path]: { code: 500, msg: '服务繁忙' } });
  fillIn();
  fireEvent.press(screen.getByLabelText('同意协议'));
  await press('确认');
  await waitFor(() => expect(to(userApiPaths.getCaptcha)).toHaveLength(2));
  await waitFor(() => expect(typed('请输入图形验证码')).toBe(''));
  expect(typed('请输入密码')).toBe(' pass ');
  expect(useAuth.getState()).toMatchObject({ user: undefined, loginStatus: status });
  expect(console.log).toHaveBeenCalledWith(
    '操作失败',
    expect.objectContaining({ message: expect.stringMatching(/^登录失败：.+失败：服务繁忙$/) }),
  );
});
