import { CommonActions, StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { ReportRectification } from '@/disinfection/issues/ReportRectification';
import { camera } from '@/platform/camera';
import { host as phoneFiles } from '@/platform/files/index.web';
import { objectStorage } from '@/platform/objectStorage';
import { webviewRefPlugin } from '@/shell/bridge/WebViewPlugin';
import { queryClient } from '@/shell/queryClient';
import { resetLogin } from '@/shell/resetLogin';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { earlierTaken } from '@/task/answering/submits';
import { submitStep } from '@/task/issues/submitStep';
import { rectTodayListKey } from '@/task/taskApi/rectifications';
import { navigation, openScreens } from '../../../../jest/screens';
import { allowUploads, playServices, type SentRequest } from '../../../../jest/services';
import { press, settle } from '../../../../jest/user';
import { TaskFeedback } from './TaskFeedback';
import { TaskFeedbackScreen } from './TaskFeedbackScreen';

const write = (text: string) => fireEvent.changeText(screen.getByPlaceholderText(/输入详细的情况说明/), text);
const routesOpen = () => navigation.getRootState()?.routes.map(({ name }) => name);

const ok = { code: 200, data: true };
const submitPath = '/qv-api/shop-owner/task/all/rectification/submit-rectification';
const posts = (sent: ReturnType<typeof playServices>, path: string) =>
  sent.filter((request) => request.path === path).map(({ body }) => body);

/** Lets the camera take one photo or video. */
const aim = (type: string) => {
  const uri = phoneFiles.add(new Blob(['shot']), 'a');
  const asset = { uri, type, fileName: 'a', width: 4, height: 3, fileSize: 5 };
  jest.spyOn(camera, 'launchCamera').mockResolvedValue({ assets: [asset] });
};

/** Answers the first request of a path only when the returned function is called. */
const playHeld = (path: string, answer: (request: SentRequest) => object) => {
  let release = (_: object) => {};
  const held = new Promise<object>((resolve) => {
    release = resolve;
  });
  const first = [held];
  const sent = playServices((request) => (request.path === path && first.pop()) || answer(request));
  return { sent, release };
};

const busy = { code: 500, msg: '繁忙' };

/** Submits an answer that is refused once its form was left, and sends it again where that is offered. */
const leaveRefused = async (release: (reply: object) => void, isOffered: boolean) => {
  write('已清洁');
  await press('提交');
  act(() => navigation.goBack());
  release(busy);
  await settle();
  expect(screen.queryAllByText('反馈没有提交，是否重试？')).toHaveLength(Number(isOffered));
  if (isOffered) await press('重试');
};

/** The login ends beneath the form, and the user logs in again. */
const logInAnew = () => {
  act(resetLogin);
  screen.unmount();
  act(() => useAuth.setState({ user: { shUserId: 1 }, token: 'second' }));
  allowUploads();
};

beforeEach(() => {
  useAuth.setState({ user: { shUserId: 1 }, token: 'first' });
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  allowUploads();
  jest.spyOn(objectStorage, 'asyncUploadFile').mockResolvedValue(undefined);
});
afterEach(async () => {
  await jest.runAllTimersAsync();
});

describe('the feedback of the main service', () => {
  const open = async (params: RootParams['TaskFeedback']) => {
    openScreens({ Main: '首页', TaskDetail: '任务', TaskFeedback }, [
      { name: 'Main' },
      { name: 'TaskDetail' },
      { name: 'TaskFeedback', params },
    ]);
    await settle();
  };

  test('says what is missing before anything is sent', async () => {
    const sent = playServices(() => ok);
    await open({ type: 'feedback', id: 7, rectifyMustUpload: true });
    await press('提交');
    expect(screen.getByText('请至少填写详细说明或照片之一')).toBeOnTheScreen();
    write('已清洁');
    await press('提交');
    expect(screen.getByText('整改必须上传整改照片或视频')).toBeOnTheScreen();
    expect(posts(sent, submitPath)).toEqual([]);
  });

  test('goes out once, tells the web page below, and leaves by one step', async () => {
    const postMessage = jest.fn();
    webviewRefPlugin.attach({ postMessage, goBack() {}, reload() {} });
    let answer = (_: object) => {};
    const sent = playServices(({ path }) =>
      path === submitPath ? new Promise<object>((resolve) => (answer = resolve)) : ok,
    );
    // A page may have opened the form, and given it anything in place of texts and functions.
    const oddOnes = { submit: 'submit', tips: {}, documentTitle: {}, submitedUserName: {} } as object;
    await open({ type: 'feedback', id: 7, patrolTaskTypeSub: 'NORMAL', ...oddOnes });
    write('已清洁');
    await press('提交', 0);
    await press('提交');
    answer(ok);
    await settle();
    expect(posts(sent, submitPath)).toEqual([
      { id: 7, patrolTaskTypeSub: 'NORMAL', text: '已清洁', images: [] },
    ]);
    expect(JSON.parse(postMessage.mock.calls[0][0]).data).toEqual({ type: 'refresh' });
    expect(routesOpen()).toHaveLength(2);
  });

  test('that is refused stays as it is, and the web page below learns that its issues have changed', async () => {
    const postMessage = jest.fn();
    webviewRefPlugin.attach({ postMessage, goBack() {}, reload() {} });
    playServices(({ path }) => (path === submitPath ? busy : ok));
    await open({ type: 'feedback', id: 7 });
    write('已清洁');
    await press('提交');
    expect(postMessage.mock.calls.map(([text]) => JSON.parse(text).data)).toEqual([{ type: 'refresh' }]);
    expect(screen.getByDisplayValue('已清洁')).toBeOnTheScreen();
  });

  test.each([
    ['the same', '已清洁', '提交反馈成功'],
    ['an earlier one', '待清洁', earlierTaken],
  ])('whose reply was lost counts when the issue holds %s', async (_, issueRemark, told) => {
    const sent = playServices(({ path }) => {
      if (path === submitPath) throw new TypeError('Network request failed');
      return { code: 200, data: { list: [{ type: 3 }, { type: 0, issueRemark }] } };
    });
    await open({ type: 'feedback', id: 7, patrolTaskTypeSub: 'NORMAL' });
    write('已清洁');
    await press('提交');
    expect(posts(sent, submitPath)).toHaveLength(1);
    expect(screen.getByText(told)).toBeOnTheScreen();
    expect(routesOpen()).toHaveLength(2);
  });

  test.each([
    ['holds it', '已封堵', '提交反馈成功'],
    ['holds an earlier one', '已清洁', earlierTaken],
  ])('whose reply was lost counts when the issue of a disinfection %s', async (_, remark, told) => {
    useAuth.setState({ currentRole: { roleId: 1, roleName: '', roleCategory: '2' } as never });
    let issue = { id: 7, disinfectionType: 'DAILY', status: 'WAIT_REFORM', processes: [] as object[] };
    playServices(({ path }) => {
      if (path !== submitPath) return { code: 200, data: [issue] };
      issue = { ...issue, status: 'REFORMED', processes: [{ operateAction: 'FEED_BACK', remark }] };
      throw new TypeError('Network request failed');
    });
    openScreens({ ReportRectification, TaskFeedback }, [
      { name: 'ReportRectification', params: { taskId: 3, disinfectionType: 'DAILY' } as never },
    ]);
    await settle();
    await press(screen.getAllByText('整改')[0]);
    write('已封堵');
    await press('提交');
    expect(screen.getByText(told)).toBeOnTheScreen();
    expect(routesOpen()).toEqual(['ReportRectification']);
  });

  test.each([
    ['an objection', { type: 'AIError' }, '/qv-api/ai/patrol/report/anomaly-identification'],
    [
      "an answer to a disinfection's issue",
      { type: 'feedback', patrolTaskTypeSub: 'DAILY_DISINFECTION' },
      submitPath,
    ],
  ])(
    '%s without a reply is sent again, also when the shop no longer has the issue',
    async (_, params, path) => {
      useAuth.setState({ currentShopInfo: { shopId: '1001' } as never });
      queryClient.setQueryData([rectTodayListKey, '1001'], [{ issueId: 7 }]);
      let isCut = true;
      const sent = playServices((request) => {
        if (isCut) throw new TypeError('Network request failed');
        return request.path === path ? ok : { code: 200, data: [] };
      });
      await open({ ...params, id: 7 });
      write('并无异常');
      await press('提交');
      expect(routesOpen()).toHaveLength(3);
      isCut = false;
      await settle(3000);
      await press('提交');
      expect(posts(sent, path)).toHaveLength(2);
      expect(screen.getByText('提交反馈成功')).toBeOnTheScreen();
      expect(routesOpen()).toHaveLength(2);
    },
  );

  test('beneath which the login ends is not said to have failed', async () => {
    playServices(() => Response.json({}, { status: 401 }));
    await open({ type: 'feedback', id: 7 });
    write('已清洁');
    await press('提交');
    expect(screen.getByText('当前用户未登录或登录已过期')).toBeOnTheScreen();
  });

  test.each([
    ['that was left meanwhile takes no other screen with it', () => navigation.goBack(), []],
    [
      'goes from beneath a screen that was opened meanwhile',
      () => navigation.dispatch(StackActions.push('Main')),
      ['Main'],
    ],
  ])('%s', async (_, turnAway, above) => {
    let answer = (_: object) => {};
    playServices(() => new Promise<object>((resolve) => (answer = resolve)));
    await open({ type: 'feedback', id: 7 });
    write('已清洁');
    await press('提交');
    act(turnAway);
    answer(ok);
    await settle();
    expect(routesOpen()).toEqual(['Main', 'TaskDetail', ...above]);
  });

  test.each([
    ['can be sent again', [{ type: 3 }], 2],
    ['is given up when a colleague has answered meanwhile', [{ type: 3 }, { type: 0 }], 1],
  ])('refused after it was left %s', async (_, list, count) => {
    const { sent, release } = playHeld(submitPath, ({ path }) =>
      path === submitPath ? ok : { code: 200, data: { list } },
    );
    await open({ type: 'feedback', id: 7, patrolTaskTypeSub: 'NORMAL' });
    await leaveRefused(release, count > 1);
    const answer = { id: 7, patrolTaskTypeSub: 'NORMAL', text: '已清洁', images: [] };
    expect(posts(sent, submitPath)).toEqual(Array(count).fill(answer));
    expect(screen.queryAllByText('提交反馈成功')).toHaveLength(count - 1);
  });

  test('is there again after a new login, with a word of the photo that was on its way', async () => {
    aim('image/jpeg');
    playServices(() => new Promise<object>(() => {}));
    await open({ type: 'feedback', id: 7 });
    write('已清洁');
    await press(screen.getByLabelText('添加'));
    await press('拍照');
    expect(screen.getByText('上传中')).toBeOnTheScreen();
    logInAnew();
    await open({ type: 'feedback', id: 7 });
    expect(screen.getByDisplayValue('已清洁')).toBeOnTheScreen();
    expect(screen.getByText(/正在添加的照片或文件没有保存/)).toBeOnTheScreen();
    await press('确定');
  });

  test('a photo is told of once when the phone has no room for it, or the user gives up to store it', async () => {
    const failed = '拍照失败，请重试';
    const photograph = async () => {
      await press(screen.getByLabelText('添加'));
      await press('拍照');
    };
    playServices(() => ({ code: 500, msg: '存储已满' }));
    await open({ type: 'feedback', id: 7 });
    jest.spyOn(camera, 'launchCamera').mockRejectedValue(new Error('空间不足'));
    await photograph();
    expect(screen.getByText(failed)).toBeOnTheScreen();
    aim('image/jpeg');
    await settle(3000);
    await photograph();
    await press('取消');
    expect(screen.queryByText(failed)).toBeNull();
  });

  test('a video that the user gives up to store is told of', async () => {
    aim('video/mp4');
    playServices(() => ({ code: 500, msg: '存储已满' }));
    await open({ type: 'feedback', id: 7 });
    await press(screen.getByLabelText('添加'));
    await press('视频');
    expect(screen.getByText('视频没有保存，是否重试？')).toBeOnTheScreen();
    await press('取消');
    expect(screen.getByText(/视频上传失败/)).toBeOnTheScreen();
    expect(screen.queryByLabelText('删除')).toBeNull();
  });

  test.each([
    ['拍照', 'image/jpeg'],
    ['视频', 'video/mp4'],
  ])('that was left asks nothing of what was added by "%s"', async (source, type) => {
    aim(type);
    let answer = (_: object) => {};
    playServices(() => new Promise<object>((resolve) => (answer = resolve)));
    await open({ type: 'feedback', id: 7 });
    await press(screen.getByLabelText('添加'));
    await press(source);
    expect(screen.getByText('上传中')).toBeOnTheScreen();
    act(() => navigation.goBack());
    answer({ code: 500, msg: '存储已满' });
    await settle(1000);
    expect(screen.queryByText(/没有保存，是否重试？/)).toBeNull();
  });

  test('with a caller of its own asks nothing, and sends nothing itself', async () => {
    const sent = playServices(() => ok);
    const submit = jest.fn((_, goBack: () => void) => goBack());
    await open({ submit, tips: '请在现场拍照', rectifyMustUpload: true });
    expect(screen.queryByText('处理人')).toBeNull();
    await press('提交');
    expect(submit).toHaveBeenCalledWith({}, expect.any(Function));
    expect(sent).toEqual([]);
    expect(routesOpen()).toHaveLength(2);
  });

  test('whose caller fails after it was left can be sent again', async () => {
    playServices(() => ok);
    let fail = (_: Error) => {};
    const submit = jest.fn().mockReturnValueOnce(new Promise((_, reject) => (fail = reject)));
    await open({ submit });
    write('已清洁');
    await press('提交');
    act(() => navigation.goBack());
    fail(new Error('繁忙'));
    await settle();
    await press('重试');
    expect(submit.mock.calls.map(([values]) => values)).toEqual(Array(2).fill({ content: '已清洁' }));
  });
});

describe('the feedback of the task service', () => {
  const path = (call: string) => `/jx-api/common/issue/${call}Rectification`;
  const actAs = (roleCategory: string) =>
    useAuth.setState({ currentRole: { roleId: Number(roleCategory), roleName: '', roleCategory } as never });
  const open = async (roleCategory: string, params: RootParams['TaskFeedbackScreen']) => {
    actAs(roleCategory);
    openScreens({ Main: '首页', TaskFeedbackScreen }, [
      { name: 'Main' },
      { name: 'TaskFeedbackScreen', params },
    ]);
    await settle();
  };
  const photograph = async () => {
    aim('image/jpeg');
    await press(screen.getByLabelText('添加'));
    await press('相机拍摄', 1000);
  };

  test('brand staff may reject without a word', async () => {
    const sent = playServices(() => ok);
    await open('1', { id: 7, isReject: true });
    await press('提交');
    expect(posts(sent, path('reject'))).toEqual([{ id: 7 }]);
    expect(routesOpen()).toEqual(['Main']);
  });

  test("a shop's answer stays one when the role changes beneath it, also when it is found again", async () => {
    const sent = playServices(() => ok);
    await open('2', { id: 7 });
    write('已清洁');
    // A notification leads to a tab of the other role.
    act(() => actAs('1'));
    act(() => navigation.dispatch(CommonActions.navigate('Main', undefined, { pop: true })));
    screen.unmount();
    await open('1', { id: 7 });
    expect(screen.queryByDisplayValue('已清洁')).toBeNull();
    screen.unmount();
    await open('2', { id: 7 });
    act(() => actAs('1'));
    await press('提交');
    expect(posts(sent, path('reject'))).toEqual([]);
    expect(posts(sent, path('submit'))).toEqual([{ id: 7, remark: '已清洁' }]);
    expect(screen.getByText('提交成功')).toBeOnTheScreen();
  });

  test('a rejection is sent even while an approval of the same issue is unanswered', async () => {
    const sent = playServices(() => ok);
    let approve = (_: unknown) => {};
    const approval = submitStep(7, 'AUDITED', () => new Promise((resolve) => (approve = resolve)));
    await open('1', { id: 7, isReject: true });
    await press('提交');
    expect(posts(sent, path('reject'))).toEqual([{ id: 7 }]);
    approve(true);
    await approval;
  });

  test('what is written while an earlier answer is under way is not said to be sent', async () => {
    const sent = playServices(() => ok);
    let answer = (_: unknown) => {};
    const earlier = submitStep(7, 'FEED_BACK', () => new Promise((resolve) => (answer = resolve)));
    await open('2', { id: 7 });
    write('换了说法');
    await press('提交');
    await act(async () => {
      answer(true);
      await earlier;
    });
    await settle();
    expect(posts(sent, path('submit'))).toEqual([]);
    expect(screen.getByText(earlierTaken)).toBeOnTheScreen();
    expect(screen.queryByText('提交成功')).toBeNull();
  });

  test.each([
    ['can be sent again', [{ operateAction: 'CREATED' }], 2],
    ['is given up when a colleague has answered meanwhile', [{ operateAction: 'FEED_BACK' }], 1],
  ])('an answer refused after the form was left %s', async (_, process, count) => {
    const { sent, release } = playHeld(path('submit'), (request) =>
      request.path === path('submit') ? ok : { code: 200, data: { id: 7, process } },
    );
    await open('2', { id: 7 });
    await leaveRefused(release, count > 1);
    expect(posts(sent, path('submit'))).toEqual(Array(count).fill({ id: 7, remark: '已清洁' }));
    expect(screen.queryAllByText('提交成功')).toHaveLength(count - 1);
  });

  test('takes no photo that would be left behind while it is on its way', async () => {
    playServices(() => new Promise<object>(() => {}));
    await open('2', { id: 8 });
    write('已清洁');
    await press('提交');
    await press(screen.getByLabelText('添加'));
    expect(screen.queryByText('相机拍摄')).toBeNull();
  });

  test('a photo that was not stored is none', async () => {
    const sent = playServices(() => ({ code: 500 }));
    await open('2', { id: 7, rectifyMustUpload: true });
    await photograph();
    expect(screen.getByText('点击重试')).toBeOnTheScreen();
    await press('提交');
    expect(screen.getByText('照片不能为空')).toBeOnTheScreen();
    expect(posts(sent, path('submit'))).toEqual([]);
  });

  test('a photo that was on its way when the login ended is sent by a press after the next one', async () => {
    let isAnswering = false;
    const sent = playServices(({ path: called }) => {
      if (called === path('submit')) return ok;
      const stored = { id: 'a1', name: 'a', url: 'https://files/a.jpg', contentType: 'image/jpeg' };
      return isAnswering ? { code: 200, data: stored } : new Promise<object>(() => {});
    });
    await open('2', { id: 7 });
    write('已清洁');
    await photograph();
    expect(screen.getByText('上传中...')).toBeOnTheScreen();
    isAnswering = true;
    logInAnew();
    await open('2', { id: 7 });
    await press('点击重试', 1000);
    await press('提交');
    expect(posts(sent, path('submit'))).toEqual([{ id: 7, remark: '已清洁', images: ['a1'] }]);
    await settle(3000);
  });

  test('an answer whose reply was lost is not sent again', async () => {
    const process = [{ operateAction: 'CREATED' }, { operateAction: 'FEED_BACK' }];
    const sent = playServices((request) => {
      if (request.path === path('submit')) throw new TypeError('Network request failed');
      return { code: 200, data: { id: 7, process } };
    });
    await open('2', { id: 7 });
    write('已清洁');
    await press('提交');
    expect(posts(sent, path('submit'))).toEqual([{ id: 7, remark: '已清洁' }]);
    expect(screen.getByText('提交成功')).toBeOnTheScreen();
    expect(routesOpen()).toEqual(['Main']);
  });

  test('of two answers without a reply the one that was taken is told', async () => {
    const process = [{ operateAction: 'CREATED', remark: '' }];
    playServices((request) => {
      if (request.path === path('submit')) throw new TypeError('Network request failed');
      return { code: 200, data: { id: 7, process } };
    });
    await open('2', { id: 7 });
    write('已清洁');
    await press('提交');
    expect(routesOpen()).toHaveLength(2);
    process.push({ operateAction: 'FEED_BACK', remark: '已清洁' });
    await settle(3000);
    write('已清洁，并已消毒');
    await press('提交');
    expect(screen.getByText(earlierTaken)).toBeOnTheScreen();
    expect(screen.queryByText('提交成功')).toBeNull();
  });
});
