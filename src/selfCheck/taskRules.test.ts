/*
 * Tests the rules that decide what a self-check task lets the user do: the text of the submit
 * button, whether task and worksheet are closed, which required items lack an answer, and the
 * counts beside a category. The rules come from one rendered hook and are called as plain
 * functions with small hand-made tasks. Each table row changes a few facts of such a task and
 * names the result.
 */
import { renderHook } from '@testing-library/react-native';
import { crashReporting } from '@/platform/crashReporting';
import { ApiProvider } from '@/shell/ApiProvider';
import type { UploadedFile } from '@/shell/media/types';
import type { SelfCheckItem, SelfTaskDetail, SelfWorksheet, ValidityDto } from '@/task/types';
import { playServices } from '../../jest/services';
import { useTaskRender } from './useTaskRender';

const rules = renderHook(useTaskRender, { wrapper: ApiProvider }).result.current;

/**
 * Both times are an hour away from the moment the file is loaded, far enough for the tests to end
 * before either changes sides.
 */
const ahead = new Date(Date.now() + 3_600_000).toISOString();
const past = new Date(Date.now() - 3_600_000).toISOString();
const answerable = [{ items: [{ taskWorksheetItemId: 1 }] }];

/**
 * An open worksheet with one item to answer; the facts passed in win over these defaults because
 * they are spread last.
 */
const sheet = (facts: Partial<SelfWorksheet> = {}): SelfWorksheet => ({
  worksheetId: 1,
  categories: answerable,
  submitted: false,
  ...facts,
});
/**
 * These two differ in the deadline alone, and that decides whether a submitted worksheet can still
 * be withdrawn.
 */
const submitted = sheet({ submitted: true, taskDeadline: past });
const withdrawable = sheet({ submitted: true, taskDeadline: ahead });
const expiry = sheet({ worksheetType: 'VALIDITY', categories: [{ validityDtos: [] }], submitted: true });

// Expiry worksheets go by their place: both are submitted, yet the first still leads on to the
// next. For the others, what is still open counts: beside a submitted worksheet the open one is
// the last. Withdrawal needs a deadline ahead and is refused once the task is OVERDUE or the
// worksheet is REVIEWED, while EXPIRED still allows it. An index that finds no worksheet gives the
// text that leads on.
test.each<[string, Partial<SelfTaskDetail>, number | undefined, string]>([
  ['an expiry worksheet before the last', { worksheets: [expiry, expiry] }, 0, '提交并处理下一份'],
  ['the last expiry worksheet', { worksheets: [expiry, expiry] }, 1, '提交'],
  ['a worksheet that is not there', { worksheets: [sheet()] }, 3, '提交并处理下一份'],
  ['one that can be withdrawn', { taskStatus: 'EXPIRED', worksheets: [withdrawable] }, 0, '撤回检查表'],
  ['one of a closed task', { taskStatus: 'OVERDUE', worksheets: [withdrawable, sheet()] }, 0, '提交'],
  ['one that was reviewed', { worksheets: [{ ...withdrawable, status: 'REVIEWED' }] }, 0, '提交'],
  ['one of two open ones', { worksheets: [sheet(), sheet()] }, 0, '提交并处理下一份'],
  ['the only open one', { worksheets: [submitted, sheet()] }, 1, '提交'],
  ['none', {}, undefined, '提交并处理下一份'],
])('the button of %s', (_, task, index, text) => {
  expect(rules.renderSubmitButtonText(task, index)).toBe(text);
});

/**
 * Open for late work: its own deadline is still ahead. In the table below this keeps a task open
 * whose end and end2 have both passed.
 */
const late = sheet({ supportOverdue: true, taskDeadline: ahead });

// The two results are independent. A task in progress past its end stays open while end2 is ahead,
// and an OVERDUE one likewise, though its worksheet is closed. A COMPLETED task with a late
// worksheet is open while the worksheet is closed. In progress, passed dates close the task but
// not the worksheet.
test.each<[Partial<SelfTaskDetail>, boolean, boolean]>([
  [{ taskStatus: 'IN_PROGRESS', end: ahead, worksheets: [sheet()] }, false, false],
  [{ taskStatus: 'IN_PROGRESS', end: past, end2: past, worksheets: [sheet()] }, true, false],
  [{ taskStatus: 'IN_PROGRESS', end: past, end2: ahead, worksheets: [submitted] }, false, true],
  [{ taskStatus: 'IN_PROGRESS', end: past, end2: past, worksheets: [late] }, false, false],
  [{ taskStatus: 'COMPLETED', worksheets: [late] }, false, true],
  [{ taskStatus: 'COMPLETED', worksheets: [sheet()] }, true, true],
  [{ taskStatus: 'OVERDUE', end2: ahead, worksheets: [sheet()] }, false, true],
  [{ taskStatus: 'OVERDUE', end2: past, worksheets: [sheet()] }, true, true],
  [{ taskStatus: 'EXPIRED', worksheets: [{ ...late, submitted: true }] }, false, false],
  [{ taskStatus: 'EXPIRED', worksheets: [sheet()] }, false, true],
  [{ taskStatus: 'EXPIRED', worksheets: [] }, false, true],
  [{ taskStatus: 'CREATE', worksheets: [submitted] }, false, false],
])('%j is closed: %s, its worksheet: %s', (task, isTaskClosed, isWorksheetClosed) => {
  expect(rules.calculateTaskDisabled(task, 0)).toBe(isTaskClosed);
  expect(rules.calculateWorksheetDisabled(task)).toBe(isWorksheetClosed);
});

