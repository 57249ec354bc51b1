/*
 * Runs the emergency screens against played services: making a request, reading a stored one,
 * giving it to a company and refusing it. The tests script the replies, act as the user would, and
 * then compare what was sent with what is on screen. Many of them hold a reply back and change the
 * role, the login or the screen before letting it go, since a request outlives its form. Presses
 * on 确定 often let 2000 ms pass because the form waits that long before it acts.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen } from '@testing-library/react-native';
import { TimeoutError } from 'es-toolkit';
import type { UploadItem } from '@/components/Uploader/types';
import { cropPicker } from '@/platform/cropPicker';
import { host as phoneFiles } from '@/platform/files/index.web';
import { mediaCompressor } from '@/platform/mediaCompressor';
import { host as network } from '@/platform/network/index.web';
import { objectStorage } from '@/platform/objectStorage';
import { uploadPaths } from '@/shell/media/uploadPaths';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { useShownScreen } from '@/ui/components/overlay/showOverlay';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { allowUploads, playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { StatusButton } from '../card/StatusButton';
import { CreateDisinfection } from './CreateDisinfection';
import { EmergencySituationIndex } from './EmergencySituationIndex';
import { useFormFiles } from './useFormFiles';

/**
 * The envelope of a successful reply; without an argument it succeeds and carries nothing.
 */
const ok = (result?: unknown) => ({ code: 200, result });
/**
 * Category '1' is brand staff in these tests and '2' is a shop. The id repeats the category, so
 * switching roles changes both.
 */
const role = (roleCategory: string) => ({ roleId: roleCategory, roleCategory });

// Tests start as this shop user, and those about brand staff switch currentRole themselves.
logInForEach({
  user: { shUserId: 1, nickName: '王芳' },
  currentRole: role('2'),
  currentShopInfo: { shopId: '1001', shopName: '南京东路店' },
  currentPrivilege: ['$app$disinfection$reject', '$app$disinfectionAllotFirm'],
});

/**
 * Answers the call for the configured situations here, so a test scripts only the rest. The value
 * is a JSON array inside a string; the form offers its two names and 其他.
 */
const play = (answer: (request: SentRequest) => unknown = () => ok()) =>
  playServices((request) =>
    request.path.includes('find-by-key') ? ok({ value: '["鼠迹","蟑螂"]' }) : answer(request),
  );
/**
 * Keeps only the submissions, as pairs of path and body, so that the loading calls of a screen do
 * not disturb the counts.
 */
const reported = (sent: SentRequest[]) =>
  sent.filter(({ path }) => path.endsWith('/exigency-reported')).map(({ path, body }) => [path, body]);

/** The app knows which screen the user sees. */
const look = () => act(() => useShownScreen.setState({ key: navigation.getCurrentRoute()?.key }));

/**
 * The form lies on top of Main, which gives goBack somewhere to go and shows where a finished
 * request leads.
 */
const open = async (params?: object) => {
  openScreens({ Main: '首页', Task: '任务', CreateDisinfection }, [
    { name: 'Main' },
    { name: 'CreateDisinfection', params },
  ]);
  await settle();
};

// The wait starts anew with each press on 确定. The second one comes 1500 ms after the first,
// nothing has gone out 1900 ms later, and another 100 ms complete its 2000. So one request is
// sent, and it includes 蟑螂, ticked between the two presses.
test('a shop asks once, as soon as it has said what else it found', async () => {
  const sent = play();
  await open();
  await press('确定', 2000);
  expect(screen.getByText('阳性情况不能为空')).toBeOnTheScreen();
  await press('其他');
  await press('确定', 2000);
  expect(screen.getByText('请填写其他情况说明')).toBeOnTheScreen();
  fireEvent.changeText(screen.getByLabelText('情况说明'), '异味');
  await press('确定', 1500);
  await press('蟑螂', 0);
  await press('确定', 1900);
  expect(reported(sent)).toEqual([]);
  await settle(100);
  // The free situation travels as a flag and is not listed among positiveSituations.
  const body = {
    shopId: '1001',
    positiveSituations: ['蟑螂'],
    otherPositiveSituation: true,
    positiveSituationExplain: '异味',
  };
  expect(reported(sent)).toEqual([['/qv-api/shop/disinfection/task/exigency-reported', body]]);
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  expect(navigation.getCurrentRoute()?.name).toBe('Main');
});

