/*
 * Plays the issue screens against a faked service, from loading a list to auditing an issue and
 * coming back. `playReport` keeps issues that an audit really changes, so a later load shows what
 * became of them; `openList` leaves the answers to the test. Most cases turn on timing: lost
 * replies, double taps, slow answers, or a list lying beneath another. The signed-in user and the
 * clock are set before each test, and the user is cleared after it.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { host as button } from '@/platform/hardwareBack/index.web';
// biome-ignore lint/style/noRestrictedImports: the audits open this form, which the schedule owns.
import { TaskFeedback } from '@/schedule/rectification/feedback/TaskFeedback';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, pull, settle } from '../../../jest/user';
import type { RectificationAudit } from '../disinfectionApi';
import { TaskTabEnum } from '../disinfectionEnums';
import { useRectification } from '../stores/useRectification';
import type { DisinfectionIssue } from '../types';
import { ReportRectification } from './ReportRectification';
import { TodoRectified } from './TodoRectified';

const pressFirst = (text: string) => press(screen.getAllByText(text)[0]);

beforeEach(() => {
  // The expected spans of days below are counted from this moment.
  jest.setSystemTime(new Date('2026-05-10T09:00:00'));
  // The id is text here and a number in `issue`; the tests rely on both being taken for the same
  // person.
  useAuth.setState({ user: { shUserId: '6' }, currentRole: { roleId: 1, roleCategory: '3' } });
});
afterEach(async () => {
  // Three seconds outlast the 2000 ms toasts of an audit, so none is left for the next test.
  await settle(3000);
  // Takes along what was loaded.
  act(() => useAuth.setState({ user: undefined }));
});

/**
 * By default the signed-in user has raised the issue and it waits for an audit, so its buttons are
 * offered.
 */
const issue = (id: number, more: Partial<DisinfectionIssue> = {}): DisinfectionIssue => ({
  id,
  createBy: 6,
  disinfectionType: 'FIRST_STRUCTURE',
  status: 'WAIT_AUDIT',
  worksheetItemName: `问题${id}`,
  ...more,
});

/** The issues of one report, which an audit settles; `isLost` drops the reply to it. */
const playReport = (issues: DisinfectionIssue[], { isLost = false } = {}) =>
  playServices(({ path, body }) => {
    if (path.endsWith('/listByReport')) return { code: 200, data: issues };
    // This also answers the search by which `findTaken` learns whether an audit without a reply
    // has arrived.
    if (path.endsWith('-page')) return { code: 200, data: { data: issues } };
    const { id, operateAction } = body as RectificationAudit;
    const audited = issues.find((each) => each.id === id);
    // A second audit of the same issue is refused, as is one of an issue that the test has moved
    // to another status.
    if (audited?.status !== 'WAIT_AUDIT') return { code: 500, message: '已审核' };
    // The audit becomes the last entry of the history, which is the one that `findTaken` compares.
    audited.processes = [{ operateAction }];
    audited.status = path.includes('pass') ? 'REFORMED' : 'WAIT_REFORM';
    // Thrown after the change: the audit has been recorded, though the app sees a network error.
    if (isLost) throw new TypeError('网络错误');
    return { code: 200 };
  });

const audits = (sent: SentRequest[]) => sent.filter(({ path }) => path.endsWith('Rectification'));

const openReport = async (taskId?: number, disinfectionType = 'FIRST_STRUCTURE') => {
  openScreens({ ReportRectification, OnlineReject: TaskFeedback, Main: '首页' }, [
    { name: 'Main' },
    { name: 'ReportRectification', params: { message: { taskId, shopId: '1001', disinfectionType } } },
  ]);
  await settle();
};

test('without a report there are no issues to load again', async () => {
  // There is an issue to serve, so the empty list of requests below shows that none was made.
  const sent = playReport([issue(1)]);
  await openReport();
  expect(screen.getByText('整改明细加载失败')).toBeOnTheScreen();
  expect(screen.queryByText('重新加载')).toBeNull();
  expect(sent).toEqual([]);
});

