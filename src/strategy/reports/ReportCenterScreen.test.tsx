/*
 * Runs the report centre and the patrol detail screen together against a stubbed service and
 * checks that confirming a report shows its new state in the list. keepReport holds the state of
 * one report and builds the list, the base info and the confirmation from it. A test's `confirm`
 * callback moves that state with `become`, then replies or throws. The tests set up the service
 * before openPatrols, which mounts both screens and presses the patrol tab.
 */
import { act, screen } from '@testing-library/react-native';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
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
  // Pending timers run out before the login is reset, so that what they set off does not run
  // against the state of the next test.
  await jest.runAllTimersAsync();
  act(resetLogin);
});

type Become = (reportStatus: string, taskStatus?: string) => void;

/** A service with one patrol report that awaits its confirmation; `confirm` is what happens when that is sent. */
const keepReport = (confirm: (become: Become) => unknown) => {
  // Kept outside the handler, so that a list or base-info request made after `become` is answered
  // with the new state.
  let status = { taskStatus: 'COMPLETED', reportStatus: 'WAITING_CONFIRM' };
  return playServices(({ path }) => {
    const answer = (result: unknown) => ({ code: 200, result });
    const report = { taskId: 7, baseTaskId: 7, taskName: '到店巡检', ...status };
    if (path.endsWith('report/list')) return answer({ data: [report] });
    if (path.endsWith('base-info')) return answer(report);
    if (path.endsWith('worksheet/items')) return answer({ data: [{ id: 1, type: 'PATROL', data: [] }] });
    if (path.endsWith('confirm')) {
      // The task status falls back to COMPLETED, so a case names it just where the task itself has
      // moved, as with RUNNING for a report taken back.
      return confirm((reportStatus, taskStatus = 'COMPLETED') => {
        status = { taskStatus, reportStatus };
      });
    }
    return answer(null);
  });
};

const openPatrols = async () => {
  openScreens({ ReportCenter: ReportCenterScreen, PatrolTaskDetailStrategy: TaskDetailStrategy }, [
    { name: 'ReportCenter' },
  ]);
  await settle(500);
  await press('巡检');
};

// In these cases the service's state changes although no reply reports success. What the screens
// show afterwards must therefore come from reading the report again, not from the reply.
test.each<[string, (become: Become) => unknown, string, string]>([
  [
    'whose reply is lost',
    (become) => {
      become('CONFIRMED');
      throw new Error('no network');
    },
    'ReportCenter',
    '已确认',
  ],
  [
    'that a colleague has given before',
    (become) => {
      become('CONFIRMED');
      return { code: 500, msg: '报告已确认' };
    },
    'PatrolTaskDetailStrategy',
    '已确认',
  ],
  [
    'of a report that was taken back',
    (become) => {
      become('WAITING_SUBMIT', 'RUNNING');
      return { code: 500, msg: '报告已撤回' };
    },
    'ReportCenter',
    '待提交',
  ],
])('a confirmation %s shows in the report and in the list', async (_, confirm, left, status) => {
  const sent = keepReport(confirm);
  await openPatrols();
  await press('待确认');
  await press('确认报告');
  expect(navigation.getCurrentRoute()?.name).toBe(left);
  expect(screen.queryByText('确认报告')).toBeNull();
  // Where the detail stays on top, the list lies hidden behind it, hence the hidden elements.
  // getByText also fails when more than one element matches.
  expect(screen.getByText(status, { includeHiddenElements: true })).toBeTruthy();
  // Exactly one confirmation goes out: a lost or refused one must not be sent again.
  expect(sent.filter(({ path }) => path.endsWith('confirm'))).toHaveLength(1);
});

test('a confirmation of a report that a notification has opened shows in the list', async () => {
  keepReport((become) => {
    become('CONFIRMED');
    return { code: 200 };
  });
  await openPatrols();
  // Passes the task alone, without the isReportRefresh and refreshQueryKey that a press in the
  // list adds, so the list must follow without them.
  act(() => navigation.navigate('PatrolTaskDetailStrategy', { taskId: 7 }));
  await settle(500);
  await press('确认报告');
  expect(navigation.getCurrentRoute()?.name).toBe('ReportCenter');
  expect(screen.getByText('已确认')).toBeTruthy();
});