// Both rows end with 1002 as the current shop. A form begun with 1001 keeps it, while a form begun
// without a shop takes 1002 as soon as it is known.
test.each([
  ['stays with the shop for which it was begun', { shopId: '1001', shopName: '南京东路店' }, '1001'],
  ['is for the first shop that comes where none was known', undefined, '1002'],
])('a request %s', async (_case, currentShopInfo, shopId) => {
  const sent = play();
  useAuth.setState({ currentShopInfo });
  await open();
  await press('鼠迹');
  const next = { shopId: '1002', shopName: '徐家汇店' };
  act(() => useAuth.setState({ currentShopInfo: next }));
  expect(screen.getByText((currentShopInfo ?? next).shopName)).toBeOnTheScreen();
  await press('确定', 2000);
  expect(reported(sent)).toMatchObject([[expect.anything(), { shopId }]]);
});

// The call throws in both rows, and the connection decides what that means. Online, the request
// may have arrived, so the second attempt asks first and one is sent. Offline, it cannot have, so
// the second goes out unasked and two are counted.
test.each([
  ['without a reply is not sent again unasked', true, 1],
  ['that never left the phone is sent again at once', false, 2],
])('a request %s, also from a new form', async (_case, isConnected, count) => {
  network.setConnected(isConnected);
  const sent = play(() => {
    throw new TypeError('Network request failed');
  });
  await open();
  for (const _ of [1, 2]) {
    // Replacing the route mounts a new form each time, so what is known about the first attempt
    // has to outlive the component.
    act(() => navigation.dispatch(StackActions.replace('CreateDisinfection')));
    await settle();
    await press('鼠迹');
    await press('确定', 2000);
  }
  // Coming back online must not send anything by itself: the counts are checked after it.
  await act(async () => network.setConnected(true));
  expect(reported(sent)).toHaveLength(count);
  // One sending means one question (2 - 1), two sendings mean none (2 - 2).
  expect(screen.queryAllByText(/是否再次提交/)).toHaveLength(2 - count);
});

// A reply that never comes leaves the outcome open when the login ends, so the user is asked. A
// 401 is a plain refusal, so nothing can have been created and the next press sends at once.
test.each([
  ['whose reply was lost with the login is not sent again unasked', () => new Promise(() => {}), 1],
  ['that was refused with the login is sent again at once', () => new Response(null, { status: 401 }), 2],
])('a request %s', async (_case, answer, count) => {
  // Taken before the reset, so that the same user, role and shop can be put back afterwards.
  const login = useAuth.getState();
  const sent = play(answer);
  await open();
  await press('鼠迹');
  await press('确定', 2000);
  act(resetLogin);
  screen.unmount();
  act(() => useAuth.setState(login));
  await open();
  // Nobody has pressed it in this form: the tick comes from before the logout.
  expect(screen.getByRole('checkbox', { name: '鼠迹' })).toBeChecked();
  await press('确定', 2000);
  expect(reported(sent)).toHaveLength(count);
  expect(screen.queryAllByText(/是否再次提交/)).toHaveLength(2 - count);
});

