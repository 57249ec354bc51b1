/*
 * Tests how the store changes a task: an update copies the objects on the way to the changed entry
 * and leaves the others as they are. The tests compare by identity, which screens can rely on to
 * skip what did not change.
 */
import type { SelfCheckItem, SelfTaskDetail } from '@/task/types';
import { useSelfStore } from './useSelfStore';

const items: SelfCheckItem[] = [
  { taskWorksheetItemId: 11, shopCheckContent: { text: '干净', normalFlag: true } },
  { taskWorksheetItemId: 12 },
];
const product = { taskItemId: 31, content: '原味鸡' };
const task: SelfTaskDetail = {
  id: 1,
  worksheets: [
    { worksheetId: 1, categories: [{ items }, { validityDtos: [product] }] },
    { worksheetId: 2, categories: [] },
  ],
};
/**
 * The actions can be taken once, since they read the current task when called and setState merges
 * without replacing them.
 */
const { updateWorksheet, updateValidItem } = useSelfStore.getState();
const current = () => useSelfStore.getState().selfTaskDetail;
beforeEach(() => useSelfStore.setState({ selfTaskDetail: task }));

// No item index is given, so item 11 is found by its id.
test('an answer is merged into its item, and nothing beside the way to it changes', () => {
  updateWorksheet({ text: '有油污' }, 11, 0, 0);
  expect(current()).not.toBe(task);
  const [first, second] = current().worksheets ?? [];
  expect(first?.categories?.[0]?.items?.[0]?.shopCheckContent).toEqual({ text: '有油污', normalFlag: true });
  expect(first?.categories?.[0]?.items?.[1]).toBe(items[1]);
  expect(first?.categories?.[1]).toBe(task.worksheets?.[0]?.categories?.[1]);
  expect(second).toBe(task.worksheets?.[1]);
});

test('a product is replaced', () => {
  updateValidItem({ ...product, status: 'FILLED' }, 31, 0, 1);
  expect(current().worksheets?.[0]?.categories?.[1]?.validityDtos).toEqual([
    { ...product, status: 'FILLED' },
  ]);
});

// In turn: index 1 holds item 12, the second worksheet has no categories, ids 99 do not exist, and
// there is no sixth worksheet. The same task object must remain.
test('what is not where it should be changes nothing', () => {
  updateWorksheet({ text: '有油污' }, 11, 0, 0, 1);
  updateWorksheet({ text: '有油污' }, 11, 1, 0);
  updateWorksheet({ text: '有油污' }, 99, 0, 0);
  updateValidItem(product, 99, 0, 1);
  updateValidItem(product, 31, 5, 0);
  expect(current()).toBe(task);
});
