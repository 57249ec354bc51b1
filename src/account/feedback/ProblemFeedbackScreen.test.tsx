/*
 * Tests the feedback form from filling it in to what happens after the reply, including replies
 * that come once the screen has gone. `open` fills in the three required fields and returns a
 * function that lists the reports sent so far, so most tests begin at the press on 提交. The test of
 * the module list sets up its own services, because it must hold the replies back.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { camera } from '@/platform/camera';
import { objectStorage } from '@/platform/objectStorage';
import { commonPaths } from '@/shell/commonPaths';
import { uploadPaths } from '@/shell/media/uploadPaths';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { allowUploads, playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { ProblemFeedbackScreen } from './ProblemFeedbackScreen';

const open = async (submit: () => unknown = () => ({ code: 200 })) => {
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({ user: { shUserId: 7 }, token: 't', loginStatus: 'login' });
  allowUploads();
  jest.spyOn(objectStorage, 'asyncUploadFile').mockResolvedValue(undefined);
  // Numbers the uploads, so each photo gets its own address: /1.jpg, /2.jpg and so on.
  let photos = 0;
  const sent = playServices(({ path }) => {
    // Called for each report, so `submit` can answer a repeated one differently.
    if (path === commonPaths.problemFeedback) return submit();
    if (path.endsWith('findByGroup'))
      return { code: 200, result: [{ attributeCode: 'M1', attributeContent: '自检任务' }] };
    if (path.endsWith(uploadPaths.queryImage)) {
      photos += 1;
      return { code: 200, result: { id: photos, url: `/${photos}.jpg` } };
    }
    return { code: 200 };
  });
  openScreens({ Main: '首页', ProblemFeedback: ProblemFeedbackScreen }, [
    { name: 'Main' },
    { name: 'ProblemFeedback' },
  ]);
  // These presses and the text make up exactly the `report` that the tests compare with.
  await press('请选择');
  await press('自检任务');
  await press('业务问题');
  fireEvent.changeText(screen.getByPlaceholderText(/最多400字/), '打不开');
  return () => sent.filter(({ path }) => path === commonPaths.problemFeedback).map(({ body }) => body);
};

test('the modules are offered once they have come', async () => {
  jest.spyOn(console, 'log').mockImplementation();
  let answer = (_reply: object) => {};
  // Each request replaces `answer`, so calling it settles the latest one; the second call below
  // reaches the reload and not the failed load.
  playServices(() => new Promise((resolve) => (answer = resolve)));
  openScreens({ ProblemFeedback: ProblemFeedbackScreen }, [{ name: 'ProblemFeedback' }]);
  const title = () => screen.queryByText('请选择问题模块');
  await press('请选择');
  expect(screen.getByText('加载中')).toBeOnTheScreen();
  answer({ code: 500, msg: '繁忙' });
  await settle(500);
  // The press waited for a load that failed, so no sheet opens; the next press loads again.
  expect(title()).toBeNull();
  await press('请选择');
  answer({ code: 200, result: [{ attributeCode: 'M1', attributeContent: '自检任务' }] });
  await settle(500);
  expect(title()).toBeOnTheScreen();
  await press('自检任务');
});

const asset = { fileName: 'a.jpg', type: 'image/jpeg', width: 1, height: 1, fileSize: 1 };

/** Chooses photos out of the album. */
const pick = async (count: number) => {
  // Each photo needs a `uri` of its own, as the shared asset has none.
  const assets = Array.from({ length: count }, (_, index) => ({ ...asset, uri: `file:///${index}` }));
  jest.spyOn(camera, 'launchImageLibrary').mockResolvedValue({ assets });
  await press(screen.getByLabelText('添加照片'));
  return screen.queryAllByLabelText('查看照片').length;
};

const report = { type: 'BUSINESS', moduleType: 'M1', content: '打不开' };

test('a report is sent once with its photos, and can be followed by another', async () => {
  const sent = await open();
  expect(await pick(2)).toBe(2);
  // Two and four would make six, over the limit of five, so the whole second choice is dropped and
  // two remain.
  expect(await pick(4)).toBe(2);
  expect(screen.getByText('最多只能上传5张图片')).toBeOnTheScreen();
  fireEvent.press(screen.getByText('提交'));
  await press('提交');
  expect(sent()).toEqual([{ ...report, pics: '/1.jpg,/2.jpg' }]);
  // Staying on the screen shows an emptied form, which the next press on 提交 refuses without
  // sending.
  await press('取消');
  expect(screen.queryAllByLabelText('查看照片')).toEqual([]);
  await press('提交');
  expect(screen.getByText('必填项不能为空')).toBeOnTheScreen();
  expect(sent()).toHaveLength(1);
});

test('a report that fails keeps what was written', async () => {
  let answer: unknown = { code: 500, msg: '繁忙' };
  const sent = await open(() => answer);
  await press('提交');
  expect(screen.getByText('提交反馈失败，请稍后再试～')).toBeOnTheScreen();
  answer = { code: 200 };
  await press('提交');
  // Without photos `pics` is undefined, which `toEqual` treats like a missing field.
  expect(sent()).toEqual([report, report]);
  await press('确定');
  expect(navigation.getCurrentRoute()?.name).toBe('Main');
});

test('nobody is asked about a report whose screen has gone', async () => {
  let answer = (_reply: unknown) => {};
  const waiting = new Promise((resolve) => {
    answer = resolve;
  });
  await open(() => waiting);
  await press('提交');
  act(() => navigation.goBack());
  answer({ code: 200 });
  await settle();
  // The report went through, but the question about going back makes sense only on its own screen.
  expect(screen.queryByText('您已提交反馈成功，是否返回？')).toBeNull();
});

test('a report that fails after its screen has gone can be sent again', async () => {
  let fail = (_error: Error) => {};
  const first = new Promise((_, reject) => {
    fail = reject;
  });
  // Taken from the front, one for each report: the first stays open until `fail`, the second
  // succeeds.
  const answers: unknown[] = [first, { code: 200 }];
  const sent = await open(() => answers.shift());
  await press('提交');
  act(() => navigation.goBack());
  fail(new Error('Network Error'));
  await settle();
  // With the screen gone there is no form to press again, so the retry is offered in a dialog and
  // sends the same report.
  await press('重试');
  expect(sent()).toEqual([report, report]);
});
