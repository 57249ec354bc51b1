import { act, fireEvent, screen } from '@testing-library/react-native';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';
import { openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/signing';
import { useDisinfection } from '../stores/useDisinfection';
import type { DisinfectionCheckItem } from '../types';
import { ExamineDetail } from './ExamineDetail';

function Content() {
  const sheets = useDisinfection((state) => state.disinfectionSheets);
  return <ExamineDetail sheetList={sheets} hasOperatePermission />;
}

const open = (items: DisinfectionCheckItem[]) => {
  const category = { worksheetCategoryId: 60, worksheetCategoryName: '卫生', itemCount: items.length, items };
  useDisinfection.setState({
    disinfectionData: { id: 7 },
    disinfectionSheets: [{ id: 1, worksheetId: 50, categories: [{ ...category, filledCount: 0 }] }],
  });
  openScreens({ Main: Content }, [{ name: 'Main' }]);
};

beforeEach(() => jest.useFakeTimers());
afterEach(() => {
  act(() => {
    useDisinfection.setState(useDisinfection.getInitialState());
    hideToast();
  });
  jest.useRealTimers();
});

test('a score that was refused shows, and its item is open until the service has taken it', async () => {
  let isRefusing = true;
  const result = { scoringWorksheetId: 50, scoringItemCategoryId: 60, scoringItemCategoryFilledCount: 1 };
  playServices(() => (isRefusing ? { code: 500, message: '服务器繁忙' } : { code: 200, data: result }));
  open([{ id: 70, taskId: 7, itemType: 'JUDGE', scoreMax: 10 }]);
  fireEvent.press(screen.getByText('未填'));
  await press('合格');
  await settle(500);
  expect(screen.getByText('情况说明')).toBeOnTheScreen();
  expect(screen.getByText('卫生(0/1)')).toBeOnTheScreen();
  expect(screen.getByText('0/1')).toBeOnTheScreen();
  isRefusing = false;
  await press('重试');
  await settle(500);
  expect(screen.queryByText('合格')).toBeNull();
  expect(screen.getByText('卫生(1/1)')).toBeOnTheScreen();
});
