/*
 * Runs the report centre against played services, with the clock set by hand, and checks when the
 * list is loaded and for which days. `play` answers the requests and returns the list of those
 * sent, which the tests count and compare; `open` must follow it, because the first load starts
 * there.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices } from '../../../jest/services';
import { press, pull, settle } from '../../../jest/user';
import { ReportRectification } from '../issues/ReportRectification';
import { Home } from './Home';

beforeEach(() => {
  // The expected ranges hang on this date: the standard week is 05/14 - 05/20.
  jest.setSystemTime(new Date('2026-05-20T09:00:00'));
  useAuth.setState({
    user: { shUserId: '6' },
    currentRole: { roleId: 1, roleCategory: '3' },
    currentPrivilege: ['$app$disinfection$report'],
  });
});
afterEach(async () => {
  await settle(3000);
});

/** A report with one issue, which waits until it is audited. */
const play = () => {
  // Shared by the answers below: once the audit has passed, both the list of issues and the next
  // load of the reports tell of it.
  let waitAuditCount = 1;
  const report = { id: 7, disinfectionType: 'FIRST_STRUCTURE', hasOperatePermission: true };
  return playServices(({ path, body }) => {
    if (path.endsWith('/listByReport')) {
      const status = waitAuditCount ? 'WAIT_AUDIT' : 'REFORMED';
      return { code: 200, data: [{ id: 1, createBy: 6, status }] };
    }
    if (path.endsWith('/passRectification')) {
      waitAuditCount = 0;
      return { code: 200 };
    }
    // Any other path is taken for a paged list, so its body must have a `pageNo`. The second page
    // is empty, which ends the list.
    const { pageNo } = body as { pageNo: number };
    return { code: 200, data: { data: pageNo === 1 ? [{ ...report, waitAuditCount }] : [] } };
  });
};

const open = async () => {
  openScreens({ Main: Home, ReportRectification }, [{ name: 'Main' }]);
  await settle();
};

test('a report no longer asks for the audit that was made', async () => {
  play();
  await open();
  expect(screen.getByText('1个问题待审核')).toBeOnTheScreen();
  await press('去审核');
  await press(screen.getAllByText('在线审核')[0]);
  await press('审核通过');
  act(() => navigation.goBack());
  await settle(500);
  expect(screen.getByText('报告中心')).toBeOnTheScreen();
  // Holds only if the list was loaded again on the way back, as the count of 0 comes with the new
  // answer.
  expect(screen.queryByText(/待审核/)).toBeNull();
});

test('the reports are loaded again on the way back to them, and by choices that change nothing', async () => {
  const sent = play();
  await open();
  const requests = () => sent.filter(({ path }) => path.endsWith('/report/app-page')).length;
  // One load for opening; the return makes it 2, confirming an untouched panel 3, resetting it 4.
  expect(requests()).toBe(1);
  act(() => navigation.navigate('ReportRectification', { taskId: 7 }));
  await settle(500);
  act(() => navigation.goBack());
  await settle(500);
  expect(requests()).toBe(2);
  await press('筛选');
  await press('确定');
  expect(requests()).toBe(3);
  await press('筛选');
  await press('重置');
  expect(requests()).toBe(4);
});

test('a calendar that is confirmed without a choice means today', async () => {
  play();
  await open();
  await press('05/14 - 05/20');
  await press('确认');
  expect(screen.getByText('05/20 - 05/20')).toBeOnTheScreen();
});

test('days that nobody chose go on to today with each load but that of a further page', async () => {
  const sent = play();
  await open();
  // Five minutes past midnight, so today has moved on while the first page still stands for the
  // old week.
  jest.setSystemTime(new Date('2026-05-21T00:05:00'));
  fireEvent(screen.getByText('1个问题待审核'), 'endReached');
  await settle();
  // A further page must ask for the same days as the first, or the two would not fit together.
  expect(sent.at(-1)?.body).toEqual({ ...(sent[0]?.body as object), pageNo: 2 });
  expect(screen.getByText('05/14 - 05/20')).toBeOnTheScreen();
  await pull();
  // The end of the local day in UTC, to the second, as the request carries it.
  const today = { reportCreateTimeEnd: new Date('2026-05-21T23:59:59').toISOString().replace('.000', '') };
  expect(sent.map(({ body }) => body)).toContainEqual(expect.objectContaining(today));

  // Pulling has moved the untouched week on by a day. From here on the days are chosen, so the
  // pull on 05/22 must leave 05/11 - 05/21 alone.
  await press('05/15 - 05/21');
  await press('11');
  await press('确认');
  jest.setSystemTime(new Date('2026-05-22T09:00:00'));
  await pull();
  expect(screen.getByText('05/11 - 05/21')).toBeOnTheScreen();
});

test('a first day alone means all days since', async () => {
  const sent = play();
  await open();
  await press('05/14 - 05/20');
  await press('11');
  await press('确认');
  expect(screen.getByText('05/11 - 05/20')).toBeOnTheScreen();
  const utc = (time: string) => new Date(time).toISOString().replace('.000', '');
  expect(sent.at(-1)?.body).toMatchObject({
    reportCreateTimeStart: utc('2026-05-11T00:00:00'),
    reportCreateTimeEnd: utc('2026-05-20T23:59:59'),
  });
});