const photos = (count: number): UploadedFile[] =>
  Array.from({ length: count }, (_, id) => ({ id: `${id}`, name: '', url: '', contentType: 'image/png' }));
/**
 * Two photos are demanded here, but just for a fault: one photo with the flag false is too few,
 * while the flag true needs none.
 */
const photographed = {
  actionType: 'JUDGE',
  afterActionType: 'PHOTOGRAPH',
  afterActionPhotoType: 'WHEN_ABNORMAL',
  minimumImages: 2,
} as const;

// The first boolean tells whether the item is missing when it is required, the second whether a
// note goes to crash reporting. A flag of false is an answer, blanks are not a text, and an item
// with nothing to do still counts as missing. The photo cases that are missing are the ones that
// are noted.
test.each<[string, Partial<SelfCheckItem>, boolean, boolean]>([
  ['a judged one', { actionType: 'JUDGE', shopCheckContent: { normalFlag: false } }, false, false],
  ['an unjudged one', { actionType: 'JUDGE', shopCheckContent: { text: '好' } }, true, false],
  ['blanks for a text', { actionType: 'GAP_FILLING', shopCheckContent: { text: '  ' } }, true, false],
  ['no photo where none is demanded', { actionType: 'PHOTOGRAPH', shopCheckContent: {} }, true, true],
  ['a photo', { actionType: 'PHOTOGRAPH', shopCheckContent: { images: photos(1) } }, false, false],
  [
    'too few photos of a fault',
    { ...photographed, shopCheckContent: { normalFlag: false, images: photos(1) } },
    true,
    true,
  ],
  ['no photo of what is well', { ...photographed, shopCheckContent: { normalFlag: true } }, false, false],
  ['nothing to do', { actionType: 'NOT_ACTION', shopCheckContent: {} }, true, false],
])('a required item with %s is missing: %s', (_, facts, isMissing, isReported) => {
  playServices(() => ({ code: 200 }));
  const note = jest.spyOn(crashReporting, 'note');
  const item = { taskWorksheetItemId: 7, content: '油温', ...facts };
  const task = (accentedTermTags: SelfCheckItem['accentedTermTags']) => ({
    worksheets: [sheet({ categories: [{ items: [{ ...item, accentedTermTags }] }] })],
  });
  // The tag KEY does not make an item required, so even an unanswered one passes; NECESSARY does.
  expect(rules.validateSingleSelfSheetFeedback(task(['KEY']), 0)).toEqual([]);
  expect(rules.validateSingleSelfSheetFeedback(task(['NECESSARY']), 0)).toEqual(
    isMissing ? [{ taskWorksheetItemId: 7, content: '油温' }] : [],
  );
  // The count covers both validations above, so a reported item is noted once, not once for each
  // call.
  expect(note).toHaveBeenCalledTimes(isReported ? 1 : 0);
  note.mockRestore();
});

// The totals take in entries without any answer, such as the undefined one among the four. The
// three products share one taskItemId and still count as three, so the total goes by entries and
// not by distinct ids.
test('the counts beside a category', () => {
  const answers = [{ text: ' ' }, { normalFlag: false }, { normalFlag: null, images: [] }, undefined];
  expect(
    rules.computeSelfCheckCount(
      answers.map((shopCheckContent, id) => ({ taskWorksheetItemId: id, shopCheckContent })),
    ),
  ).toBe('2/4');
  const products: Partial<ValidityDto>[] = [
    { status: 'UNSOLD' },
    { expirationTimes: [] },
    { expirationTimes: undefined },
  ];
  expect(
    rules.computeValidityCount(products.map((facts) => ({ taskItemId: 1, content: '鸡翅', ...facts }))),
  ).toBe('2/3');
});
