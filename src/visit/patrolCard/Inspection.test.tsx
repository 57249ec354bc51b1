/*
 * Plays the card through a real navigator with made-up service answers, and checks where each
 * press leads and what is sent. A test sets the stores, calls open with a task, presses by visible
 * text, then looks at the top screen, its params or the list of requests. The stores and the shown
 * record outlive a test, so the set-up before each one and open itself put them back to known
 * values.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { links } from '@/platform/links';
import { decrypt } from '@/shell/crypt';
import { useAuth } from '@/shell/stores/useAuth';
import { useGray } from '@/shell/stores/useGray';
import { useSystemConfigStore } from '@/shell/stores/useSystemConfigStore';
import type { PatrolSubTask, PatrolTask } from '@/task/visit/patrolTask';
import { useShownScreen } from '@/ui/components/overlay/showOverlay';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { Inspection } from './Inspection';

/**
 * The navigator mounts Card without props, so the card's input travels through this shared object,
 * which Card reads when it renders.
 */
const shown: { task: PatrolTask; isSecondAudit: boolean } = { task: {}, isSecondAudit: false };
const onRefresh = jest.fn();
const Card = () => <Inspection {...shown.task} isSecondAudit={shown.isSecondAudit} onRefresh={onRefresh} />;

const screens = {
  Main: Card,
  Notice: '通知',
  SupervisorSignIn: '签到页',
  SupervisorOptions: '选择检查表',
  PatrolTaskDetailStrategy: '任务详情',
  SecondSupplierSignIn: '稽核签到',
};

const shop = { id: 7, shopId: '1001', shopName: '南京东路店' };

/**
 * Opens the card for a task and gives back the requests sent. Unless a test says otherwise, each
 * request is answered with a bare success without data.
 */
const open = async (
  task: PatrolTask,
  {
    isSecondAudit = false,
    answer = () => ({ code: 200 }) as unknown,
  }: Partial<{
    isSecondAudit: boolean;
    answer: (request: SentRequest) => unknown;
  }> = {},
) => {
  // Must come before openScreens, which renders the card. The task is replaced as a whole, so no
  // field of an earlier one lingers.
  Object.assign(shown, { task: { ...shop, ...task }, isSecondAudit });
  const sent = playServices(answer);
  openScreens(screens, [{ name: 'Main' }]);
  await settle();
  return sent;
};
const onTop = () => navigation.getCurrentRoute();
/**
 * For screens whose params are one encrypted string. Where the params are a plain object, the
 * tests read them from onTop instead.
 */
const visit = () => decrypt(String(onTop()?.params));

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  onRefresh.mockClear();
  // With the configuration already present, a card has no need to wait for it. The tests about
  // waiting set it to undefined first.
  useSystemConfigStore.setState({ config: { MUST_CHECK_IN: '2' } });
  useGray.setState({ isGrayUser: true, isGrayShop: false });
  useAuth.setState({ user: { shUserId: 3 }, currentRole: { roleId: 1, roleCategory: '1' } });
});

const sub = (id: number, item: Partial<PatrolSubTask> = {}): PatrolSubTask => ({
  id,
  taskName: `任务${id}`,
  taskStatus: 'WAITING_START',
  signType: 'SYSTEM',
  ...item,
});

test('a shop’s tasks are signed in together, without the one in transfer and by the choice of the others', async () => {
  // The first task has an open application, so it is left out of the sign-in: taskId is [2, 3],
  // and its mustCount of 3 adds nothing to selectorNumber, which stays 0.
  await open({
    items: [sub(1, { applicationStatus: 'CREATED', mustCount: 3, hasTransfer: true }), sub(2), sub(3)],
  });
  // The third row is folded away until the user asks for all.
  expect(screen.queryByText('任务3')).toBeNull();
  await press('展开全部');
  expect(screen.getByText('任务3')).toBeOnTheScreen();
  expect(screen.queryByText('转办')).toBeNull();
  // While the shop is signed in as a group, the links of the single rows lead nowhere, so the card
  // stays on top.
  for (const link of screen.getAllByText('巡店')) fireEvent.press(link);
  expect(onTop()?.name).toBe('Main');
  await press('签到');
  expect(onTop()?.name).toBe('SupervisorSignIn');
  expect(visit()).toEqual({
    shopId: '1001',
    taskId: [2, 3],
    isNew: true,
    selectionCompleted: false,
    selectorNumber: 0,
    path: 'SupervisorSignIn',
    callNativeBackUrl: 'PatrolTaskDetailStrategy',
    isGrayUser: true,
  });
});

