import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { View } from 'react-native';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { usePrivilege } from '@/shell/stores/usePrivilege';
import { RevocationEmit } from '@/shell/useRevocationAction';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { TransferApplyDetail } from './TransferApplyDetail';
import { TransferApplyFor } from './TransferApplyFor';
import { TransferPersonnelSelect } from './TransferPersonnelSelect';

const paths = (sent: SentRequest[]) => sent.map(({ path }) => path.split('/').at(-1));
const busy = { code: 500, message: '服务繁忙' };

let id = 0;

beforeEach(() => {
  jest.setSystemTime(new Date('2024-05-03T04:00:00Z'));
  // An application of its own for every test, so that none finds what another has loaded.
  id += 1;
  useAuth.getState().signIn({ shUserId: 2 });
  useAuth.setState({ currentPrivilege: Object.values(supervisorPermission.HomePermissionEnum) });
  usePrivilege.setState({ roleInfoList: [{ roleId: 103 }] });
});

/** An application that waits for the user, and after a decision doesn't. */
const playApplication = (answer: (request: SentRequest) => unknown = () => undefined) => {
  let status = 'CREATED';
  return playServices(async (request) => {
    const own = await answer(request);
    if (own) return own;
    if (request.method !== 'GET') status = 'APPROVED';
    const people = {
      applicant: { userId: 1, nickname: '张伟' },
      newInspector: { userId: 3, nickname: '刘军' },
    };
    return { code: 200, data: { id, taskId: 7, status, auditRoles: [103], reason: '请假', ...people } };
  });
};

const openApplication = async () => {
  openScreens({ Main: '首页', TransferApplyForDetail: TransferApplyDetail }, [
    { name: 'Main' },
    // As a web page opens it.
    { name: 'TransferApplyForDetail', params: { message: { id, tabKey: 0 } } },
  ]);
  await settle();
};

test('an agreement is sent once, and nothing can be decided until the application is read again', async () => {
  let isDown = false;
  const sent = playApplication(async ({ method }) => {
    if (method === 'GET') return isDown && busy;
    await delay(3000);
    isDown = true;
  });
  await openApplication();
  await press('同意');
  await press('确定');
  await press('同意');
  expect(screen.queryByText('确定同意申请转办人员？')).toBeNull();
  await settle(3000);
  expect(screen.queryByText('同意')).toBeNull();
  isDown = false;
  await press('重新加载');
  expect(screen.getByText('已处理')).toBeTruthy();
  expect(paths(sent)).toEqual(['detail', 'approve', 'detail', 'detail']);
  expect(sent[1]?.body).toEqual({ taskId: 7, applicationId: id, newInspector: 3 });
});

test('nothing is decided again by who leaves during a slow decision and comes back', async () => {
  const sent = playApplication(async ({ method }) => {
    if (method !== 'GET') await delay(3000);
  });
  await openApplication();
  await press('同意');
  await press('确定');
  act(() => navigation.goBack());
  await settle(400);
  act(() => navigation.navigate('TransferApplyForDetail', { id, tabKey: 0 }));
  await settle();
  await press('同意');
  expect(screen.queryByText('确定同意申请转办人员？')).toBeNull();
  await settle(3000);
  expect(screen.getByText('已处理')).toBeTruthy();
  expect(paths(sent).filter((path) => path === 'approve')).toHaveLength(1);
});

test.each([
  ['is answered', false],
  ['is left without a reply', true],
])('a decision that %s after the user has gone back to the list shows there', async (_, isLost) => {
  const sent = playServices(async ({ path }) => {
    if (path.endsWith('approve')) {
      await delay(3000);
      if (isLost) throw new Error('network');
    }
    const application = { id, taskId: 7, status: 'CREATED', auditRoles: [103], newInspector: { userId: 3 } };
    return { code: 200, data: path.endsWith('detail') ? application : [] };
  });
  openScreens({ TransferApplyFor, TransferApplyForDetail: TransferApplyDetail }, [
    { name: 'TransferApplyFor' },
    { name: 'TransferApplyForDetail', params: { id, tabKey: 0 } },
  ]);
  await settle();
  await press('同意');
  await press('确定');
  act(() => navigation.goBack());
  await settle(500);
  sent.length = 0;
  await settle(3000);
  expect(paths(sent).filter((path) => path === 'list')).toHaveLength(1);
});

test('a decision whose reply was lost shows what became of it', async () => {
  let isLost = true;
  playServices(({ method }) => {
    if (method !== 'GET') {
      isLost = false;
      throw new Error('network');
    }
    const status = isLost ? 'CREATED' : 'APPROVED';
    return { code: 200, data: { id, taskId: 7, status, auditRoles: [103], newInspector: { userId: 3 } } };
  });
  await openApplication();
  await press('同意');
  await press('确定');
  expect(screen.getByText('已处理')).toBeTruthy();
  expect(screen.queryByText('同意')).toBeNull();
});

