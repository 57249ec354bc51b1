import { onlineManager } from '@tanstack/react-query';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentType } from 'react';
import { camera } from '@/platform/camera';
import { faceCheck } from '@/platform/faceCheck';
import { turnedAway } from '@/platform/faceCheck/types';
import { objectStorage } from '@/platform/objectStorage';
import { faceApiPaths as paths } from '@/shell/bridge/faceApiPaths';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { allowUploads, playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { EmployeeFaceDetail } from './approval/EmployeeFaceDetail';
import { FaceScreen } from './FaceScreen';
import { faceUserInfoKey, useApproveTaskList, useFaceUserInfo, useGetApproveTaskCount } from './faceApi';

/**
 * A plain value is the reply to each request for its path. A function is called anew for each
 * request, so it can count, throw or return a promise that is still open. To the compiler the
 * union is just unknown; `open` tells the two apart at run time.
 */
type Answer = unknown | (() => unknown);

const give = (data: unknown) => ({ code: 200, data });
const enrolled = give({ faceUrl: '/face.jpg', userFaceStatus: 'COMPLETED' });
/**
 * Two codes are at work: the outer number belongs to the envelope of the reply, the inner string
 * is the one that gives leave for a check.
 */
const certified = give({ code: '200', message: 'success', certifyId: 'c1' });

/** A promise that the test keeps. */
const later = () => {
  // Only a placeholder: a promise runs its executor at once, so `resolve` is already the real one
  // when the object below is built.
  let resolve = (_value: unknown) => {};
  const promise = new Promise((done) => {
    resolve = done;
  });
  return { promise, resolve };
};

const see = (text: string) => expect(screen.getByText(text)).toBeOnTheScreen();
/**
 * Uses the query form, which returns null for an absent text where `getByText` would throw.
 */
const missing = (text: string) => expect(screen.queryByText(text)).toBeNull();
/**
 * Coming back online makes React Query reload stale queries in use, unless they opt out. Tests
 * call this to see whether a reload in mid-flow upsets a step.
 */
const reconnect = async () => {
  act(() => onlineManager.setOnline(false));
  act(() => onlineManager.setOnline(true));
  await settle(100);
};
const shown = () => navigation.getCurrentRoute();

/** What other screens show of faces. */
const Faces = () => {
  // Keeps these queries in use on the screen below, so that a change made further up has something
  // to reload. The key is the shared one, hence the same cached record.
  useFaceUserInfo({ queryKey: faceUserInfoKey, params: {} });
  useApproveTaskList({ status: ['APPROVING'] });
  useGetApproveTaskCount();
  return null;
};

const visit = { path: 'SupervisorSignIn', param: 'sealed' } as const;

/** Opens the face screen, from the gate of a visit unless told otherwise. `answers` may change meanwhile. */
const open = async (
  answers: Record<string, Answer>,
  params: object = visit,
  FaceManage: ComponentType | string = '人脸管理',
) => {
  // The services must be in place before the screens open, since these may ask as soon as they
  // mount. The table is read at each request, which is why a later change to `answers` takes
  // effect.
  const sent = playServices(({ path }) => {
    // A path that the test did not list fails with its own name in the message, so a forgotten
    // answer shows up as a refusal rather than as silence.
    const answer = answers[path] ?? { code: 500, msg: `没有 ${path}` };
    return typeof answer === 'function' ? answer() : answer;
  });
  // Face starts on top of FaceManage, so going back has somewhere to lead.
  openScreens(
    {
      FaceManage,
      SupervisorSignIn: '签到',
      Face: FaceScreen,
      FaceApprovalDetail: EmployeeFaceDetail,
    },
    [{ name: 'FaceManage' }, { name: 'Face', params }],
  );
  await settle(100);
  // Filters when called, so the one function also reports requests sent after `open` has returned.
  return (path: string) => sent.filter((request) => request.path === path).map(({ body }) => body);
};

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  jest.spyOn(console, 'warn').mockImplementation();
  useAuth.setState({ user: { shUserId: 7 }, token: 't', loginStatus: 'login' });
  allowUploads();
  jest.spyOn(objectStorage, 'asyncUploadFile').mockResolvedValue(undefined);
  // The size of 9 comes back as `fileSize` in the body that hands in the photo.
  const asset = { uri: 'a.jpg', fileName: 'a.jpg', type: 'image/jpeg', width: 1, height: 1, fileSize: 9 };
  jest.spyOn(camera, 'launchCustomCamera').mockResolvedValue({ assets: [asset] });
  // Resolving says only that the check has run. Whether it was passed comes from the answer to
  // `describeFaceVerify`.
  jest.spyOn(faceCheck, 'verifyWith').mockResolvedValue(undefined);
});

