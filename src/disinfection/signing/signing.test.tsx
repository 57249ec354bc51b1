/*
 * Plays signing in, signing by hand and signing out at a shop, against played services and a
 * navigation stack that each test opens itself. Requests are recorded in the list that `play`
 * returns, so tests count what went out, while `routes` tells which screens are left. Replies that
 * must come late are promises whose `resolve` a test keeps and calls when it wants. Several tests
 * press the confirming button and go back before the reply comes, since the result has to be right
 * also when the screen is gone.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import Svg from 'react-native-svg';
import { useAuth } from '@/shell/stores/useAuth';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { photoReply, putPhone, shop } from '../../../jest/signing';
import { press, settle } from '../../../jest/user';
import { TaskList } from '../companyTasks/TaskList';
import { initialTaskFilter } from '../companyTasks/taskFilter';
import { TaskTabEnum } from '../disinfectionEnums';
import { TodoRectified } from '../issues/TodoRectified';
import { ReportDetail } from '../report/ReportDetail';
import { Home } from '../reportCentre/Home';
import { Detail } from '../task/Detail';
import { DisinfectionCheckout } from './DisinfectionCheckout';
import { DisinfectionSignIn } from './DisinfectionSignIn';
import { SignatureScreen } from './SignatureScreen';

jest.mock('@/platform/camera');
jest.mock('@/platform/objectStorage');

/**
 * Screens that a test only passes through are a mere title; tests that need the real one put it
 * over the entry here.
 */
const screens = {
  Main: '首页',
  DisinfectionTaskDetail: '任务详情',
  ReportDetail: '报告详情',
  DisinfectionSignIn,
  Signature: SignatureScreen,
  DisinfectionCheckOut: DisinfectionCheckout,
};

logInForEach();
// The latitude is 0.001 degree off the 31.2 that the requests below carry. That is about 111
// metres, which the expected distances show.
beforeEach(() => putPhone({ latitude: 31.201, longitude: 121.4 }));

/**
 * Answers a request with what the test gives, or else with a default. A falsy answer falls
 * through, so a test may write `path.endsWith(...) && reply`. A promise is truthy, so it is
 * returned as it is and the request hangs until the test resolves it.
 */
const play = (answer: (request: SentRequest) => unknown = () => undefined) =>
  playServices((request) => {
    const { path } = request;
    const own = answer(request);
    if (own) return own;
    if (path.endsWith('sign-shop-info')) return { code: 200, data: shop };
    return path.includes('/upload/') ? photoReply : { code: 200 };
  });
/**
 * Bodies of the PUT requests alone, so loading the shop or the lists does not disturb the counts.
 */
const puts = (sent: SentRequest[]) => sent.filter(({ method }) => method === 'PUT').map(({ body }) => body);
const routes = () => navigation.getState()?.routes.map(({ name }) => name);

test('a sign-in gives way to the task, with the distance as a text', async () => {
  const sent = play();
  const params = { taskId: 7, isGoTaskDetail: true };
  openScreens(screens, [{ name: 'Main' }, { name: 'DisinfectionSignIn', params }]);
  await settle();
  await press('拍照签到');
  await press('确定');
  // Comparing the whole list also proves that there was just one request. The distance has to be a
  // text with four decimals here, while the sign-out below sends a number.
  expect(puts(sent)).toEqual([
    { taskId: 7, image: 'photo', lat: 31.2, log: 121.4, distance: expect.stringMatching(/^111\.\d{4}$/) },
  ]);
  expect(routes()).toEqual(['Main', 'DisinfectionTaskDetail']);
});

test('a sign-in that is given again while the first one is under way goes out once', async () => {
  let answer = (_: unknown) => {};
  // The request stays open because its `resolve` is only kept. `answer` does nothing until the
  // request has been made.
  const sent = play(({ path }) => path.endsWith('/signIn') && new Promise((resolve) => (answer = resolve)));
  const params = { taskId: 7, isGoTaskDetail: true };
  openScreens(screens, [{ name: 'Main' }]);
  // The first round leaves the screen while the request hangs. The second opens it again for the
  // same task, confirms once more and only then lets the reply in. One PUT in total shows that the
  // second round joined the first request.
  for (const leave of [() => navigation.goBack(), () => answer({ code: 200 })]) {
    act(() => navigation.dispatch(StackActions.push('DisinfectionSignIn', params)));
    await settle();
    await press('拍照签到');
    await press('确定');
    await act(async () => leave());
    await settle(500);
  }
  expect(puts(sent)).toHaveLength(1);
  expect(routes()).toEqual(['Main', 'DisinfectionTaskDetail']);
});

const tab = TaskTabEnum.待办任务;
const OpenTasks = () => <TaskList tab={tab} activeTabKey={tab} filters={initialTaskFilter} popupRef={null} />;

const steps = {
  'sign-in': { name: 'DisinfectionSignIn', button: '拍照签到', service: '/signIn' },
  'sign-out': { name: 'DisinfectionCheckOut', button: '拍照签离', service: '/submit' },
} as const;

