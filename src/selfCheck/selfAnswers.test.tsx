/*
 * Tests the path of a check item's answer from a change, through the store on screen, to the save
 * that the service receives. The hooks' functions and addPhotos change the same answer, the store
 * shows it at once, and a played service records the bodies that are sent. Time is moved on with
 * settle, because saves go out some time after a change and wait for the one before them.
 */
import { act, renderHook } from '@testing-library/react-native';
import { ApiProvider } from '@/shell/ApiProvider';
import type { UploadedFile } from '@/shell/media/types';
import { useAuth } from '@/shell/stores/useAuth';
import type { SelfCheckItem, SelfTaskDetail, ShopCheckContent } from '@/task/types';
import { playServices } from '../../jest/services';
import { settle } from '../../jest/user';
import { addPhotos, selfAnswers } from './selfAnswers';
import { findCheckItem, useSelfStore } from './useSelfStore';
import { useTaskDetail } from './useTaskDetail';
import { useTaskRender } from './useTaskRender';

/**
 * Name and url repeat the id, so an expected list can be written as ids mapped through this
 * function.
 */
const photo = (id: string): UploadedFile => ({ id, name: id, url: id, contentType: 'image/png' });
const item: SelfCheckItem = { taskWorksheetItemId: 11 };
const failed = { normalFlag: false, otherReason: '滤网破损', images: [photo('a')], text: '' };

/**
 * Puts a task with one item into the store, replacing the task that an earlier step left there.
 */
const show = (shopCheckContent: ShopCheckContent = failed) => {
  const worksheet = { worksheetId: 1, categories: [{ items: [{ ...item, shopCheckContent }] }] };
  const task: SelfTaskDetail = { id: 1, worksheets: [worksheet] };
  useSelfStore.setState({ selfTaskDetail: task });
};
/**
 * The functions are taken from the first render and shared by the tests, so what they change has
 * to be looked up in the stores when they are called.
 */
const { handleUpdateTaskItemData, triggerUpdate, updateItemPhoto } = renderHook(
  () => ({ ...useTaskDetail(), ...useTaskRender() }),
  { wrapper: ApiProvider },
).result.current;

const shown = () => findCheckItem(11)?.entry.shopCheckContent;
/**
 * Returns a function rather than a list: the requests are mapped when it is called, so it also
 * covers saves sent after the service was set up.
 */
const playSaves = (reply: () => unknown = () => ({ code: 200 })) => {
  const sent = playServices(reply);
  return () => sent.map(({ body }) => (body as { submitData: object }).submitData);
};

beforeEach(() => {
  useAuth.setState({ user: { shUserId: 1 } });
  show();
});
afterEach(() => {
  // What was not saved is gone once another user has come.
  useAuth.setState({ user: { shUserId: 2 } });
});

// The first reply is held back, so the two later changes share one waiting save. Photos go from a
// to a, b and then to b alone; the saves carry a, b with an empty text, then b with the new text.
test('changes show at once, and each save carries all that was given by then', async () => {
  const replies: ((reply: object) => void)[] = [];
  const saves = playSaves(() => new Promise((resolve) => replies.push(resolve)));
  handleUpdateTaskItemData(({ images }) => ({ images: [...(images ?? []), photo('b')] }), item);
  await settle(1000);
  handleUpdateTaskItemData({ text: '已更换' }, item);
  updateItemPhoto(item, photo('a'));
  const kept = { normalFlag: false, abnormalReasons: [], otherReason: '滤网破损' };
  expect(shown()).toEqual({ ...kept, images: [photo('b')], text: '已更换' });
  await settle(1000);
  expect(saves()).toHaveLength(1);
  replies[0]?.({ code: 200 });
  await settle(1000);
  expect(saves()).toEqual([
    { ...kept, images: ['a', 'b'], text: '' },
    { ...kept, images: ['b'], text: '已更换' },
  ]);
});

// No reply ever comes. After 29 seconds in all there is still one save; by 31 the first is given
// up and 25 goes out. Another 31 seconds end that one too, which leaves the item marked unsaved
// with 25 still on screen.
test('a save on a dead connection is given up, and what was written since goes out', async () => {
  const saves = playSaves(() => new Promise(() => {}));
  handleUpdateTaskItemData({ text: '18' }, item);
  await settle(1000);
  handleUpdateTaskItemData({ text: '25' }, item);
  await settle(28_000);
  expect(saves()).toHaveLength(1);
  await settle(2000);
  expect(saves()).toMatchObject([{ text: '18' }, { text: '25' }]);
  await settle(31_000);
  expect(selfAnswers.marks.getState()[11]).toMatchObject({ isUnsaved: true });
  expect(shown()?.text).toBe('25');
});

// The judgement given is Y in each case, and the flag before it decides about the photos: false
// differs and drops them, true is the same, and null means that nothing was judged yet. The remark
// 滤网破损 is missing from the expected save because an emptied otherReason is sent as undefined.
test.each<[string, ShopCheckContent, string[]]>([
  ['another one takes its photos along', failed, []],
  ['the same one again keeps them', { ...failed, normalFlag: true }, ['a']],
  ['the first one keeps those taken before it', { ...failed, normalFlag: null }, ['a']],
])('a judgement clears the reasons, but not the remark: %s', async (_, answer, images) => {
  const saves = playSaves();
  show({ ...answer, text: '第二台' });
  triggerUpdate({ item, judgement: 'Y' });
  await settle(1000);
  expect(saves()).toEqual([{ normalFlag: true, abnormalReasons: [], images, text: '第二台' }]);
});

// The first photo is shot for the flag false and the second for true, since addPhotos notes the
// flag when it is called. On arrival the answer says true, so the first is dropped. The task has
// left the store by then, so the second must join the remembered answer.
test('a photo that arrives after its item was judged anew is left out, but not one of an item that was left', async () => {
  const saves = playSaves();
  const arrive: ((photos: UploadedFile[]) => void)[] = [];
  const shoot = () => addPhotos(11, new Promise((resolve) => arrive.push(resolve)));
  shoot();
  triggerUpdate({ item, judgement: 'Y' });
  shoot();
  act(() => useSelfStore.getState().resetSelfTaskDetail());
  arrive[0]?.([photo('of the failure')]);
  arrive[1]?.([photo('of the pass')]);
  await settle(1000);
  expect(saves().at(-1)).toMatchObject({ normalFlag: true, images: ['of the pass'] });
});

// The gallery choice makes the list b, a. When b and c arrive, b is recognised by its id and c
// alone is appended, which gives b, a, c.
test('a photo that was chosen from the gallery before it arrived is there once', async () => {
  playSaves();
  let arrive = (_: UploadedFile[]) => {};
  addPhotos(11, new Promise((resolve) => (arrive = resolve)));
  handleUpdateTaskItemData(({ images }) => ({ images: [photo('b'), ...(images ?? [])] }), item);
  arrive([photo('b'), photo('c')]);
  await settle(1000);
  expect(shown()?.images).toEqual(['b', 'a', 'c'].map(photo));
});
