/*
 * Opens the situation form above a main screen, presses its texts as a user would, and checks the
 * messages shown and what the callback receives. Services reply with an empty result unless a test
 * plays others before it opens the form. The last test needs no screen: it sends files and reasons
 * through their conversions and back.
 */
import { screen } from '@testing-library/react-native';
import { logInForEach } from '../../../jest/login';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { fromFormReasons, toFormReasons } from '../patrolItems/situationForms';
import { toFiles, toUploadItem } from './formFiles';
import { TaskSituationDescription } from './TaskSituationDescription';
import type { SituationDescriptionParams } from './types';

/**
 * Given params replace the defaults whole: a test that passes showConfig names every part it
 * wants. The main screen lies beneath, so that leaving the form has somewhere to lead.
 */
const open = async (params: Partial<SituationDescriptionParams>) => {
  const callback = jest.fn();
  const all = { showConfig: { reason: true, remark: true, rectify: true }, callback, ...params };
  openScreens({ Main: '任务', TaskSituationDescription }, [
    { name: 'Main' },
    { name: 'TaskSituationDescription', params: all },
  ]);
  await settle();
  return callback;
};

logInForEach();
beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation();
  playServices(() => ({ code: 200, result: [] }));
});

test('a fail is explained: what is missing is named, and the way of putting it right decides what else is asked', async () => {
  const reasonList = [{ label: '未执行', value: '未执行' }];
  const callback = await open({
    mustConfig: { reason: true, issueType: true },
    reasonList,
    formData: { itemReason: ['OTHER'], itemOtherReason: '没有盖子', reformLimit: 3 },
  });
  expect(screen.getByDisplayValue('没有盖子')).toBeTruthy();
  // "OTHER" is chosen at the start, so this press takes it away and leaves an empty list, which
  // the required reason refuses.
  await press('其他');
  await press('确定');
  expect(screen.getByText('请选择不合格原因')).toBeTruthy();
  expect(screen.getByText('请选择整改方式')).toBeTruthy();
  await press('未执行');
  await press('当场整改');
  expect(screen.queryByText('整改期限')).toBeNull();
  await press('需要');
  await press('确定');
  expect(screen.getByText('请选择截止时间')).toBeTruthy();
  // The loop fields go, and the missing end date no longer holds up the confirmation.
  await press('不需要');
  await press('确定');
  expect(callback).toHaveBeenCalledTimes(1);
  // The deadline of 3 days is still handed over although its field was hidden by "当场整改", and so is
  // the other reason.
  expect(callback.mock.calls[0][0]).toMatchObject({
    itemReason: ['未执行'],
    itemOtherReason: '没有盖子',
    issueType: 'SELECT_AT_ONCE_ISSUE',
    isLoopRectify: 0,
    reformLimit: 3,
  });
  expect(navigation.getCurrentRoute()?.name).toBe('Main');
});

test('who hears of a fail is chosen from people who come late, or are asked for again', async () => {
  const people = [{ userId: 1, nickname: '何平' }];
  // Each request puts its own resolver here, so the test decides when the reply comes.
  let answer = (_reply: object) => {};
  playServices(() => new Promise<object>((resolve) => (answer = resolve)));
  await open({});
  await press('抄送人');
  answer({ code: 500, msg: '繁忙' });
  await settle(500);
  expect(screen.queryByText('抄送人名称')).toBeNull();
  await press('抄送人');
  // This has an effect only if the second press sent a new request: the promise of the first is
  // settled already.
  answer({ code: 200, result: people });
  await settle(500);
  await press(screen.getByLabelText('何平'));
  // The form has a "确定" of its own, so the last one found is pressed to confirm the people.
  await press(screen.getAllByText('确定').at(-1));
  expect(screen.getByText('已选择1个')).toBeTruthy();
});

test('a pass asks for nothing that the fail before it was for', async () => {
  // Without showConfig.reason the text for "OTHER" is not mounted, so its required rule does not
  // apply.
  const callback = await open({ showConfig: { remark: true }, formData: { itemReason: ['OTHER'] } });
  await press('确定');
  expect(callback).toHaveBeenCalledTimes(1);
});

test('an opener may refuse the values', async () => {
  const validate = () => ({ flag: false, message: '请输入整改情况说明' });
  const callback = await open({ validate });
  await press('确定');
  expect(screen.getByText('请输入整改情况说明')).toBeTruthy();
  expect(callback).not.toHaveBeenCalled();
});

test('who is led here without an item sees that there is nothing to explain', async () => {
  // An explicit undefined overwrites the default in the spread.
  await open({ showConfig: undefined });
  expect(screen.getByText('暂无数据')).toBeTruthy();
});

test('files and reasons survive the way through the form', () => {
  // toFiles gives every video the type "video/mp4", so only a file of that type comes back equal.
  const video = { id: '1', name: 'a.mp4', url: 'a', snapshotUrl: 'b', contentType: 'video/mp4' };
  expect(toFiles([toUploadItem(video)])).toEqual([video]);
  const onlyOther = { itemReason: [], itemOtherReason: '没有盖子' };
  expect(fromFormReasons({ ...onlyOther, itemReason: toFormReasons(onlyOther) })).toEqual(onlyOther);
});