afterEach(() => {
  // Wrapped in `act` because screens that are still mounted may draw again when the user goes.
  act(() => useAuth.setState({ user: undefined }));
  jest.restoreAllMocks();
});

test('a late record leads to the check, never past it', async () => {
  const record = later();
  const answers: Record<string, Answer> = {
    [paths.getFaceUserInfo]: { code: 500 },
    [paths.getCertifyId]: certified,
  };
  const sent = await open(answers);
  // From here on the record is on its way but does not come, which is the state in which the two
  // presses below must not open the camera.
  answers[paths.getFaceUserInfo] = () => record.promise;
  await press('录入人脸', 3000);
  await press('录入人脸', 3000);
  // One request from opening, which failed, and one for both presses together.
  expect(sent(paths.getFaceUserInfo)).toHaveLength(2);
  expect(camera.launchCustomCamera).not.toHaveBeenCalled();
  record.resolve(enrolled);
  await settle(100);
  await reconnect();
  // Neither the late record nor the reconnection may ask for a second certification while the
  // first is unused.
  expect(sent(paths.getCertifyId)).toHaveLength(1);
  answers[paths.describeFaceVerify] = give({ passed: 'F' });
  await press('开始人脸识别', 2100);
  see('人脸识别失败，请重试');
  missing('下一步');
  answers[paths.describeFaceVerify] = give({ passed: 'T' });
  await press('重新识别');
  await press('开始人脸识别', 2100);
  expect(faceCheck.verifyWith).toHaveBeenCalledTimes(2);
  await press('下一步', 600);
  // The visit's `path` became the screen and its `param` the params of that screen.
  expect(shown()).toMatchObject({ name: 'SupervisorSignIn', params: 'sealed' });
});

test('an earlier record without a face does not spare the check of a visit', async () => {
  const answers: Record<string, Answer> = { [paths.getFaceUserInfo]: give({ userFaceStatus: 'NONE' }) };
  // `Faces` stays mounted below and keeps the record with status NONE cached while the face screen
  // is closed.
  await open(answers, visit, Faces);
  act(() => navigation.goBack());
  await settle(100);
  // The second visit cannot load a fresh record, so only the earlier one is at hand, and that must
  // not open the camera.
  answers[paths.getFaceUserInfo] = { code: 500 };
  act(() => navigation.navigate('Face', visit));
  await settle(100);
  await press('录入人脸');
  expect(camera.launchCustomCamera).not.toHaveBeenCalled();
});

test('a certification that is refused or lost can be asked for again', async () => {
  const answers: Record<string, Answer> = {
    [paths.getFaceUserInfo]: enrolled,
    [paths.getCertifyId]: { code: 500 },
  };
  const sent = await open(answers);
  answers[paths.getCertifyId] = certified;
  await press('开始人脸识别', 2100);
  // One request failed on opening and the press made the second. That press only fetched the
  // leave, so no check has run yet.
  expect(sent(paths.getCertifyId)).toHaveLength(2);
  expect(faceCheck.verifyWith).not.toHaveBeenCalled();

  // Turning away is no result: the start button is back and the service is not asked how the check
  // ended.
  jest.mocked(faceCheck.verifyWith).mockRejectedValueOnce({ code: turnedAway, message: '取消' });
  await press('开始人脸识别', 2100);
  see('开始人脸识别');
  expect(sent(paths.describeFaceVerify)).toEqual([]);

  // The envelope succeeds while the inner code refuses, so the message comes from the
  // certification itself and no further try is offered.
  answers[paths.getCertifyId] = give({ code: '500', message: '今日识别次数已用完' });
  jest.mocked(faceCheck.verifyWith).mockRejectedValueOnce({ code: '2002', message: '网络异常' });
  await press('开始人脸识别', 2100);
  see('今日识别次数已用完');
  missing('重新识别');
  // Unlike turning away, this error leaves the outcome open, so the service is asked, with the id
  // under which the check ran.
  expect(sent(paths.describeFaceVerify)).toEqual([{ certifyId: 'c1', deviceType: 'ANDROID' }]);
});