test('who has raised an issue passes it once, also when the reply is lost', async () => {
  // Issue 1 stands both under 待审核 and under 全部, and the lists are mounted together: hence two
  // buttons.
  const sent = playReport([issue(1), issue(2, { createBy: 7 })], { isLost: true });
  await openReport(11);
  // The colleague's issue offers nothing, in none of the lists.
  expect(screen.getAllByText('在线审核')).toHaveLength(2);

  const [button] = screen.getAllByText('在线审核');
  if (!button) throw new Error('no button');
  // Two taps with no wait between them; one dialog and one request may come of it.
  fireEvent.press(button);
  await press(button);
  await press('审核通过');
  // A pass from the dialog has no form values, so `images` falls back to an empty list.
  expect(audits(sent).map(({ body }) => body)).toEqual([{ operateAction: 'PASS_ONLINE', id: 1, images: [] }]);
  // What became of it stands in a list, which the service gives for a span of days.
  const days = { startDate: expect.any(String), endDate: expect.any(String) };
  expect(sent.find(({ path }) => path.endsWith('-page'))?.body).toMatchObject(days);
  expect(screen.getByText('审核通过成功')).toBeOnTheScreen();
  expect(screen.queryByText('在线审核')).toBeNull();
});

test('an issue that a colleague has settled offers no audit any more once one was refused', async () => {
  const issues = [issue(12)];
  playReport(issues);
  await openReport(16);
  // The service's issue changes after the page has loaded: the button is still there to press, but
  // the audit is refused, and the lists are then loaded again.
  Object.assign(issues[0] as object, { status: 'REFORMED' });
  await pressFirst('在线审核');
  await press('审核通过');
  expect(screen.getByText('审核通过失败，请稍后再试～')).toBeOnTheScreen();
  expect(screen.queryByText('在线审核')).toBeNull();
});

test('a rejection that fails keeps what was written', async () => {
  const issues = [issue(3)];
  const sent = playReport(issues);
  await openReport(12);
  await pressFirst('在线审核');
  await press('驳回');
  expect(navigation.getCurrentRoute()?.name).toBe('OnlineReject');
  fireEvent.changeText(screen.getByPlaceholderText('输入详细的情况说明，最多140字'), '照片看不清');

  // Any status but WAIT_AUDIT makes `playReport` refuse. `send` then throws before it reaches
  // `close`, which leaves the form open with its text.
  Object.assign(issues[0] as object, { status: 'EXPIRED' });
  await press('提交');
  expect(screen.getByText('审核驳回失败，请稍后再试～')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('照片看不清')).toBeOnTheScreen();
  Object.assign(issues[0] as object, { status: 'WAIT_AUDIT' });
  await press('提交');
  expect(audits(sent).at(-1)?.body).toMatchObject({ operateAction: 'REJECT_ONLINE', remark: '照片看不清' });
  // The form closes only now, once the second attempt has succeeded.
  expect(navigation.getCurrentRoute()?.name).toBe('ReportRectification');
});

test.each([
  ['is refused', 'refuse'],
  ['gets no reply either', 'lose'],
])(
  'a rejection that %s has failed when an earlier approval arrived without a reply',
  async (_case, reply) => {
    // Set by the pass and cleared by the test; in between every request fails, the search for the
    // lost audit included.
    let isDown = false;
    const held = issue(5);
    const sent = playServices(({ path }) => {
      if (path.includes('pass')) {
        Object.assign(held, { status: 'REFORMED', processes: [{ operateAction: 'PASS_ONLINE' }] });
        isDown = true;
      }
      if (isDown || (path.includes('reject') && reply === 'lose')) throw new TypeError('网络错误');
      if (path.endsWith('-page')) return { code: 200, data: { data: [held] } };
      // With 'refuse' the rejection falls through to the code 500; with 'lose' it has thrown
      // above.
      return path.endsWith('/listByReport') ? { code: 200, data: [held] } : { code: 500 };
    });
    await openReport(14);
    await pressFirst('在线审核');
    await press('审核通过');
    await settle(10_000);
    // While the service was down no list could learn of the pass, so the audit button is still
    // offered.
    isDown = false;
    await pressFirst('在线审核');
    await press('驳回');
    fireEvent.changeText(screen.getByPlaceholderText('输入详细的情况说明，最多140字'), '照片看不清');
    await press('提交');
    expect(audits(sent).at(-1)?.body).toMatchObject({ operateAction: 'REJECT_ONLINE' });
    // The history ends in PASS_ONLINE, so `findTaken` finds no REJECT_ONLINE: the earlier approval
    // must not be taken for this rejection.
    expect(screen.getByText('审核驳回失败，请稍后再试～')).toBeOnTheScreen();
  },
);

