import { isFilled, kindOf } from './itemKinds';
import { normaliseWorksheets } from './normaliseWorksheets';
import { countProgress } from './progress';
import type { CheckItemAnswer, StrategyCheckItem, StrategyWorksheet, WorksheetItemSnap } from './records';
import {
  changeItem,
  findItem,
  selectOpenItems,
  useStrategyWorksheetsStore,
} from './useStrategyWorksheetsStore';

const item = (
  id: number,
  worksheetItem: WorksheetItemSnap,
  data?: CheckItemAnswer,
  more?: Partial<StrategyCheckItem>,
): StrategyCheckItem => ({
  id,
  baseTaskId: 7,
  worksheetId: 1,
  itemType: 'SELF',
  worksheetItemSnap: JSON.stringify(worksheetItem),
  data,
  ...more,
});

const sheet = (items: StrategyCheckItem[], more?: Partial<StrategyWorksheet>): StrategyWorksheet => ({
  id: 1,
  data: [{ id: 1, data: items }],
  ...more,
});

const load = (...sheets: StrategyWorksheet[]) => normaliseWorksheets(sheets);
const patrol = { itemType: 'PATROL' } as const;

test.each<[string, StrategyCheckItem, number, boolean]>([
  ['a photo', item(1, { actionType: 'PHOTOGRAPH' }, { itemImages: [] }), 1025, false],
  ['a fail', item(1, { actionType: 'JUDGE' }, { itemJudge: false }), 2049, true],
  ['an empty text', item(1, { actionType: 'GAP_FILLING' }, { itemRemark: '' }), 4097, false],
  ['a product out of stock', item(1, {}, { validityStatus: 'STOCKOUT' }, { itemType: 'VALIDITY' }), 2, false],
  ['a dated product', item(1, {}, undefined, { itemType: 'VALIDITY', validityDetails: [{}] }), 2, true],
  ['a patrol item set aside', item(1, { type: 'SCORE' }, { hasApply: false }, patrol), 8196, true],
  ['an item without an action', item(1, {}, { itemJudge: true }), 1, false],
  ['an unreadable definition', item(1, {}, { itemJudge: true }, { worksheetItemSnap: '{' }), 1, false],
])('%s', (_, given, kind, filled) => {
  const [read] = load(sheet([given]))[0]?.data?.[0]?.data ?? [];
  expect(read && [kindOf(read), isFilled(read), read.filled]).toEqual([kind, filled, filled]);
});

test("the reviewer's own review is told from those of others, by the id of the item or of its worksheet", () => {
  const own = { taskType: 'REVIEW', taskId: '5', itemJudge: true };
  const other = { taskType: 'REVIEW', taskId: 6, itemJudge: false };
  const given = sheet([item(1, {}, undefined, { result: [own, other] })], { reviewTaskId: 5 });
  const read = (isReview: boolean) => normaliseWorksheets([given], isReview)[0]?.data?.[0]?.data?.[0];
  expect(read(true)).toMatchObject({ reviewResult: own, result: [other], reviewed: true });
  // A report shows them all.
  expect(read(false)).toMatchObject({ reviewResult: own, result: [own, other] });
});

test('progress tells required items from others, and names the first missing rectification', () => {
  const necessary = { accentedTermTags: ['NECESSARY' as const] };
  const failed = (id: number, issueItemSnap: StrategyCheckItem['issueItemSnap'], data?: CheckItemAnswer) =>
    item(
      id,
      { type: 'JUDGE' },
      { itemJudge: false, ...data },
      {
        ...patrol,
        issueItemSnap,
        worksheetItemContent: `第${id}项`,
        reviewItemSnap: { type: 'MANUAL_JUDGMENT' },
      },
    );
  const worksheets = load(
    sheet([
      item(1, { actionType: 'PHOTOGRAPH' }, undefined, necessary),
      failed(2, { issueType: 'AT_ONCE_ISSUE' }, { issueAtOnceRemark: '已擦净' }),
      failed(3, { issueType: 'SELECT_ISSUE' }, { issueConfigDTO: { issueType: 'SELECT_SHOP_ISSUE' } }),
      failed(4, { issueType: 'AT_ONCE_ISSUE', reformMustUpload: true }, { issueAtOnceRemark: '已擦净' }),
      failed(5, { issueType: 'AT_ONCE_ISSUE' }),
    ]),
  );
  expect(countProgress(worksheets)).toMatchObject({
    NC: 1,
    NFNC: 1,
    FOC: 4,
    NROC: 4,
    NRNC: 0,
    sceneRectifyContent: '检查项：第4项，必须上传当场整改照片或视频',
  });
  expect(selectOpenItems(worksheets).filterOtherItems(2)).toEqual([]);
  expect(selectOpenItems(worksheets).filterOtherItems('1')).toMatchObject([{ id: 1 }]);
});

test('an answer changes its own item and no other, wherever that stands by then', () => {
  const { setWorksheets } = useStrategyWorksheetsStore.getState();
  const judge = { actionType: 'JUDGE' } as const;
  setWorksheets(load(sheet([item(1, judge), item(2, judge)]), sheet([item(3, judge)], { id: 2 })));
  const [second, third] = [findItem(2), findItem(3)];
  changeItem('1', { data: { itemJudge: false } });
  expect(findItem(1)).toMatchObject({ filled: true, data: { itemJudge: false } });
  expect([findItem(2), findItem(3)]).toEqual([second, third]);
  expect(findItem(2)).toBe(second);
  const before = useStrategyWorksheetsStore.getState().worksheets;
  changeItem(9, { data: { itemJudge: true } });
  expect(useStrategyWorksheetsStore.getState().worksheets).toBe(before);
});