test('an application that cannot be read offers to try again, and shows nothing of itself', async () => {
  let isDown = true;
  playApplication(() => isDown && busy);
  await openApplication();
  expect(screen.queryByText(/申请原因/)).toBeNull();
  isDown = false;
  await press('重新加载');
  expect(screen.getByText(/请假/)).toBeTruthy();
});

test('the list starts with the last seven days of its opening, and asks by the filters that are set', async () => {
  jest.spyOn(View.prototype, 'measure').mockImplementation((measured) => measured(0, 0, 390, 40, 0, 100));
  const sent = playServices(() => ({ code: 200, data: [] }));
  openScreens({ TransferApplyFor }, [{ name: 'TransferApplyFor' }]);
  await settle();
  await press('权限外转办');
  await press('我提交的');
  await press('待审核');
  await press(screen.getByLabelText('待审核'));
  const span = { startDate: '2024-04-26T16:00:00Z', endDate: '2024-05-03T15:59:59Z' };
  const body = { pageNo: 1, pageSize: 10, status: 'CREATED', ...span };
  const lists = sent.filter(({ path }) => path.includes('/list'));
  expect(lists.map((request) => request.body)).toEqual([
    body,
    { ...body, confirmStatuses: ['WAIT_ACCEPT'] },
    body,
    { pageNo: 1, pageSize: 10, ...span },
  ]);
});

const people = (from: number, alarmItems: object[]) =>
  Array.from({ length: 10 }, (_, index) => ({
    user: { userId: from + index, nickname: `督导${from + index}`, phone: '13800010001' },
    alarmItems,
  }));
const alarms = [{ level: 'ORANGE', shopCountIds: [1] }];

const openChoice = async (params: object) => {
  openScreens({ Main: '日程', TransferApplyFor: '列表', TransferPersonnelSelect }, [
    { name: 'Main' },
    { name: 'TransferApplyFor' },
    { name: 'TransferPersonnelSelect', params: { ...params, filterUserId: id } },
  ]);
  await settle();
};

test('people without alarms are passed over, and a choice keeps the kind under which it was made', async () => {
  const sent = playServices(({ path, query }) => {
    if (path.endsWith('inspector') || path.endsWith('by-user')) return { code: 200, data: [] };
    const page = Number(query.pageNo);
    return { code: 200, data: page < 3 ? people(page * 100, []) : people(300, alarms).slice(0, 2) };
  });
  await openChoice({ isTransferApplyAgree: true, taskId: 7, applicationId: id });
  fireEvent.press(screen.getByLabelText('督导301'));
  await press('全部人员');
  await press('权限外');
  await press(screen.getByLabelText('overlay'));
  await press('确定');
  await press(screen.getAllByText('确定').at(-1));
  expect(sent.find(({ path }) => path.endsWith('approve'))?.body).toEqual({
    taskId: 7,
    applicationId: id,
    newInspector: 301,
    newInspectorPermissionType: 'IN',
  });
});

test('an approval whose reply was lost ends the choice of the inspector', async () => {
  playServices(({ path }) => {
    if (path.endsWith('approve')) throw new Error('network');
    if (path.endsWith('detail')) return { code: 200, data: { id, taskId: 7, status: 'APPROVED' } };
    return { code: 200, data: path.endsWith('group') ? people(1, alarms).slice(0, 1) : [] };
  });
  await openChoice({ isTransferApplyAgree: true, taskId: 7, applicationId: id });
  fireEvent.press(screen.getByLabelText('督导1'));
  await press('确定');
  await press(screen.getAllByText('确定').at(-1));
  expect(screen.getByText('操作成功')).toBeTruthy();
  expect(navigation.getCurrentRoute()?.name).toBe('TransferApplyFor');
});

test('who left during a slow creation is not taken back one screen more, and finds the task handed over', async () => {
  const reload = jest.fn();
  RevocationEmit.addListener('refresh', reload);
  playServices(async ({ path }) => {
    if (path.endsWith('create')) await delay(3000);
    return { code: 200, data: path.endsWith('group') ? people(1, alarms).slice(0, 1) : [] };
  });
  await openChoice({ taskId: 7 });
  fireEvent.press(screen.getByLabelText('督导1'));
  await press(screen.getAllByText('确定').at(-1));
  fireEvent.changeText(screen.getByPlaceholderText(/申请任务转办/), '设备故障');
  await press('确认提交');
  act(() => navigation.goBack());
  expect(reload).not.toHaveBeenCalled();
  await settle(5000);
  expect(navigation.getCurrentRoute()?.name).toBe('TransferApplyFor');
  expect(reload).toHaveBeenCalledTimes(1);
});