test('only the photo that the user stays with is handed in, once', async () => {
  const reply = later();
  let countRecords = 0;
  const sent = await open(
    {
      // Each reply signs the photo's address anew.
      [paths.getFaceUserInfo]: () => {
        countRecords += 1;
        return give({ faceUrl: `/face.jpg?signature=${countRecords}`, userFaceStatus: 'COMPLETED' });
      },
      [paths.setUserFaceUrl]: () => reply.promise,
    },
    { type: 'enter' },
  );
  await press('录入人脸');
  await press('提交', 500);
  // Retaking soon after the press on 提交 calls the submission off: nothing has been sent even after
  // the long wait.
  await press('重新录入', 3000);
  expect(sent(paths.setUserFaceUrl)).toEqual([]);

  await press('录入人脸');
  await reconnect();
  // The record was loaded again while the new photo was waiting, and the photo must survive that.
  expect(countRecords).toBe(2);
  await press('提交', 500);
  // A second press within the same burst must not lead to a second request.
  await press('提交', 1600);
  expect(sent(paths.setUserFaceUrl)).toEqual([
    { key: expect.any(String), bucket: 'photos', fileSize: 9, deviceType: 'ANDROID' },
  ]);
  // The user leaves before the reply comes, so the late APPROVED must not move them anywhere.
  act(() => navigation.goBack());
  reply.resolve(give({ status: 'APPROVED', approveUserName: '何平' }));
  await settle(1000);
  expect(shown()?.name).toBe('FaceManage');
});

test('a phone that has no room for the photo says so, and lets it be taken again', async () => {
  // Only the first shot fails; the second falls back to the mock from `beforeEach`.
  jest.mocked(camera.launchCustomCamera).mockRejectedValueOnce(new Error('空间不足'));
  await open({ [paths.getFaceUserInfo]: enrolled }, { type: 'enter' });
  await press('录入人脸');
  see('拍照失败，请重试');
  await press('录入人脸');
  see('录入成功');
});

test('who has left is not asked to save a photo that nobody waits for', async () => {
  let fail = (_error: Error) => {};
  const storing = new Promise<void>((_, reject) => {
    fail = reject;
  });
  jest.mocked(objectStorage.asyncUploadFile).mockReturnValue(storing);
  await open({ [paths.getFaceUserInfo]: enrolled }, { type: 'enter' });
  await press('录入人脸');
  see('上传中');
  act(() => navigation.goBack());
  // The upload fails only once the screen has gone, so an offer to retry would be shown to
  // somebody who no longer needs it.
  fail(new Error('Network Error'));
  await settle(1000);
  missing('照片没有保存，是否重试？');
});

test('a first face whose reply was lost is not taken again', async () => {
  let record: object = { userFaceStatus: 'NONE' };
  await open(
    {
      [paths.getFaceUserInfo]: () => give(record),
      [paths.setUserFaceUrl]: () => {
        // The record changes before the throw: the service has stored the face and only its reply
        // is lost. The screen can learn this by loading the record again.
        record = { faceUrl: '/face.jpg', userFaceStatus: 'COMPLETED' };
        throw new Error('Network Error');
      },
    },
    { type: 'enter' },
  );
  await press('录入人脸');
  await press('提交', 2500);
  expect(shown()?.name).toBe('FaceManage');
});

// The last two rows differ in the reason alone: with DIM the text is '图片模糊，太暗', without one it is
// '太暗', with no stray comma in front.
test.each([
  [{ userFaceStatus: 'APPROVING', approveName: '何平' }, /审批人：何平/],
  [{ userFaceStatus: 'REJECT', approveResult: 'DIM', approveRemark: '太暗' }, '图片模糊，太暗'],
  [{ userFaceStatus: 'REJECT', approveRemark: '太暗' }, '太暗'],
])('a change that is %p says so, and its user can go back to the earlier face', async (face, text) => {
  await open(
    { [paths.getFaceUserInfo]: give({ faceUrl: '/face.jpg', ...face }), [paths.useOldFace]: give(true) },
    { type: 'enter' },
  );
  // `see` takes strings only, and the first row brings a pattern.
  expect(screen.getByText(text)).toBeOnTheScreen();
  // A waiting change is checked for its text alone; the way back to the earlier face is tried on
  // the refused ones.
  if (face.userFaceStatus !== 'REJECT') return;
  await press('使用原人脸', 600);
  expect(shown()?.name).toBe('FaceManage');
});

