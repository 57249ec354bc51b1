import { act, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { supervisorPermission } from '@/shell/routes/permissions/permissionEnums';
import { useAuth } from '@/shell/stores/useAuth';
import { earlierTaken } from '@/task/answering/submits';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { DiagnosisDetail } from '../screens/DiagnosisDetail';

const button = '派发诊断任务';
const people = [{ userId: 5, nickname: '李强' }];

/** Tells whether the task of a diagnosis was sent, for each service. */
const playDiagnosis = (isSent: Partial<Record<'qv-api' | 'jx-api', boolean>> = {}, users = people) =>
  playServices(async ({ path, method }) => {
    const service = path.startsWith('/jx-api') ? 'jx-api' : 'qv-api';
    if (path.endsWith('users')) return { code: 200, data: users };
    if (method === 'POST') await delay(3000);
    else if (path.endsWith('sent')) return { code: 200, data: !!isSent[service] };
    return { code: 200, data: [] };
  });

const open = async (params: object) => {
  openScreens({ DiagnosisDetail }, [{ name: 'DiagnosisDetail', params }]);
  await settle(500);
};

const dispatches = (sent: SentRequest[]) => sent.filter(({ path }) => path.endsWith('create-task'));

beforeEach(() => {
  useAuth.setState({
    currentRole: { roleId: 101, roleCategory: '1' },
    currentPrivilege: [supervisorPermission.HomePermissionEnum.派发诊断任务],
  });
});

test('a diagnosis task is sent once, and its button does not come back when nobody knows', async () => {
  const sent = playDiagnosis();
  await open({ id: 1 });
  await press(button);
  await press('确定');
  await press(button);
  await settle(5000);
  expect(dispatches(sent).map(({ body }) => body)).toEqual([
    { diagnosticInfoId: 1, inspector: 5, isGrayUser: false },
  ]);
  expect(screen.queryByText(button)).toBeNull();
});

test('a dispatch whose reply was lost is not made again', async () => {
  let isSent = false;
  const sent = playServices(({ path }) => {
    if (path.endsWith('create-task')) {
      isSent = true;
      throw new Error('network');
    }
    return { code: 200, data: path.endsWith('users') ? people : path.endsWith('sent') && isSent };
  });
  await open({ id: 3 });
  await press(button);
  await press('确定');
  expect(screen.getByText('成功')).toBeTruthy();
  expect(screen.queryByText(button)).toBeNull();
  expect(dispatches(sent)).toHaveLength(1);
});

test('a dispatch to another supervisor that comes too late is not reported as made', async () => {
  const service = { isSent: false, isDown: false };
  const sent = playServices(({ path }) => {
    if (path.endsWith('create-task')) service.isSent = true;
    if (path.endsWith('create-task') || service.isDown) throw new Error('network');
    const users = [...people, { userId: 6, nickname: '陈晨' }];
    return { code: 200, data: path.endsWith('users') ? users : path.endsWith('sent') && service.isSent };
  });
  await open({ id: 4 });
  service.isDown = true;
  await press(button);
  await press('李强');
  await press('确定');
  service.isDown = false;
  await press(button);
  await press('陈晨');
  await press('确定');
  expect(screen.getByText(earlierTaken)).toBeTruthy();
  expect(dispatches(sent)).toMatchObject([{ body: { inspector: 5 } }]);
});

test('a dispatch that is refused since a colleague was quicker is not offered again', async () => {
  let isSent = false;
  playServices(({ path }) => {
    if (path.endsWith('create-task')) {
      isSent = true;
      return { code: 500, msg: '任务已派发' };
    }
    return { code: 200, data: path.endsWith('users') ? people : path.endsWith('sent') && isSent };
  });
  await open({ id: 10 });
  await press(button);
  await press('确定');
  expect(screen.getByText('任务已派发')).toBeTruthy();
  expect(screen.queryByText(button)).toBeNull();
});

test('a dispatch counts also where the diagnosis is open beneath, with its id as a number', async () => {
  let isSent = false;
  playServices(({ path }) => {
    if (path.endsWith('create-task')) isSent = true;
    return { code: 200, data: path.endsWith('users') ? people : path.endsWith('sent') && isSent };
  });
  openScreens({ DiagnosisDetail }, [
    { name: 'DiagnosisDetail', params: { id: 11 } },
    { name: 'DiagnosisDetail', params: { id: '11' } },
  ]);
  await settle(500);
  await press(button);
  await press('确定');
  act(() => navigation.goBack());
  await settle(500);
  expect(screen.queryByText(button)).toBeNull();
});

test('who does not mean it after all chooses the receiver again', async () => {
  const sent = playDiagnosis({}, [...people, { userId: 6, nickname: '陈晨' }]);
  await open({ id: 2 });
  await press(button);
  await press('陈晨');
  await press('取消');
  await press('李强');
  await press('确定');
  expect(dispatches(sent)).toMatchObject([{ body: { inspector: 5 } }]);
});

test.each<[string, object, string, boolean]>([
  ['sent at the task service, seen at the main service', { id: 5 }, '1', true],
  ['sent at the task service', { id: 5, isGrayUser: true }, '1', false],
  ['of a past week', { id: 6, isPrevious: true }, '1', false],
  ['opened by a page that forbids it', { message: { id: 7, isNoDistribute: true } }, '1', false],
  ['opened by a page', { message: { id: 8 } }, '1', true],
  ["read by a shop's staff", { id: 9 }, '2', false],
])('a diagnosis %s', async (_case, params, roleCategory, canDispatch) => {
  useAuth.setState({ currentRole: { roleId: 1, roleCategory } });
  playDiagnosis({ 'jx-api': true });
  await open(params);
  expect(screen.queryByText(button) !== null).toBe(canDispatch);
});