test('nobody signs in for tasks that are all in transfer', async () => {
  const items = [1, 2].map((id) => sub(id, { applicationStatus: 'CREATED' }));
  const sent = await open({ status: 'WAITING_START', signType: 'SIGN_NEITHER', items });
  await press('签到');
  expect(screen.getByText('任务转办审核中')).toBeOnTheScreen();
  // The refusal is decided on the card itself, before anything is sent.
  expect(sent).toEqual([]);
});

test('the way to the sign-in is taken once, and not by who has gone elsewhere', async () => {
  // Slow answers leave time for a second press and for going elsewhere while the first run is
  // still under way.
  const slow = () => delay(1000).then(() => ({ code: 200 }));
  const sent = await open({ status: 'WAITING_START', signType: 'SIGN_IN' }, { answer: slow });
  await press('签到并巡店', 0);
  expect(screen.getByRole('progressbar')).toBeOnTheScreen();
  await press('签到并巡店', 0);
  act(() => navigation.navigate('Notice'));
  await settle(3000);
  // The requests of the first run are all that is sent; the second press adds none.
  expect(sent).toHaveLength(3);
  expect(onTop()?.name).toBe('Notice');
});

test.each(['签到并巡店', '去点评'])(
  'right after a start “%s” waits until it is known which service the user works with',
  async (button) => {
    useSystemConfigStore.setState({ config: undefined });
    useGray.setState({ isGrayUser: false });
    // The configuration names user 3, the shUserId of the set-up, so the answer turns isGrayUser
    // from false to true. It takes 9 seconds, which the 20 of the later settle outlast.
    const config = { code: 200, data: [{ key: 'GRAY_USER', value: '3' }] };
    const answer = ({ path }: SentRequest) =>
      path.endsWith('config/all') ? delay(9000).then(() => config) : { code: 200 };
    // The same waiting task shows one button or the other, depending on this flag.
    const hasNeedReview = button === '去点评';
    await open({ status: 'WAITING_START', signType: 'SIGN_IN', mustCount: 1, hasNeedReview }, { answer });
    await press(button);
    // Still on the card: entering now would have carried the wrong isGrayUser.
    expect(onTop()?.name).toBe('Main');
    await settle(20_000);
    expect(visit()).toMatchObject({ selectorNumber: 1, isGrayUser: true });
  },
);

test('who leaves while the system’s rules are awaited is no longer held up, and enters no visit', async () => {
  useSystemConfigStore.setState({ config: undefined });
  // Writes the key of the top screen into the store of shown screens. It is called after opening
  // and again after navigating, and the loading notice is gone after the second call.
  const look = () => act(() => useShownScreen.setState({ key: onTop()?.key }));
  const answer = () => delay(9000).then(() => ({ code: 200 }));
  const sent = await open({ status: 'WAITING_START', signType: 'SIGN_IN' }, { answer });
  look();
  await press('签到并巡店');
  expect(screen.getByText('加载中')).toBeOnTheScreen();
  act(() => navigation.navigate('Notice'));
  look();
  expect(screen.queryByText('加载中')).toBeNull();
  await settle(20_000);
  // Just the request for the rules went out; none for a visit followed once they were answered.
  expect(sent).toHaveLength(1);
});