test('what was written for a shop waits for it when another role takes the form away', async () => {
  const sent = play(() => {
    throw new TypeError('Network request failed');
  });
  // Takes the role away while the form is still mounted, unmounts it, and restores the role, so
  // that the next open starts a new form for the shop.
  const cutOff = () => {
    act(() => useAuth.setState({ currentRole: role('1') }));
    screen.unmount();
    useAuth.setState({ currentRole: role('2') });
  };
  await open();
  await press('鼠迹');
  cutOff();
  await open();
  expect(screen.getByRole('checkbox', { name: '鼠迹' })).toBeChecked();
  await press('确定', 2000);
  // The press before this one failed without a reply, so this one brings up the question instead
  // of a second sending.
  await press('确定', 2000);
  expect(screen.getByText(/是否再次提交/)).toBeOnTheScreen();
  cutOff();
  await open();
  // Neither the role change nor the unanswered question has cost the shop its draft.
  expect(screen.getByRole('checkbox', { name: '鼠迹' })).toBeChecked();
  expect(reported(sent)).toHaveLength(1);
});

test('a form that was begun in another role asks for nothing in this one, and waits for its own', async () => {
  useAuth.setState({ currentRole: role('1') });
  // Replaced as soon as a call is made, so the test can give the reply at a moment of its choice.
  let answer = (_: unknown) => {};
  const sent = play(() => new Promise((resolve) => (answer = resolve)));
  await open();
  await press('鼠迹');
  // The form stays mounted but now belongs to the shop, whose draft is empty; the tick made as
  // brand staff must not be sent for it.
  act(() => useAuth.setState({ currentRole: role('2') }));
  await press('确定', 2000);
  expect(screen.getByText('阳性情况不能为空')).toBeOnTheScreen();
  expect(reported(sent)).toEqual([]);

  await press('蟑螂');
  await press('确定', 2000);
  // The shop's reply arrives while brand staff has the form. Its success is announced, but it must
  // not clear the draft on screen: 鼠迹 is still ticked, and the shop's 蟑螂 does not appear.
  act(() => useAuth.setState({ currentRole: role('1') }));
  await act(async () => answer(ok()));
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  expect(screen.getByRole('checkbox', { name: '鼠迹' })).toBeChecked();
  expect(screen.getByRole('checkbox', { name: '蟑螂' })).not.toBeChecked();
});

test('a question whether to ask again sends nothing once another role has taken the form', async () => {
  const sent = play(({ path }) => {
    if (path.endsWith('/exigency-reported')) throw new TypeError('Network request failed');
    return ok([]);
  });
  await open();
  await press('鼠迹');
  await press('确定', 2000);
  await press('确定', 2000);
  expect(screen.getByText(/是否再次提交/)).toBeOnTheScreen();
  act(() => useAuth.setState({ currentRole: role('1') }));
  // The form's own button has the same text. The dialog is drawn after it, so the last match is
  // the one that answers the question.
  await press(screen.getAllByText('确定').at(-1));
  expect(reported(sent)).toHaveLength(1);
  // Saying yes under the other role gives this message and no second request, and the shop finds
  // its tick again below.
  expect(screen.getByText('消杀任务没有提交')).toBeOnTheScreen();
  act(() => useAuth.setState({ currentRole: role('2') }));
  expect(screen.getByRole('checkbox', { name: '鼠迹' })).toBeChecked();
});

test('a request that was sent behind another screen is not met again', async () => {
  let answer = (_: unknown) => {};
  const sent = play(() => new Promise((resolve) => (answer = resolve)));
  await open();
  await press('鼠迹');
  await press('确定', 2000);
  // Task now covers the form, which stays mounted beneath it while the reply is outstanding.
  act(() => navigation.navigate('Task' as never));
  await act(async () => answer(ok()));
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  // Success takes the form's route out from under Task, so going back leads to Main and not to a
  // form that was already sent.
  expect(navigation.getState()?.routes.map(({ name }) => name)).toEqual(['Main', 'Task']);
  expect(reported(sent)).toHaveLength(1);
});

test('who leaves right after the press hears that nothing was sent', async () => {
  const sent = play();
  await open();
  await press('鼠迹');
  // No time passes after the press, so the user leaves while the form is still waiting. The 3000
  // ms further down would be enough for a leftover timer to fire.
  await press('确定', 0);
  act(() => navigation.goBack());
  expect(screen.getByText('消杀任务没有提交')).toBeOnTheScreen();
  await settle(3000);
  expect(reported(sent)).toEqual([]);
});

