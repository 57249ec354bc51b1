/*
 * Tests the review list by opening it as a screen and acting as a user would: pressing answers,
 * folding sections, scrolling. A helper puts one worksheet into the self-check store and opens a
 * small host screen, which reads it back from there, so a saved answer returns to the list through
 * the store. Saves are observed as recorded changes, redraws through a wrapped check item, and
 * expiry news through a mock callback. The stores outlive a test, so recognition results are
 * cleared before the next one.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import type { SelfCheckItem, SelfWorksheet } from '@/task/types';
import { openScreens } from '../../../jest/screens';
import { item, keepTask, refuse, sheet } from '../../../jest/selfTask';
import { press, settle } from '../../../jest/user';
import { useRecognizeResult } from '../expiry/useRecognizeResult';
import { useReorganize } from '../expiry/useReorganize';
import { useSelfStore } from '../useSelfStore';
import { TaskReviewCollection } from './TaskReviewCollection';

/**
 * Ids of check items in the order they are drawn. The name must begin with "mock": jest lifts the
 * factory below above the other code and lets it refer to outside variables with that prefix
 * alone.
 */
const mockDrawn: number[] = [];
jest.mock('./CheckItem', () => {
  const { CheckItem } = jest.requireActual('./CheckItem');
  return {
    CheckItem: (props: { item: SelfCheckItem }) => {
      // Runs with each render of the wrapper, then calls the real component as a plain function,
      // so the row behaves as usual.
      mockDrawn.push(props.item.taskWorksheetItemId);
      return CheckItem(props);
    },
  };
});

const setContinueIdentify = jest.fn();

type Options = Partial<ComponentProps<typeof TaskReviewCollection>>;

/**
 * Takes worksheets from the store, so changes made there reach the list while it is open. The
 * screen's params are spread last and override the defaults.
 */
function Content() {
  const options = useScreenParams<'TaskDetail'>() as Options;
  const worksheets = useSelfStore(({ selfTaskDetail }) => selfTaskDetail.worksheets) ?? [];
  return (
    <TaskReviewCollection
      worksheets={worksheets}
      worksheetIndex={0}
      worksheetType={worksheets[0]?.worksheetType ?? 'SELF'}
      enable
      unFinishMode={false}
      setContinueIdentify={setContinueIdentify}
      {...options}
    />
  );
}

/**
 * The store is filled before the screen opens, so the first render already has the worksheet.
 */
const show = async (worksheet: SelfWorksheet, options: Options = {}) => {
  useSelfStore.getState().setSelfTaskDetail({ id: 7, worksheets: [worksheet] });
  openScreens({ TaskDetail: Content }, [{ name: 'TaskDetail', params: options }]);
  await settle(1000);
};
/**
 * The single category's name is also the handle by which tests fold the section and scroll the
 * list.
 */
const listing = (...items: SelfCheckItem[]) => sheet(1, { categories: [{ name: '卫生', items }] });
/**
 * The id in the button's label lets a press or query pick out one row. Without shopCheckContent
 * the item counts as unfilled; `more` comes last and can override both.
 */
const judge = (id: number, more?: Partial<SelfCheckItem>) =>
  item(id, { normalButtonName: `合格${id}`, shopCheckContent: undefined, ...more });

const size = { width: 240, height: 800 };
const nativeEvent = { contentOffset: { x: 0, y: 20 }, contentSize: size, layoutMeasurement: size };
/**
 * Fired on the header's text; the event climbs to the nearest ancestor that handles scrolling.
 */
const scroll = () => fireEvent.scroll(screen.getByText('卫生'), { nativeEvent });

beforeEach(() => {
  // Forgets calls from the previous test. A product map left behind could likewise make a later
  // worksheet count as identified.
  setContinueIdentify.mockClear();
  useRecognizeResult.getState().clear();
});
afterEach(async () => {
  // Runs out timers still pending, so none of them fires during the next test.
  await jest.runAllTimersAsync();
});

test('of 300 items only those near the screen are drawn, and an answer draws its own row', async () => {
  keepTask([]);
  await show(listing(...Array.from({ length: 300 }, (_, id) => judge(id))));
  // A row may be drawn more than once while the list settles, hence the set of distinct ids.
  expect(new Set(mockDrawn).size).toBeLessThan(30);
  // Emptied in place, as the mock keeps pushing to this same array. From here it records just what
  // the press causes: one draw of item 2.
  mockDrawn.length = 0;
  await press('合格2', 1000);
  expect(screen.getByText('1/300')).toBeTruthy();
  expect(mockDrawn).toEqual([2]);
});

// Columns: what is special about the item, whether the list is locked, and how many saves a press
// may cause.
test.each<[string, Partial<SelfCheckItem>, boolean, number]>([
  ['an open one', {}, false, 1],
  ['one that is not due', { isNeedCheck: false }, false, 0],
  ['one of a locked task', {}, true, 0],
])('presses on an item: %s', async (_, more, isLocked, answers) => {
  const { changes } = keepTask([]);
  await show(listing(judge(1, more)), { isLocked });
  await press('合格1', 1000);
  expect(changes()).toHaveLength(answers);
  // Tells the two cases without a save apart: an item that is not due says so, while in a locked
  // list the press is simply ignored.
  expect(screen.queryAllByText('无需操作')).toHaveLength(more.isNeedCheck === false ? 1 : 0);
});