// Each row gives the step, the name of the list for the title, the end of the path that loads the
// list, and the component that shows it.
test.each<[keyof typeof steps, string, string, ComponentType]>([
  ['sign-in', 'tasks', '/company-backlog-page', OpenTasks],
  ['sign-out', 'reports', '/report/app-page', Home],
  ['sign-out', 'issues', '/issue/disinfection-company-page-wait', TodoRectified],
])('a %s that the user has left shows in the list of %s once it is taken', async (step, _, list, List) => {
  useAuth.setState({ currentPrivilege: ['$app$disinfection$report'] });
  const { name, button, service } = steps[step];
  let answer = (_reply: unknown) => {};
  const sent = play(({ path }) => path.endsWith(service) && new Promise((resolve) => (answer = resolve)));
  const lists = () => sent.filter(({ path }) => path.endsWith(list));
  // The list under test takes the same route name in each row and lies below the step, so going
  // back lands on it.
  openScreens({ ...screens, RectificationFeedBack: List }, [
    { name: 'RectificationFeedBack' },
    { name, params: { taskId: 7, signature: '/cache/a.png' } },
  ]);
  await settle();
  await press(button);
  await press('确定');
  act(() => navigation.goBack());
  await settle(500);
  // Counted after the return to the list, so that requests made up to then are left out. The one
  // more that is expected can come only after the late reply.
  const before = lists().length;
  await act(async () => answer({ code: 200 }));
  await settle(500);
  expect(lists()).toHaveLength(before + 1);
});

test('nobody signs in at a shop that could not be loaded', async () => {
  // Only the shop fails. The other requests keep their default replies, so the missing button is
  // due to the shop alone.
  play(({ path }) => path.endsWith('sign-shop-info') && { code: 500 });
  openScreens(screens, [{ name: 'Main' }, { name: 'DisinfectionSignIn', params: { taskId: 7 } }]);
  await settle();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
  expect(screen.queryByText('拍照签到')).toBeNull();
});

/**
 * A touch at the given x and a fixed y of 5, in the shape that the signature screen reads.
 */
const draw = (x: number) => ({ nativeEvent: { locationX: x, locationY: 5 } });

test('a mere touch is no signature, and a written one goes on with the report', async () => {
  const report = { taskId: 7, summaryContent: '良好', notFilledItemHandleType: 'SET_NOT_APPLY' };
  openScreens({ ...screens, DisinfectionCheckOut: '签离' }, [
    { name: 'ReportDetail' },
    { name: 'Signature', params: report },
  ]);
  const area = screen.getByLabelText('签名区域');
  // Has to come before the drawing is looked up, as the screen mounts no `Svg` until it knows its
  // size.
  fireEvent(area, 'layout', { nativeEvent: { layout: { width: 300, height: 400 } } });
  // The test has no native drawing to export, so the instance answers at once with a base64 text.
  // Without this the submit would wait for its timeout.
  screen.UNSAFE_getByType(Svg).instance.toDataURL = (callback: (base64: string) => void) =>
    callback(btoa('png'));
  // The path is "M1 5" now, with no line in it, so the submit is refused.
  fireEvent(area, 'responderGrant', draw(1));
  await press('提交');
  expect(screen.getByText('请签名后提交')).toBeOnTheScreen();
  // This makes it "M1 5L9 5", which would pass, but the rewrite empties it again. The second
  // submit is therefore refused too and the route stays.
  fireEvent(area, 'responderMove', draw(9));
  await press('重写');
  await press('提交');
  expect(navigation.getCurrentRoute()?.name).toBe('Signature');
  // Drawn afresh after the rewrite: touch and move together give a line, and the report's params
  // must arrive unchanged beside the file name.
  fireEvent(area, 'responderGrant', draw(1));
  fireEvent(area, 'responderMove', draw(9));
  await press('提交');
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: 'DisinfectionCheckOut',
    params: { ...report, signature: expect.stringMatching(/\.png$/) },
  });
});

