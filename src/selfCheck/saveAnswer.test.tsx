/*
 * Tests how answers are saved: one at a time per item, each built on the last accepted answer, and
 * shown after the service has taken it. Requests are held until the test replies, which makes the
 * order of saves and the state between them visible. The hooks run without a screen, and
 * assertions look at the sent bodies and at the self-check store.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { ApiProvider } from '@/shell/ApiProvider';
import type { UploadedFile } from '@/shell/media/types';
import { handleUpdateWorkSheetStatus, useQueryTaskDetail } from '@/task/taskApi/selfTasks';
import { OverlayHost } from '@/ui/components/overlay/rootOverlay';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';
import { playServices } from '../../jest/services';
import { allAnswersTaken } from './pendingAnswers';
import type { SelfCheckItem, SelfTaskDetail } from './types';
import { findCheckItem, useSelfStore } from './useSelfStore';
import { useTaskDetail } from './useTaskDetail';
import { useTaskRender } from './useTaskRender';

/**
 * One string serves as id, name and url; saves send just the id, while the store keeps the whole
 * photo.
 */
const photo = (id: string): UploadedFile => ({ id, name: id, url: id, contentType: 'image/png' });
/**
 * Tests pass this same object to save after save, so it soon lags behind the real answer. Its
 * photo and reason reveal whether a save drops fields it was not meant to change.
 */
const item: SelfCheckItem = {
  taskWorksheetItemId: 11,
  shopCheckContent: { normalFlag: false, otherReason: '滤网破损', images: [photo('a')], text: '' },
};
const task: SelfTaskDetail = { id: 1, worksheets: [{ worksheetId: 1, categories: [{ items: [item] }] }] };

const wrapper = ({ children }: PropsWithChildren) => (
  <OverlayHost>
    <ApiProvider>{children}</ApiProvider>
  </OverlayHost>
);
/**
 * Returns the handlers of the first render; they are used unchanged for the rest of the test.
 */
const open = () => renderHook(() => ({ ...useTaskDetail(), ...useTaskRender() }), { wrapper }).result.current;
const shown = () => findCheckItem(11)?.item.shopCheckContent;

/** Lets the test answer each request when it likes. */
const holdRequests = () => {
  // Resolvers of requests still waiting, oldest first.
  const answers: ((reply: object) => void)[] = [];
  const sent = playServices(() => new Promise((resolve) => answers.push(resolve)));
  const answer = async (code = 200) => {
    // Waits for exactly one open request. Two at once would fail here, so this also proves that
    // saves take turns.
    await waitFor(() => expect(answers).toHaveLength(1));
    await act(async () => answers.shift()?.({ code, message: '服务器繁忙' }));
  };
  // Gives undefined for a request without submitData, such as the one that submits a worksheet.
  const answersSent = () => sent.map(({ body }) => (body as { submitData: object }).submitData);
  return { answer, answersSent };
};

// Merges into the store, so its actions survive while the task returns to its initial state.
beforeEach(() => useSelfStore.setState({ selfTaskDetail: task }));
afterEach(() => act(() => hideToast()));

test('the saves of an item go out in turn, each with what the ones before have left', async () => {
  const { answer, answersSent } = holdRequests();
  const { handleUpdateTaskItemData, updateItemPhoto } = open();
  await act(async () => {
    // The function gets the answer as it is at its turn. Photos go from [a] to [a, b], stay so
    // with the new text, and end as [b] once a is removed.
    handleUpdateTaskItemData(({ images }) => ({ images: [...(images ?? []), photo('b')] }), item);
    handleUpdateTaskItemData({ text: '已更换' }, item);
    updateItemPhoto(item, photo('a'));
  });
  // Compares by identity: with no reply yet, the store still holds the original answer.
  expect(shown()).toBe(item.shopCheckContent);
  await answer();
  await answer();
  await answer();
  // The item had no abnormalReasons; the save fills in an empty list.
  const kept = { normalFlag: false, abnormalReasons: [], otherReason: '滤网破损' };
  expect(answersSent()).toEqual([
    { ...kept, images: ['a', 'b'], text: '' },
    { ...kept, images: ['a', 'b'], text: '已更换' },
    { ...kept, images: ['b'], text: '已更换' },
  ]);
  expect(shown()).toEqual({ ...kept, images: [photo('b')], text: '已更换' });
});

test('a refused save changes nothing and does not hold up the next one', async () => {
  const { answer, answersSent } = holdRequests();
  const { handleUpdateTaskItemData } = open();
  // Caught at once, so the rejection is already handled when the reply arrives.
  const refused = handleUpdateTaskItemData({ text: '一' }, item).catch((error: Error) => error.message);
  const taken = handleUpdateTaskItemData({ normalFlag: true }, item);
  await answer(500);
  expect(await refused).toBe('服务器繁忙');
  expect(shown()).toBe(item.shopCheckContent);
  await answer();
  await taken;
  // The text is empty, not 一: the second save starts from the last accepted answer, and the
  // refused one left no trace.
  expect(answersSent().at(-1)).toMatchObject({ text: '', normalFlag: true });
});

