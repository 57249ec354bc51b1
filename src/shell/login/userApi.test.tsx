import { act, renderHook, waitFor } from '@testing-library/react-native';
import { phone } from '@/platform/phone';
import { playServices } from '../../../jest/services';
import { ApiProvider } from '../ApiProvider';
import {
  useCaptcha,
  useLoginByAccount,
  usePhoneLogin,
  useQueryShops,
  useQueryUserPrivilege,
  useQueryUserRole,
  useResetPassword,
} from './userApi';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

const open = <Result,>(hook: () => Result) => renderHook(hook, { wrapper: ApiProvider }).result;

const password = ' 密码 1';
const digest = '9e140d9e47826a82ebdac1a7af5f6994b4dbf3506eb94e52469388a46e8ac54b';

afterEach(() => {
  phone.os = 'android';
});

test('the logins name the phone and send the password only as its digest', async () => {
  const sent = playServices(({ path }) => ({
    code: 200,
    result: path.endsWith('teminalLogin') ? { token: 't1', more: 1 } : 't2',
  }));
  const { current } = open(() => ({ byAccount: useLoginByAccount(), byPhone: usePhoneLogin() }));
  const account = { username: 'li', loginManner: 1, checkCode: 'ab', checkCodeKey: 'k' };
  const sms = { mobile: '138', securityCode: '1234', loginType: 'SMS_LOGIN', loginManner: 1 };
  const replies = await act(async () => {
    const first = await current.byAccount.mutateAsync({ ...account, password });
    phone.os = 'ios';
    return [first, await current.byPhone.mutateAsync(sms)];
  });
  expect(replies).toEqual([{ token: 't1', more: 1 }, { token: 't2' }]);
  const device = { loginDeviceName: '浏览器手机', loginChannel: 7 };
  expect(sent.map(({ body }) => body)).toEqual([
    { ...device, loginOs: 2, ...account, password: digest },
    { ...device, loginOs: 1, ...sms },
  ]);
  for (const { headers } of sent) expect(headers.get('Teminal-Id')).toBe('browser-phone');
});

test('a new password leaves the phone as its digest', async () => {
  const sent = playServices(() => ({ code: 200 }));
  const { current } = open(useResetPassword);
  await act(() => current.mutateAsync({ code: '1', mobile: '138', password }));
  expect(sent[0]?.body).toEqual({ securityCode: '1', mobile: '138', password: digest });
});

test('replies are given in the form that the screens use', async () => {
  const replies: Record<string, unknown> = {
    '/zk-api/userlogin/getCheckCode': { checkCode: 'AAA=', checkCodeKey: 'k' },
    '/zk-api/user/app/info': {
      roleInfoList: [{ roleId: 1 }],
      shopInfoList: [{ shopId: 2 }, { shopName: '甲' }, { shopId: '2' }, { shopName: '乙' }, { shopId: '1' }],
      fsUserId: 5,
    },
    '/zk-api/user/app/privilege': [{ roleCategory: 1, principalPrivilegeList: [{ url: 'a' }, {}] }],
  };
  playServices(({ path }) => ({ code: 200, result: replies[path] }));
  const result = open(() => ({
    captcha: useCaptcha({ queryKey: ['captcha'] }).data,
    shops: useQueryShops({ queryKey: ['shops', '2'], params: { roleCategory: '2' } }).data,
    roles: useQueryUserRole(),
    privileges: useQueryUserPrivilege(),
  }));
  await waitFor(() => expect(result.current.shops).toEqual([]));
  expect(result.current.captcha).toEqual({ checkCodeKey: 'k', url: 'data:image/png;base64,AAA=' });
  const roles = await act(() => result.current.roles.mutateAsync());
  const shopInfoList = [{ shopId: '2' }, { shopName: '甲' }, { shopName: '乙' }, { shopId: '1' }];
  expect(roles).toEqual({ roleList: [{ roleId: 1 }], shopInfoList, user: { fsUserId: 5 } });
  const ofUser = { clientType: 3, roleIdList: [], userId: 7 };
  const { privilegeList } = await act(() => result.current.privileges.mutateAsync(ofUser));
  // A number names no role's category.
  expect(privilegeList).toEqual([{ roleCategory: 1, principalPrivilegeList: [{ url: 'a' }] }]);
});
