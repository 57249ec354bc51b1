import { act, screen } from '@testing-library/react-native';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { TaskDetailStrategy } from '../detail/TaskDetailStrategy';
import { ReportCenterScreen } from './ReportCenterScreen';

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation();
  useAuth.setState({ user: { shUserId: 1 }, currentRole: { roleCategory: '2' } as never });
});
afterEach(async () => {
  act(() => hideToast());
  await jest.runAllTimersAsync();
  act(resetLogin);
});

/** A service with one patrol report that awaits its confirmation; `confirm` is what happens when that is sent. */
const keepReport = (confirm: (take: () => void) => unknown) => {
  let reportStatus = 'WAITING_CONFIRM';
  return playServices(({ path }) => {
    const answer = (result: unknown) => ({ code: 200, result });
    const report = { taskId: 7, baseTaskId: 7, taskName: '到店巡检', taskStatus: 'COMPLETED', reportStatus };
    if (path.endsWith('report/list')) return answer({ data: [report] });
    if (path.endsWith('base-info')) return answer(report);
    if (path.endsWith('worksheet/items')) return answer({ data: [{ id: 1, type: 'PATROL', data: [] }] });
    if (path.endsWith('confirm')) {
      return confirm(() => {
        reportStatus = 'CONFIRMED';
      });
    }
    return answer(null);
  });
};

test.each<[string, (take: () => void) => unknown, string]>([
  [
    'whose reply is lost',
    (take) => {
      take();
      throw new Error('no network');
    },
    'ReportCenter',
  ],
  [
    'that a colleague has given before',
    (take) => {
      take();
      return { code: 500, msg: '报告已确认' };
    },
    'PatrolTaskDetailStrategy',
  ],
])('a confirmation %s shows in the report and in the list', async (_, confirm, left) => {
  const sent = keepReport(confirm);
  openScreens({ ReportCenter: ReportCenterScreen, PatrolTaskDetailStrategy: TaskDetailStrategy }, [
    { name: 'ReportCenter' },
  ]);
  await settle(500);
  await press('巡检');
  await press('待确认');
  await press('确认报告');
  expect(navigation.getCurrentRoute()?.name).toBe(left);
  expect(screen.queryByText('确认报告')).toBeNull();
  expect(screen.getByText('已确认', { includeHiddenElements: true })).toBeTruthy();
  expect(sent.filter(({ path }) => path.endsWith('confirm'))).toHaveLength(1);
});