/**
 * `issues` answers the loads of the list, and `answer` everything else, such as audits and
 * feedback. Both are called per request, so a test can change its reply midway.
 */
const openList = async (issues: () => unknown, answer: () => unknown) => {
  playServices(({ path }) => (path.endsWith('-page-wait') ? issues() : answer()));
  openScreens({ RectificationFeedBack: TodoRectified, OnlineReject: TaskFeedback, TaskFeedback }, [
    { name: 'RectificationFeedBack' },
  ]);
  await settle();
};

test('an issue whose audit or answer is slow takes no second one from who has left the form', async () => {
  useAuth.setState({ currentRole: { roleId: 1, roleCategory: '2' } });
  const issues = [issue(6), issue(7, { status: 'WAIT_REFORM', disinfectionType: 'DAILY' })];
  // The second function gives a promise that never settles, so the audit and the feedback stay
  // under way to the end of the test.
  await openList(
    () => ({ code: 200, data: { data: issues } }),
    () => new Promise(() => {}),
  );
  const sendAndLeave = async () => {
    fireEvent.changeText(screen.getByPlaceholderText('输入详细的情况说明，最多140字'), '照片看不清');
    await press('提交');
    // Leaves the form while its request is still out; the list shows the issue with its old
    // buttons.
    act(() => navigation.goBack());
    await settle(500);
  };
  await pressFirst('在线审核');
  await press('驳回');
  await sendAndLeave();
  await pressFirst('整改');
  await sendAndLeave();
  // The slow online rejection also blocks the audit at the shop, because both keys begin with the
  // same text for issue 6. None of the three presses may open a form or a dialog.
  for (const text of ['在线审核', '到店审核', '整改']) await pressFirst(text);
  expect(navigation.getCurrentRoute()?.name).toBe('RectificationFeedBack');
  expect(screen.queryByText('审核通过')).toBeNull();
});

test('no issue can be pressed while an audit makes the others move up', async () => {
  let page: unknown = { code: 200, data: { data: [issue(8), issue(9)] } };
  let show = (_: unknown) => {};
  await openList(
    () => page,
    () => {
      // The promise's function runs at once, so `show` is the resolver before the audit gets its
      // reply, and the reload that follows waits on it.
      page = new Promise((resolve) => (show = resolve));
      return { code: 200 };
    },
  );
  await pressFirst('在线审核');
  await press('审核通过');
  // Issue 9 could still be audited, yet its button is gone too: the rows are hidden until the
  // reload is through.
  expect(screen.queryByText('在线审核')).toBeNull();
  show({ code: 200, data: { data: [issue(9)] } });
  await settle();
  expect(screen.getByText('在线审核')).toBeOnTheScreen();
  expect(screen.getByText('问题9')).toBeOnTheScreen();
});

test('an issue of today is listed in a list that has been open since yesterday', async () => {
  const sent = playServices(({ body }) => {
    // Both are ISO times in UTC, so comparing the text compares the times. Noon of 11 May lies
    // between the ends of the two days asked for.
    const isToday = (body as { endDate: string }).endDate > new Date('2026-05-11T12:00:00').toISOString();
    return { code: 200, data: { data: isToday ? [issue(12)] : [] } };
  });
  openScreens({ RectificationFeedBack: TodoRectified }, [{ name: 'RectificationFeedBack' }]);
  await settle();
  jest.setSystemTime(new Date('2026-05-11T09:00:00'));
  await pull();
  expect(screen.getByText('问题12')).toBeOnTheScreen();
  expect(screen.getByText('04/11-05/11')).toBeOnTheScreen();
  // The first pull has moved the span on to the new day. The second finds it up to date and must
  // cost a single request.
  const loads = sent.length;
  await pull();
  expect(sent).toHaveLength(loads + 1);
});

/**
 * The list as a tab holds it: with its own tab active it is shown but not alone, so it puts no
 * choices back when it goes.
 */