describe('a sign-out', () => {
  // Builds the whole way to the sign-out, so that a test can see which screens are taken off the
  // stack afterwards. Ends once the photo button is pressed; the tests confirm by themselves.
  const open = async () => {
    const params = { taskId: 7, summaryContent: '良好', signature: '/cache/a.png' };
    openScreens(screens, [
      { name: 'DisinfectionTaskDetail', params: { id: 7 } },
      { name: 'ReportDetail', params: { id: 7 } },
      { name: 'Signature', params: { taskId: 7 } },
      { name: 'DisinfectionCheckOut', params },
    ]);
    await settle();
    await press('拍照签离');
  };

  test('submits the report, and returns to it also when the user has gone back a step meanwhile', async () => {
    let answer = (_: unknown) => {};
    const sent = play(({ path }) => path.endsWith('/submit') && new Promise((resolve) => (answer = resolve)));
    await open();
    await press('确定');
    // Lands on the signature screen while the request is open. The reply must still take that
    // screen off too, down to the report.
    act(() => navigation.goBack());
    await act(async () => answer({ code: 200 }));
    // The params name no `notFilledItemHandleType`, so the value here is the default. `closeTo`
    // with 0 digits accepts less than 0.5 to either side of 111.2.
    expect(puts(sent)).toEqual([
      {
        taskId: 7,
        notFilledItemHandleType: 'SET_FULL_SCORE',
        signOutInfo: { distance: expect.closeTo(111.2, 0), lat: 31.2, log: 121.4 },
        summaryContent: '良好',
        signatureImage: 'photo',
        signOutImage: 'photo',
      },
    ]);
    expect(routes()).toEqual(['DisinfectionTaskDetail', 'ReportDetail']);
  });

  test('whose reply was lost is not submitted again', async () => {
    // The submit fails as a lost connection does, with no word on whether the service took it. The
    // task's detail says that it is complete, which settles it: one PUT and the same way back as
    // after a good reply.
    const sent = play(({ path }) => {
      if (path.endsWith('/submit')) throw new TypeError('Network request failed');
      return path.endsWith('/task/detail') && { code: 200, data: { taskStatus: 'COMPLETE' } };
    });
    await open();
    await press('确定');
    expect(puts(sent)).toHaveLength(1);
    expect(routes()).toEqual(['DisinfectionTaskDetail', 'ReportDetail']);
  });

  test('tells that what was written after a lost reply does not count', async () => {
    // While this holds, the task's detail fails as well, so nobody can tell whether the submit
    // counted and the check-out stays open.
    let isDown = true;
    const sent = play(({ path }) => {
      if (path.endsWith('/submit')) throw new TypeError('Network request failed');
      if (!path.endsWith('/task/detail')) return undefined;
      return isDown ? { code: 500 } : { code: 200, data: { taskStatus: 'COMPLETE' } };
    });
    await open();
    await press('确定');
    expect(routes()).toContain('DisinfectionCheckOut');
    // Opens the check-out anew with the service back. `sent` runs on over both rounds, so one PUT
    // means that the second confirmation sent nothing. The user is told so, because what was
    // written this time is not what the service holds.
    screen.unmount();
    isDown = false;
    await open();
    await press('确定');
    expect(puts(sent)).toHaveLength(1);
    expect(screen.getByText('上次提交的内容已生效，本次未重复提交')).toBeOnTheScreen();
  });

  test('that is refused shows the task as it stands by now', async () => {
    // Turns to complete with the submit that is refused, as if someone else had finished the task
    // meanwhile.
    let status = 'RUNNING';
    play(({ path }) => {
      if (path.endsWith('/task/detail')) return { code: 200, data: { id: 7, taskStatus: status } };
      if (!path.endsWith('/submit')) return undefined;
      status = 'COMPLETE';
      return { code: 500, msg: '任务状态已变更' };
    });
    // The real detail screen stands below the check-out here, since its text is what the test
    // reads.
    openScreens({ ...screens, DisinfectionTaskDetail: Detail }, [
      { name: 'DisinfectionTaskDetail', params: { id: 7 } },
    ]);
    await settle(500);
    expect(screen.getByText('进行中')).toBeOnTheScreen();
    const params = { taskId: 7, summaryContent: '良好', signature: '/cache/a.png' };
    act(() => navigation.dispatch(StackActions.push('DisinfectionCheckOut', params)));
    await settle();
    await press('拍照签离');
    await press('确定');
    // The screen that is returned to was loaded while the task was running, so it shows the new
    // status only if it has been loaded again.
    act(() => navigation.goBack());
    await settle(1000);
    expect(screen.getByText('已完成')).toBeOnTheScreen();
  });

  test('leaves nothing to be submitted again when the finished task cannot be loaded', async () => {
    let isSubmitted = false;
    // From the submit on, the task's detail cannot be loaded. The preview goes on saying that the
    // report may be submitted, so it cannot be what takes the button away.
    play(({ path }) => {
      isSubmitted ||= path.endsWith('/submit');
      if (path.endsWith('/task/detail'))
        return isSubmitted ? { code: 500 } : { code: 200, data: { id: 7, taskStatus: 'RUNNING' } };
      return path.endsWith('/preview') && { code: 200, data: { submittable: true } };
    });
    openScreens({ ...screens, DisinfectionTaskDetail: Detail, ReportDetail }, [
      { name: 'DisinfectionTaskDetail', params: { id: 7 } },
    ]);
    await settle();
    act(() => navigation.navigate('ReportDetail', { id: 7 }));
    await settle();
    expect(screen.getByText('提交报告')).toBeOnTheScreen();
    act(() => navigation.navigate('DisinfectionCheckOut', { taskId: 7, signature: '/cache/a.png' }));
    await settle();
    await press('拍照签离');
    await press('确定');
    // The report is on top again and must not offer its button, though it did before the submit.
    expect(screen.queryByText('提交报告')).toBeNull();
    // The task below has no data to show either and offers to load it again, in place of the old
    // running state.
    act(() => navigation.goBack());
    expect(screen.getByText('重新加载')).toBeOnTheScreen();
  });
});
