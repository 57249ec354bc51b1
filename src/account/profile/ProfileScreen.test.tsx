import { useQuery } from '@tanstack/react-query';
import { act, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { delay } from 'es-toolkit';
import { Text } from 'react-native';
import { licensePaths } from '@/archives/license/licenseApi';
import { host as bridge } from '@/platform/hostBridge/index.web';
import { faceApiPaths } from '@/shell/bridge/faceApiPaths';
import { commonPaths } from '@/shell/commonPaths';
import { http } from '@/shell/http/HTTPClient';
import { userApiPaths } from '@/shell/login/userApi';
import { deviceApiPaths } from '@/shell/push/deviceApi';
import { useAuth } from '@/shell/stores/useAuth';
import { usePushStore } from '@/shell/stores/usePushStore';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ProfileScreen } from './ProfileScreen';

const staff = { roleId: 1, roleCategory: '1', roleName: '督导' };
const manager = { roleId: 2, roleCategory: '2', roleName: '店长' };
const assistant = { roleId: 3, roleCategory: '2', roleName: '店助' };
const company = { roleId: 4, roleCategory: '3', roleName: '消杀公司' };
const auditor = { roleId: 5, roleCategory: '3', roleName: '二方稽核' };

/** The services' answers by path; a path without one is never answered. */
const open = async (answers: Record<string, unknown>, roles = [staff, manager, assistant]) => {
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({
    user: { shUserId: 7, nickName: '周敏' },
    token: 't',
    loginStatus: 'login',
    currentRole: roles[0],
    currentRoleList: roles,
    currentShopInfo: { shopId: 's1', shopName: '南京东路店' },
    currentPrivilege: ['$app$me', '$store$app$me', '$app$disinfection$me'],
  });
  usePushStore.getState().updateParams({ deviceUniqueNum: 'this-phone' });
  const sent = playServices(({ path }) => answers[path.split('?')[0] ?? ''] ?? new Promise(() => {}));
  openScreens({ Notice: ProfileScreen, Main: '首页' }, [{ name: 'Notice' }]);
  await settle(100);
  return sent;
};

const see = (...texts: string[]) => {
  for (const text of texts) expect(screen.getByText(text)).toBeOnTheScreen();
};
const missing = (...texts: string[]) => {
  for (const text of texts) expect(screen.queryByText(text)).toBeNull();
};

afterEach(() => {
  // What one user has loaded goes with their login.
  act(() => useAuth.setState({ user: undefined }));
});

test('a role is taken with its rights, or not at all', async () => {
  const answers: Record<string, unknown> = {};
  const sent = await open(answers);
  const countAsked = () => sent.filter(({ path }) => path === userApiPaths.userPrivilege).length;
  const take = async () => {
    await press('品牌管理端');
    await press('门店端');
    await press('保存');
    // The message says the same as the heading.
    expect(screen.getAllByText('请选择角色')).toHaveLength(2);
    await press('店长');
    await press('保存');
  };
  await take();
  see('正在切换角色');
  await settle(30_000);
  expect(countAsked()).toBe(1);
  missing('正在切换角色');
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'login', currentRole: staff });

  const codes = { roleCategory: '2', principalPrivilegeList: [{ url: 'b' }] };
  answers[userApiPaths.userPrivilege] = { code: 200, result: [codes] };
  await take();
  expect(useAuth.getState()).toMatchObject({
    loginStatus: 'login',
    currentRole: manager,
    currentPrivilege: ['b'],
  });
  see('首页');
});

/** Counts something for every role. */
const Unread = () => {
  const { data } = useQuery({ queryKey: ['unread'], queryFn: () => http.get<number>('/unread') });
  return <Text>{`未读 ${data}`}</Text>;
};

test('what is still loading for one role is asked for again in the next', async () => {
  const codes = { roleCategory: '2', principalPrivilegeList: [{ url: 'b' }] };
  const answers: Record<string, unknown> = {
    [userApiPaths.userPrivilege]: { code: 200, result: [codes] },
    '/unread': delay(5000).then(() => ({ code: 200, result: 13 })),
  };
  const sent = await open(answers, [staff, manager]);
  openScreens({ Notice: ProfileScreen, Main: Unread }, [{ name: 'Main' }, { name: 'Notice' }]);
  await settle(100);
  answers['/unread'] = { code: 200, result: 4 };
  await press('品牌管理端');
  await press('门店端');
  await press('店长');
  await press('保存');
  await settle(5000);
  see('未读 4');
  expect(sent.filter(({ path }) => path === '/unread')).toHaveLength(2);
});

test("the kinds of roles stand in the order of the user's list", async () => {
  await open({}, [company, manager, staff, assistant]);
  await press('供应商端');
  expect(screen.getAllByText(/^(品牌端|门店端|供应商)$/).map(({ props }) => props.children)).toEqual([
    '供应商',
    '门店端',
    '品牌端',
  ]);
});

test('a logout on a dead connection ends, and can be tried again', async () => {
  const answers: Record<string, unknown> = {};
  await open(answers);
  const logOut = async () => {
    await press(screen.getByLabelText('退出登录'));
    await press('确定');
  };
  await logOut();
  await settle(30_000);
  expect(useAuth.getState().loginStatus).toBe('login');
  missing('正在退出');
  answers[deviceApiPaths.deviceUnbind] = { code: 200 };
  await logOut();
  expect(useAuth.getState()).toMatchObject({ loginStatus: 'logout', user: undefined });
});

test('clearing the cache takes the login with it and tells the host', async () => {
  const told: string[] = [];
  const stop = bridge.onMessage((target, method) => told.push(`${target} ${method}`));
  await open({ [deviceApiPaths.deviceUnbind]: { code: 200 } });
  await press('清除缓存');
  await press('确定');
  expect(useAuth.getState().user).toBeUndefined();
  expect(told).toEqual(['qv_didozivur clear']);
  stop();
});

const shopRows = ['门店', '证照管理'];
const brandRows = ['视频监控', '人脸管理'];
const supplierRows = ['管辖区域'];

test.each([
  ['brand staff', staff, brandRows, [...shopRows, ...supplierRows, '门店得分']],
  ['shop staff', manager, [...shopRows, '门店得分'], [...brandRows, ...supplierRows]],
  ['disinfection companies', company, [...supplierRows, '问题整改追踪'], [...shopRows, ...brandRows]],
  ['auditors', auditor, supplierRows, [...shopRows, ...brandRows, '问题整改追踪']],
])('%s find what is theirs', async (_who, role, there, notThere) => {
  await open({ [faceApiPaths.faceBodyIsEnable]: { code: 200, data: true } }, [role]);
  see(...there, '修改密码', '检查更新', '问题反馈', '清除缓存', '隐私协议');
  missing(...notThere);
});

test('shop staff see how their shop does, and what its licences wait for', async () => {
  const limitDate = dayjs().subtract(1, 'day').format('YYYY-MM-DD');
  const answers = {
    [commonPaths.queryLevelInfo]: { code: 200, result: { shopLevel: '尊贵铂金门店' } },
    [licensePaths.licenseAlerts]: { code: 200, result: [{ limitDate }] },
  };
  await open(answers, [manager]);
  see('无', '证照异常');
  expect(screen.getByLabelText('尊贵铂金')).toBeOnTheScreen();
  await press('门店端');
  missing('请选择身份');
});