test('a worksheet is submitted after the answers on their way, and not when one of them is refused', async () => {
  const { answer, answersSent } = holdRequests();
  const { handleUpdateTaskItemData } = open();
  const submit = async () => {
    await allAnswersTaken();
    return handleUpdateWorkSheetStatus({ taskId: 1, worksheetId: 2 });
  };
  handleUpdateTaskItemData({ text: '一' }, item);
  handleUpdateTaskItemData({ text: '二' }, item);
  const submitted = submit();
  await answer();
  await answer();
  // The third reply belongs to the submission, which goes out after both saves are taken.
  await answer();
  await submitted;
  expect(answersSent()).toEqual([
    expect.objectContaining({ text: '一' }),
    expect.objectContaining({ text: '二' }),
    undefined,
  ]);

  const refused = [handleUpdateTaskItemData({ text: '三' }, item), submit()];
  // Set up before the refusal, so that both rejections have a handler when they occur.
  const outcomes = Promise.allSettled(refused);
  await answer(500);
  expect((await outcomes).map(({ status }) => status)).toEqual(['rejected', 'rejected']);
  // Three requests from before plus the refused save; the second submission never went out.
  expect(answersSent()).toHaveLength(4);
});

test('a save on a dead connection is given up, and the next one goes out', async () => {
  // Must precede the first save, so that its time limit runs on the fake clock.
  jest.useFakeTimers();
  const { answersSent } = holdRequests();
  const { handleUpdateTaskItemData } = open();
  const lost = handleUpdateTaskItemData({ text: '一' }, item).catch((error: Error) => error.message);
  handleUpdateTaskItemData({ text: '二' }, item).catch(() => {});
  // At 29 seconds the first save still blocks the second. By 31 it has been given up, which lets
  // the second go out.
  await act(() => jest.advanceTimersByTimeAsync(29_000));
  expect(answersSent()).toHaveLength(1);
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(await lost).toBe('网络连接失败，请稍后重试');
  expect(answersSent()).toHaveLength(2);
  // Lets the second save run out as well, so no timer is left on the fake clock when the real one
  // returns.
  await act(() => jest.advanceTimersByTimeAsync(31_000));
  jest.useRealTimers();
});

test('a new judgement clears photos and reasons but not the remark', async () => {
  const { answer, answersSent } = holdRequests();
  const { triggerUpdate } = open();
  triggerUpdate({ item, judgement: 'Y' });
  await answer();
  // The old otherReason is gone too: an empty one is sent as undefined, which toEqual treats as
  // absent.
  expect(answersSent()).toEqual([{ normalFlag: true, abnormalReasons: [], images: [], text: '' }]);
});

test('answers are complete also after the task has left the screen', async () => {
  const { answer, answersSent } = holdRequests();
  const { handleUpdateTaskItemData } = open();
  handleUpdateTaskItemData({ images: [photo('b')] }, item);
  handleUpdateTaskItemData({ text: '已更换' }, item);
  // Both saves are still unanswered when the task leaves the store. The later ones must build on
  // what was saved, since `item` still holds photo a and no text.
  act(() => useSelfStore.getState().resetSelfTaskDetail());
  await answer();
  await answer();
  handleUpdateTaskItemData({ normalFlag: true }, item);
  await answer();
  const given = { images: ['b'], text: '已更换', otherReason: '滤网破损', normalFlag: true };
  expect(answersSent().at(-1)).toMatchObject(given);
  // Replies that arrive late do not bring the task back into the store.
  expect(useSelfStore.getState().selfTaskDetail).toEqual({});
});

test('a task that was being loaded during a save is loaded again', async () => {
  const loads: ((reply: object) => void)[] = [];
  // Holds the loads of the task and accepts the save at once, so the save completes while the
  // first load is open.
  playServices(({ path }) =>
    path.endsWith('/detail') ? new Promise((resolve) => loads.push(resolve)) : { code: 200 },
  );
  const { result } = renderHook(
    () => ({
      detail: useQueryTaskDetail({ params: { taskId: 1, filterSubmitted: false } }).data,
      ...useTaskDetail(),
    }),
    { wrapper },
  );
  await act(() => result.current.handleUpdateTaskItemData({ text: '已更换' }, item));
  // This reply was requested before the save and may lack it, so the data must end up as the
  // second load's.
  await act(async () => loads[0]?.({ code: 200, data: { id: '旧' } }));
  await act(async () => loads[1]?.({ code: 200, data: { id: '新' } }));
  expect(result.current.detail?.id).toBe('新');
  expect(loads).toHaveLength(2);
});