test.each([
  ['refused', { code: 500, msg: '繁忙' }, '消杀任务没有提交，是否重试？'],
  ['without a reply', new TypeError('Network request failed'), /任务可能已经创建。是否再次提交？/],
])('a request %s after its form was left can be sent again', async (_case, outcome, question) => {
  let end = (_: unknown) => {};
  // Replies are used up in order: the first ends when the test says so, the second is a success.
  // An Error among them is thrown by the handler, which plays a call without a reply.
  const replies: unknown[] = [new Promise((resolve) => (end = resolve)), ok()];
  const sent = play(async () => {
    const reply = await replies.shift();
    if (reply instanceof Error) throw reply;
    return reply;
  });
  await open();
  look();
  await press('鼠迹');
  await press('确定', 2000);
  expect(screen.getByText('提交中')).toBeOnTheScreen();
  // The progress message belongs to the form's screen and goes with it, while the request itself
  // carries on.
  act(() => navigation.goBack());
  look();
  expect(screen.queryByText('提交中')).toBeNull();
  end(outcome);
  await settle();
  expect(screen.getByText(question)).toBeOnTheScreen();
  await press('重试');
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
  const [first, second] = reported(sent);
  // The form is gone by now, so the retry has to repeat the whole body from what was kept.
  expect(second).toEqual(first);
  expect(replies).toEqual([]);
});

/** Adds a photo whose storing ends as `stored` does, and after that at once. */
const addPhoto = async (stored: Promise<undefined>) => {
  allowUploads();
  const uri = phoneFiles.add(new Blob(['shot']), 'a');
  const photo = { path: uri, mime: 'image/jpeg', width: 4, height: 3, size: 5 };
  jest.spyOn(cropPicker, 'openCamera').mockResolvedValue(photo);
  jest.spyOn(mediaCompressor, 'compressImage').mockResolvedValue(uri);
  // The value given for one call wins over the lasting one, whatever their order in the chain.
  jest.spyOn(objectStorage, 'asyncUploadFile').mockResolvedValue(undefined).mockReturnValueOnce(stored);
  await press(screen.getByLabelText('添加'));
  await press('相机拍摄', 1000);
};

test('a photo that fails after the form was left can be stored again, and goes with the request', async () => {
  let fail = (_: Error) => {};
  // Gives the stored photo the id a1, which the request has to carry in the end.
  const sent = play(({ path }) => (path === uploadPaths.queryImage ? ok({ id: 'a1', url: '/a.jpg' }) : ok()));
  await open();
  look();
  await press('鼠迹');
  await addPhoto(new Promise((_, reject) => (fail = reject)));
  // The photo is still being stored, so the submit waits for it and shows 上传中.
  await press('确定', 2000);
  expect(screen.getByText('上传中')).toBeOnTheScreen();
  act(() => navigation.goBack());
  look();
  expect(screen.queryByText('上传中')).toBeNull();
  fail(new TimeoutError('<html>'));
  await settle();
  expect(screen.getByText('上传失败')).toBeOnTheScreen();
  expect(screen.getByText('照片没有保存，是否重试？')).toBeOnTheScreen();
  // One press is enough for both steps: the photo is stored again, and the request that waited for
  // it then goes out.
  await press('重试', 1000);
  expect(reported(sent)).toMatchObject([[expect.anything(), { positiveSituationImageIds: ['a1'] }]]);
});