test('an answer is saved though its row is gone at once', async () => {
  const { changes } = keepTask([]);
  await show(listing(judge(1)));
  fireEvent.press(screen.getByText('合格1'));
  // Closes the section with no wait after the press, so the row is gone before the save has been
  // seen to go out.
  fireEvent.press(screen.getByText('卫生'));
  expect(screen.queryByText('合格1')).toBeNull();
  await settle(1000);
  expect(changes()).toMatchObject([['item/upload', { itemId: 1, submitData: { normalFlag: true } }]]);
  fireEvent.press(screen.getByText('卫生'));
  expect(screen.getByRole('checkbox', { name: '合格1' })).toBeChecked();
});

test('a worksheet begins with all of its categories open, whatever was closed in the one before', async () => {
  keepTask([]);
  await show(listing(judge(1)));
  fireEvent.press(screen.getByText('卫生'));
  expect(screen.queryByText('合格1')).toBeNull();
  // Has the same category name, hence the same section key 卫生_0. Were the closed keys not reset
  // with the worksheet id, 合格2 would stay hidden.
  const next = { ...listing(judge(2)), worksheetId: 2 };
  act(() => useSelfStore.getState().setSelfTaskDetail({ id: 7, worksheets: [next] }));
  expect(screen.getByText('合格2')).toBeTruthy();
});

test('of unfinished items a done one stays until the user scrolls on, also without its reason', async () => {
  keepTask([]);
  const reasons = { abnormalReasons: ['破损'], abnormalButtonName: '不合格', normalButtonName: '合格' };
  const items = [judge(1), judge(2, reasons), judge(3)];
  await show(listing(...items), { unFinishMode: true });
  fireEvent.press(screen.getByText('合格1'));
  await press('不合格', 1000);
  // Leaves the reason out. Item 2 still counts as done, since a judgement needs no more than a
  // boolean normalFlag.
  await press('取消', 1000);
  expect(screen.getByText('合格1')).toBeTruthy();
  expect(screen.getByText('不合格')).toBeTruthy();
  // Scrolling releases the done rows: 1 and 2 go, and 3, still unanswered, stays.
  scroll();
  expect(screen.queryByText('合格1')).toBeNull();
  expect(screen.queryByText('不合格')).toBeNull();
  expect(screen.getByText('合格3')).toBeTruthy();
});

test('of unfinished items one whose answer is not saved stays, and is not counted', async () => {
  const { faults } = keepTask([]);
  await show(listing(judge(1), judge(2)), { unFinishMode: true });
  faults['item/upload'] = [refuse('服务器繁忙')];
  await press('合格1', 1000);
  // Item 1 survives this scroll because its id is among the unsaved ones, so it counts as open and
  // the header stays at 0/2.
  scroll();
  expect(screen.getByText('0/2')).toBeTruthy();
  await press('重试', 1000);
  expect(screen.getByText('1/2')).toBeTruthy();
  // The retry makes it done, yet it was listed as open at the last scroll and so stays until the
  // next one.
  expect(screen.getByText('合格1')).toBeTruthy();
  scroll();
  expect(screen.queryByText('合格1')).toBeNull();
});

test('products can be scanned, and the first expiry date is told, even of one out of sight', async () => {
  const validityDtos = Array.from({ length: 100 }, (_, id) => ({ taskItemId: id, content: `产品${id}` }));
  await show(sheet(1, { worksheetType: 'VALIDITY', categories: [{ name: '冷藏', validityDtos }] }));
  // All 100 products are registered for scanning, though the last one is not drawn.
  expect(useReorganize.getState().items).toHaveLength(100);
  expect(screen.queryByText('产品99')).toBeNull();
  expect(setContinueIdentify).not.toHaveBeenCalled();
  act(() => useRecognizeResult.getState().setProductMap({ 产品99: [{ expireDate: 1 }] }));
  // Scan results are found by product name. The callback is told once, with true.
  expect(setContinueIdentify.mock.calls).toEqual([[true]]);
});

test('an expiry date is told also where only products without one are listed', async () => {
  // Its recorded time makes the product done, so the unfinished list leaves it out; the news must
  // come from the worksheet, not from the rows.
  const milk = { taskItemId: 1, content: '牛奶', expirationTimes: [{ instant: '2030-01-01T00:00:00Z' }] };
  await show(sheet(1, { worksheetType: 'VALIDITY', categories: [{ name: '冷藏', validityDtos: [milk] }] }), {
    unFinishMode: true,
  });
  expect(screen.queryByText('牛奶')).toBeNull();
  expect(setContinueIdentify).toHaveBeenCalledWith(true);
});
