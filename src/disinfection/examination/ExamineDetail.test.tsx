/*
 * Checks the worksheet list around the check items: which tab is selected, and how filled items
 * are counted when the service refuses a score. The form is fed from the store, so its counts
 * follow each answer, whereas the report gets a constant list. Replies come from `playServices`,
 * with a code of 500 for a refusal.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press } from '../../../jest/user';
import { useDisinfection } from '../stores/useDisinfection';
import type { DisinfectionCheckItem, DisinfectionWorksheet } from '../types';
import { ExamineDetail } from './ExamineDetail';

afterEach(() => {
  act(() => {
    useDisinfection.setState(useDisinfection.getInitialState());
  });
});

function Worksheets() {
  const sheets = useDisinfection((state) => state.disinfectionSheets);
  return <ExamineDetail sheetList={sheets} hasOperatePermission />;
}

const open = (disinfectionSheets: DisinfectionWorksheet[]) => {
  useDisinfection.setState({ disinfectionData: { id: 7 }, disinfectionSheets });
  openScreens({ Main: Worksheets }, [{ name: 'Main' }]);
};

/**
 * Each sheet has the same category ids, 1 and 2, so a selection kept by id alone would carry over
 * to the other sheet and fail the second case below.
 */
const sheetOf = (id: number, worksheetName: string): DisinfectionWorksheet => ({
  id,
  worksheetId: id,
  worksheetName,
  categories: [
    { worksheetCategoryId: 1, worksheetCategoryName: '后厨', items: [] },
    { worksheetCategoryId: 2, worksheetCategoryName: '前厅', items: [] },
  ],
});

test.each([
  ['that is shown already changes nothing', '鼠类检查', '后厨(0/0)'],
  ['that is another one shows all of it', '蟑螂检查', '全部'],
])('a tap on a worksheet %s', (_which, name, category) => {
  // The first sheet is the one shown at the start. With its "后厨" selected, a tap on the same sheet
  // keeps that category, and a tap on the other goes back to "全部".
  open([sheetOf(1, '鼠类检查'), sheetOf(2, '蟑螂检查')]);
  fireEvent.press(screen.getByRole('tab', { name: '后厨(0/0)' }));
  fireEvent.press(screen.getByRole('tab', { name }));
  expect(screen.getByText(`明细(${name})`)).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: category })).toBeSelected();
});

test.each(['重试', '合格'])(
  'a score that was refused shows, and its item is open until the service has taken it after "%s"',
  async (again) => {
    // Read at each request, so that switching it later lets the same item through.
    let isRefusing = true;
    const result = { scoringWorksheetId: 50, scoringItemCategoryId: 60, scoringItemCategoryFilledCount: 1 };
    playServices(() => (isRefusing ? { code: 500, message: '服务器繁忙' } : { code: 200, data: result }));
    const item: DisinfectionCheckItem = { id: 70, taskId: 7, itemType: 'JUDGE', scoreMax: 10 };
    const category = { worksheetCategoryId: 60, worksheetCategoryName: '卫生', itemCount: 1, items: [item] };
    open([{ id: 1, worksheetId: 50, categories: [{ ...category, filledCount: 0 }] }]);
    // Leaves just the unfilled items in view. The item therefore has to stay while its score is
    // refused, and to vanish once that is taken.
    fireEvent.press(screen.getByText('未填'));
    await press('合格');
    // The box for the remark appears with the refused score, but the counts stay at 0/1.
    expect(screen.getByText('情况说明')).toBeOnTheScreen();
    expect(screen.getByText('卫生(0/1)')).toBeOnTheScreen();
    expect(screen.getByText('0/1')).toBeOnTheScreen();
    isRefusing = false;
    // Both ways must send the score again: on an item that already shows as passed, "合格" calls
    // `scores.retry` instead of making a new change.
    await press(again);
    expect(screen.queryByText('合格')).toBeNull();
    expect(screen.getByText('卫生(1/1)')).toBeOnTheScreen();
  },
);

const scored: DisinfectionWorksheet[] = [
  {
    id: 1,
    worksheetId: 50,
    categories: [
      {
        worksheetCategoryId: 60,
        worksheetCategoryName: '卫生',
        itemCount: 1,
        filledCount: 1,
        items: [{ id: 72, taskId: 7, itemType: 'JUDGE', hasFillItem: true }],
      },
    ],
  },
];
/**
 * Takes the constant and not the store, where the refused score has left its mark by then.
 */
const Report = () => <ExamineDetail isDetail sheetList={scored} />;

test('a report counts an item as the service has it, whatever this phone could not save', async () => {
  playServices(() => ({ code: 500 }));
  open(scored);
  // The item was filled before, so the refusal lowers the form's count from 1/1 to 0/1, while the
  // report below still has 1/1.
  await press('合格');
  expect(screen.getByText('卫生(0/1)')).toBeOnTheScreen();
  screen.unmount();
  openScreens({ Main: Report }, [{ name: 'Main' }]);
  expect(screen.getByText('卫生(1/1)')).toBeOnTheScreen();
});