test('who has left before the question whether to ask again can still say yes', async () => {
  let store = (_: undefined) => {};
  const replies = [new TypeError('Network request failed')];
  const sent = play(({ path }) => {
    if (path === uploadPaths.queryImage) return ok({ id: 'a1', url: '/a.jpg' });
    // Taking the error off the list makes only the first submission fail; later ones find the list
    // empty and succeed.
    const failure = path.endsWith('/exigency-reported') && replies.pop();
    if (failure) throw failure;
    return ok();
  });
  await open();
  look();
  await press('鼠迹');
  await press('确定', 2000);
  await addPhoto(new Promise((resolve) => (store = resolve)));
  // After the failed attempt this press has to ask before sending, but first it waits for the
  // photo, and the user leaves in the meantime. The question must still come up on the other
  // screen.
  await press('确定', 2000);
  act(() => navigation.goBack());
  look();
  store(undefined);
  await settle(1000);
  expect(screen.getByText(/是否再次提交/)).toBeOnTheScreen();
  await press('确定');
  expect(reported(sent)).toHaveLength(2);
  expect(screen.getByText('创建成功')).toBeOnTheScreen();
});

// No situation is ticked either, yet the message is about the shop: that check comes first.
test('brand staff names the shop first', async () => {
  useAuth.setState({ currentRole: role('1') });
  const sent = play(() => ok([]));
  await open();
  await press('确定', 2000);
  expect(screen.getByText('请选择门店')).toBeOnTheScreen();
  expect(reported(sent)).toEqual([]);
});

test('a choice that comes late opens nothing over another screen', async () => {
  useAuth.setState({ currentRole: role('1') });
  let answer = (_: unknown) => {};
  // Holds back the shop list until the user has gone; the other calls are answered at once.
  play(({ path }) => (path.endsWith('getShopList') ? new Promise((resolve) => (answer = resolve)) : ok([])));
  await open();
  look();
  await press('门店');
  expect(screen.getByText('加载中')).toBeOnTheScreen();
  act(() => navigation.goBack());
  look();
  expect(screen.queryByText('加载中')).toBeNull();
  answer(ok([{ shopId: '1001', shopName: '南京东路店' }]));
  await settle(500);
  // This is the selector's title, absent although the list did arrive.
  expect(screen.queryByText('请选择门店')).toBeNull();
});

test('a stored request is shown with its latest refusal, and never as a blank form', async () => {
  // Listed newest first, in the order that the screen asks for, so 重复申请 is the refusal to show and
  // 信息有误 is the older one.
  const processes = [
    { operateAction: 'REJECT_TASK', remark: '{"reason":"重复申请"}' },
    { operateAction: 'REJECT_TASK', remark: '{"reason":"信息有误"}' },
  ];
  let isDown = true;
  play(({ path }) => {
    if (isDown) return { code: 500 };
    return path.endsWith('processList') ? ok(processes) : ok({ taskId: 7, positiveSituations: ['鼠迹'] });
  });
  await open({ taskId: 7 });
  // The submit button is missing while the load has failed, which shows that no form has taken the
  // record's place.
  expect(screen.queryByText('确定')).toBeNull();
  isDown = false;
  await press('重新加载');
  expect(screen.getByRole('checkbox', { name: '鼠迹' })).toBeChecked();
  // Drawn because it can be chosen, but unticked since the record does not carry its flag.
  expect(screen.getByRole('checkbox', { name: '其他' })).not.toBeChecked();
  expect(screen.getByText('驳回原因：重复申请')).toBeOnTheScreen();
  expect(screen.queryByText(/驳回备注/)).toBeNull();
});

// The last column counts the reload buttons. Without an id the query is disabled and a reload
// would have nothing to fetch, so none is offered.
test.each([
  ['is loaded again by a press', { id: 7 }, 1],
  ['without an id has nothing to load', undefined, 0],
])('an emergency that could not be shown %s', async (_case, params, offers) => {
  play(() => ({ code: 500 }));
  openScreens({ EmergencySituation: EmergencySituationIndex }, [{ name: 'EmergencySituation', params }]);
  await settle();
  expect(screen.getByText('紧急消杀任务加载失败')).toBeOnTheScreen();
  expect(screen.queryAllByText('重新加载')).toHaveLength(offers);
});

/**
 * Only a finished file has an origin with an id. The uri stands for the file itself and stays the
 * same when a new sending changes the key, as with c and c2.
 */
const file = (key: string, status: UploadItem['status'], uri = key): UploadItem => ({
  key,
  uri,
  status,
  origin: status === 'done' ? { fileId: key } : undefined,
});