test('a superior decides once, and may think again', async () => {
  const sent = await open({
    [paths.getFaceUserInfo]: enrolled,
    [paths.approveTaskDetail]: give({ id: 5, status: 'APPROVING', applyUserName: '刘军' }),
    [paths.approveTask]: give(true),
  });
  const enter = async () => {
    act(() => navigation.navigate('FaceApprovalDetail', { taskId: 5 }));
    await settle(100);
  };
  await enter();
  see('修改时间：');
  missing('审核时间：');
  await press('审核驳回');
  await press('取消', 1000);
  expect(sent(paths.approveTask)).toEqual([]);
  // Two presses in a row, yet the bodies below hold a single COMPLETED.
  fireEvent.press(screen.getByText('审核通过'));
  await press('审核通过', 1000);
  expect(shown()?.name).toBe('Face');

  await enter();
  await press('审核驳回');
  fireEvent.changeText(screen.getByPlaceholderText(/最多150字/), '看不清');
  await press('保存并提交', 1000);
  // No reason was picked, so NOT_SELF is the one that the sheet starts with.
  expect(sent(paths.approveTask)).toEqual([
    { taskId: 5, status: 'COMPLETED' },
    { taskId: 5, status: 'REJECT', approveRemark: '看不清', approveResult: 'NOT_SELF' },
  ]);
});

test('a decided face has left the list when the user comes back to it', async () => {
  const list = later();
  const answers: Record<string, Answer> = {
    [paths.getFaceUserInfo]: enrolled,
    [paths.approveTaskDetail]: give({ id: 5, status: 'APPROVING' }),
    [paths.approveTask]: give(true),
    [paths.getApproveTaskList]: give({ data: [{ id: 5 }] }),
    [paths.getApproveTaskCount]: give(1),
  };
  // Passing undefined keeps the default `visit` while still replacing FaceManage.
  const sent = await open(answers, undefined, Faces);
  act(() => navigation.navigate('FaceApprovalDetail', { taskId: 5 }));
  await settle(100);
  answers[paths.getApproveTaskList] = () => list.promise;
  await press('审核通过', 1000);
  // The decision is made, but the screen waits for the list to reload; otherwise the user would
  // come back to a task already decided.
  expect(shown()?.name).toBe('FaceApprovalDetail');
  list.resolve(give({ data: [] }));
  await settle(100);
  expect(shown()?.name).toBe('Face');
  // Once when `Faces` mounted and once after the decision.
  expect(sent(paths.getApproveTaskCount)).toHaveLength(2);
});

test('a decision leads back though nothing can be reloaded, and one that failed keeps its reason', async () => {
  const answers: Record<string, Answer> = {
    [paths.getFaceUserInfo]: enrolled,
    [paths.approveTaskDetail]: give({ id: 5, status: 'APPROVING' }),
    [paths.approveTask]: { code: 500, msg: '繁忙' },
    // Never settles, so a way back that waited for this count without a limit would hang.
    [paths.getApproveTaskCount]: () => new Promise(() => {}),
  };
  const sent = await open(answers, undefined, Faces);
  act(() => navigation.navigate('FaceApprovalDetail', { taskId: 5 }));
  await settle(100);
  await press('审核驳回');
  await press('图片模糊');
  fireEvent.changeText(screen.getByPlaceholderText(/最多150字/), '看不清');
  await press('保存并提交', 1000);
  answers[paths.approveTask] = give(true);
  await press('审核驳回');
  // Saved without touching the sheet again: both the remark and DIM must come from the attempt
  // that failed.
  await press('保存并提交', 4000);
  const rejection = { taskId: 5, status: 'REJECT', approveRemark: '看不清', approveResult: 'DIM' };
  expect(sent(paths.approveTask)).toEqual([rejection, rejection]);
  expect(shown()?.name).toBe('Face');
});
