import { fireEvent, screen } from '@testing-library/react-native';
import { openScreens } from '../../../jest/screens';
import type { DisinfectionWorksheet } from '../types';
import { ExamineDetail } from './ExamineDetail';

const sheetOf = (id: number, worksheetName: string): DisinfectionWorksheet => ({
  id,
  worksheetId: id,
  worksheetName,
  categories: [
    { worksheetCategoryId: 1, worksheetCategoryName: '后厨', items: [] },
    { worksheetCategoryId: 2, worksheetCategoryName: '前厅', items: [] },
  ],
});
const sheets = [sheetOf(1, '鼠类检查'), sheetOf(2, '蟑螂检查')];

const Worksheets = () => <ExamineDetail sheetList={sheets} />;

test.each([
  ['that is shown already changes nothing', '鼠类检查', '后厨(0/0)'],
  ['that is another one shows all of it', '蟑螂检查', '全部'],
])('a tap on a worksheet %s', (_which, name, category) => {
  openScreens({ Main: Worksheets }, [{ name: 'Main' }]);
  fireEvent.press(screen.getByRole('tab', { name: '后厨(0/0)' }));
  fireEvent.press(screen.getByRole('tab', { name }));
  expect(screen.getByText(`明细(${name})`)).toBeOnTheScreen();
  expect(screen.getByRole('tab', { name: category })).toBeSelected();
});