const failed = '有文件上传失败，请重试或删除';

// The second column is the list that arrives while the submit waits, the third its ids or its
// message. In the third row b is still loading, but c has failed, and that is enough to stop.
test.each([
  ['waits for a file under way', [file('a', 'done'), file('b', 'done')], ['a', 'b']],
  ['stops when that fails', [file('a', 'done'), file('b', 'error')], failed],
  ['stops at one that has failed before', [file('b', 'loading'), file('c', 'error')], failed],
  ['takes that along once it was sent again', [file('a', 'done'), file('c2', 'done', 'c')], ['a', 'c2']],
  ['takes along what came later', [file('a', 'done'), file('b', 'done'), file('d', 'done')], ['a', 'b', 'd']],
  ['leaves out what was deleted', [file('b', 'done')], ['b']],
])('a submit %s', async (_case, later, outcome) => {
  const { result } = renderHook(useFormFiles);
  result.current.onChange([file('a', 'done'), file('b', 'loading')]);
  // Called while b is loading, so it cannot finish before the next change. Catching the error
  // yields its message, which lets both kinds of outcome be compared in the same way.
  const ids = result.current.stored().catch(({ message }) => message);
  result.current.onChange(later);
  expect(await ids).toEqual(outcome);
});

/**
 * A new emergency task, for which the card's button offers 驳回 and opens the sheet.
 */
const Card = () => <StatusButton dataSource={{ id: 7, taskStatus: 'NEW', disinfectionType: 'EXIGENCY' }} />;

test('a refusal needs a reason, and is told once the sheet has gone', async () => {
  const sent = play(({ path }) =>
    path.endsWith('/config/all')
      ? ok([{ key: 'EXIGENCY_DISINFECTION_TASK_REJECT_REASONS', value: '["重复申请"]' }])
      : ok(),
  );
  openScreens({ Main: Card }, [{ name: 'Main' }]);
  // The refusal is told apart from the loading calls by its method.
  const rejected = () => sent.filter(({ method }) => method === 'PUT').map(({ body }) => body);
  await press('驳回');
  await press('重复申请');
  // The second press takes the reason back, so the confirmation finds none.
  await press('重复申请');
  await press('确定');
  // The section's title, and the message.
  expect(screen.getAllByText('请选择驳回原因')).toHaveLength(2);
  // The sheet answers only 500 ms after it has ended, so the test lets 1000 pass.
  await press('取消', 1000);
  expect(rejected()).toEqual([]);

  await press('驳回');
  await press('重复申请');
  await press('确定', 1000);
  expect(rejected()).toEqual([{ taskId: 7, reasonInfo: { reason: '重复申请', remark: '' } }]);
  expect(screen.getByText('驳回成功')).toBeOnTheScreen();
});

test('a refusal that could not be sent stays written', async () => {
  let isDown = true;
  const sent = play(({ path, method }) => {
    if (method === 'PUT') return isDown ? { code: 500 } : ok();
    return path.endsWith('/config/all')
      ? ok([{ key: 'EXIGENCY_DISINFECTION_TASK_REJECT_REASONS', value: '["重复申请"]' }])
      : ok();
  });
  openScreens({ Main: Card }, [{ name: 'Main' }]);
  await press('驳回');
  await press('重复申请');
  fireEvent.changeText(screen.getByLabelText('备注'), '昨天已处理');
  await press('确定', 1000);
  expect(screen.getByText('驳回失败')).toBeOnTheScreen();
  isDown = false;
  // The sheet opens with the reason and remark of the failed attempt, so confirming without any
  // input sends the same body again.
  await press('驳回');
  await press('确定', 1000);
  const reasonInfo = { reason: '重复申请', remark: '昨天已处理' };
  expect(sent.filter(({ method }) => method === 'PUT').at(-1)?.body).toEqual({ taskId: 7, reasonInfo });
  expect(screen.getByText('驳回成功')).toBeOnTheScreen();
});