const OwnIssues = () => <TodoRectified activeTabKey={TaskTabEnum.待办整改} />;

test('the back button at an audit opens the form of the rejection, as a tap beside the question does', async () => {
  playReport([issue(11)]);
  await openReport(15);
  await pressFirst('在线审核');
  // Back closes the dialog unconfirmed, `ask` gives false, and `auditOnline` goes on to the
  // rejection.
  act(() => void button.press());
  await settle(500);
  expect(navigation.getCurrentRoute()?.name).toBe('OnlineReject');
});

test("the company's own issues are found as they were narrowed after a look at all issues", async () => {
  const sent = playServices(() => ({ code: 200, data: { data: [issue(10)] } }));
  openScreens({ Main: OwnIssues, RectificationFeedBack: TodoRectified }, [{ name: 'Main' }]);
  await settle();
  for (const text of ['筛选', '任务类型', '紧急消杀', '确定']) await press(text);
  // Empties the very array that the requests are recorded in, so that later checks see what
  // follows from here.
  sent.length = 0;
  act(() => navigation.navigate('RectificationFeedBack', { type: 'allIssue' }));
  await settle(500);
  // Both lists read this store. The one beneath is out of focus and must keep its old parameters,
  // so no '-page-wait' request may appear.
  act(() => useRectification.getState().setShopIds({ shopId: '1002', shopName: '人民广场店' }));
  await settle(500);
  expect(sent.filter(({ path }) => path.endsWith('-page-wait'))).toEqual([]);
  act(() => navigation.goBack());
  await settle(500);
  // Shop 1002 is gone because the upper list put the stores back as it unmounted. EXIGENCY has
  // lasted in the lower list, which stayed mounted.
  expect(sent.at(-1)?.body).toMatchObject({ pageType: 'wait', disinfectionType: 'EXIGENCY', shopIds: [] });
  await press('筛选');
  expect(screen.getByText('紧急消杀')).toBeOnTheScreen();
});

test('nobody audits a daily disinfection; its report opens with what is to be put right', async () => {
  playReport([issue(4, { status: 'WAIT_REFORM', disinfectionType: 'DAILY' })]);
  await openReport(13, 'DAILY');
  // Three tabs instead of four, with 待整改 now the first and selected.
  expect(screen.getAllByRole('tab').map((tab) => tab.props.accessibilityState.selected)).toEqual([
    true,
    false,
    false,
  ]);
  expect(screen.queryByText('待审核')).toBeNull();
});

test('issues across reports are those of the last month that wait for an audit, of all shops', async () => {
  // A choice left in the store from elsewhere, which opening the list has to drop.
  act(() => useRectification.getState().setShopIds({ shopId: '1009' }));
  const sent = playServices(() => ({ code: 200, data: { data: [] } }));
  openScreens({ RectificationFeedBack: TodoRectified }, [
    { name: 'RectificationFeedBack', params: { type: 'allIssueCorpPage' } },
  ]);
  await settle();
  // One request and no more: the list is mounted after the stores are reset, so nothing is asked
  // for with shop 1009.
  expect(sent).toHaveLength(1);
  expect(sent[0]).toMatchObject({
    path: '/qv-api/corp/disinfection/issue/corp-page',
    body: {
      status: 'WAIT_AUDIT',
      shopIds: [],
      startDate: new Date('2026-04-10T00:00:00').toISOString().replace('.000', ''),
      endDate: new Date('2026-05-10T23:59:59').toISOString().replace('.000', ''),
    },
  });
  await press('看我提交的');
  expect(sent.at(-1)?.body).toMatchObject({ disinfectionUserId: '6' });
  await press('待审核');
  await press(screen.getByLabelText('关闭'));
  // Closing the status takes it out of the request altogether, which asks for issues of every
  // status.
  expect(sent.at(-1)?.body).not.toHaveProperty('status');
  await press('筛选');
  fireEvent.changeText(screen.getByLabelText('问题项名称'), ' 蟑螂 ');
  await press('确定');
  // The words go out with their spaces, and the earlier choice of own issues is kept, since
  // `change` merges into the filter.
  expect(sent.at(-1)?.body).toMatchObject({ keyWord: ' 蟑螂 ', disinfectionUserId: '6' });
});