test('a task on which the system’s rules have no say is opened without them', async () => {
  useSystemConfigStore.setState({ config: undefined });
  // The request for the rules would fail here, yet SIGN_NEITHER opens the task all the same.
  await open({ items: [sub(1, { signType: 'SIGN_NEITHER' })] }, { answer: () => ({ code: 500 }) });
  await press('巡店');
  expect(onTop()?.name).toBe('PatrolTaskDetailStrategy');
});

test('worksheets are chosen before the patrol, but not by auditors', async () => {
  const task = { status: 'RUNNING', signType: 'SIGN_IN', mustCount: 2 } as const;
  // The set-up stores isGrayUser as true, but with this role the visit is expected to carry false.
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '2' } });
  await open(task);
  await press('巡店');
  expect(onTop()?.name).toBe('SupervisorOptions');
  // A single patrol passes its own id, 7, not a list, and its mustCount of 2 becomes
  // selectorNumber.
  expect(visit()).toMatchObject({ taskId: 7, selectorNumber: 2, isGrayUser: false });
  await open(task, { isSecondAudit: true });
  await press('巡店');
  expect(onTop()).toMatchObject({ name: 'PatrolTaskDetailStrategy', params: { taskId: 7 } });
  // An auditor who hasn't started signs in on a screen of their own, with plain params.
  await open({ ...task, status: 'WAITING_START' }, { isSecondAudit: true });
  await press('签到并巡店');
  expect(onTop()).toMatchObject({ name: 'SecondSupplierSignIn', params: { taskId: 7, shopId: '1001' } });
});

test('a task is handed over to the chosen person; also after the service has refused it', async () => {
  // The answer copies this object at each request, so changing its code later turns refusal into
  // success without opening the card again.
  const line = { code: 500 };
  const answer = ({ path }: SentRequest) =>
    path.endsWith('inspector-by-user')
      ? { code: 200, data: [{ userId: 4, nickname: '陈晨', phone: '13800020002' }] }
      : { ...line };
  const task = { signType: 'SIGN_NEITHER', hasTransfer: true, supportChooseTransfer: true } as const;
  const sent = await open({ status: 'RUNNING', signType: 'SIGN_IN', items: [sub(5, task)] }, { answer });
  const transfer = async () => {
    await press('转办');
    // The label ends in the last four digits of the phone number, 0002.
    await press('陈晨(0002)');
    await press('确定');
    fireEvent.changeText(screen.getByPlaceholderText('请填写任务转办理由，最多150个字'), '当天请假');
    await press('确认提交', 1000);
  };
  await transfer();
  expect(onRefresh).not.toHaveBeenCalled();
  line.code = 200;
  await transfer();
  const application = { taskId: 5, newInspector: 4, reason: '当天请假' };
  const applications = sent.filter(({ path }) => path.endsWith('/create')).map(({ body }) => body);
  // The refused attempt and the accepted one send the same body; only the accepted one refreshes
  // the list.
  expect(applications).toEqual([application, application]);
  expect(onRefresh).toHaveBeenCalledTimes(1);
});

test('what the record lacks is left blank', async () => {
  const dial = jest.spyOn(links, 'open').mockResolvedValue(undefined);
  // Without beginTime the text before the dash is empty. The score of 7.5 is drawn in pieces, so
  // its decimals are found alone as .50.
  await open({ expiredTime: '2027-03-31T18:00:00', taskSubType: 'DIAGNOSTIC', diagnosticWeightScore: 7.5 });
  expect(screen.getByText('执行时段：-2027/03/31 18:00')).toBeOnTheScreen();
  expect(screen.getByText('.50')).toBeOnTheScreen();
  await press(screen.getByLabelText('拨打电话'));
  expect(screen.getByText('暂无手机号')).toBeOnTheScreen();
  await open({ shopPhone: '021-1', shopManagerPhoneNumber: '138' });
  fireEvent.press(screen.getByLabelText('拨打电话'));
  // The manager's number goes before the shop's when both are there.
  expect(dial).toHaveBeenCalledWith('tel:138');
});
