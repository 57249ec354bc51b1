/*
 * Drives the rectification screen as a user would, with played services instead of real ones, and
 * checks the requests sent and the texts shown. `open` sets the role, mounts the screen with the
 * given rows and returns the log of requests, which `bodies` filters by path. Tests that depend on
 * timing hold a reply back in a promise and release it by hand, or slow the list through
 * `listDelay`. That variable is shared, so it is reset before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import dayjs from 'dayjs';
import { delay } from 'es-toolkit';
import type { RootParams } from '@/shell/routes/params';
import { useAuth } from '@/shell/stores/useAuth';
import { monthUntilNow } from '@/task/daySpan';
import type { RectificationListItem } from '@/task/issues/rectification';
import { submitStep } from '@/task/issues/submitStep';
import { navigation, openScreens } from '../../../../jest/screens';
import { playServices, type SentRequest } from '../../../../jest/services';
import { press, settle } from '../../../../jest/user';
import { toIssueQuery } from './issueQuery';
import { RectificationTaskScreen } from './RectificationTaskScreen';

const list = '/jx-api/common/issueTaskCenter';
let listDelay = 0;
const ahead = dayjs().add(1, 'day').toISOString();
const issue = (id: number, more: Partial<RectificationListItem> = {}): RectificationListItem => ({
  id,
  status: 'AUDITING',
  expiredTime: ahead,
  worksheetItemContent: `第${id}项`,
  studyStatus: 'NO_STUDY',
  process: [{ operateAction: 'CREATED' }],
  ...more,
});

/**
 * The list and the shop list are answered here; every other request goes to `answer`, which by
 * default accepts it. The rows stay the same on each reload, so a card does not change its status
 * after a step.
 */
const open = async (
  roleCategory: string,
  rows: RectificationListItem[],
  answer: (request: SentRequest) => unknown = () => ({ code: 200, data: true }),
) => {
  useAuth.setState({ currentRole: { roleId: 1, roleName: '', roleCategory } as never });
  const sent = playServices(async (request) => {
    if (request.path === list) {
      await delay(listDelay);
      return { code: 200, data: { data: rows, total: rows.length } };
    }
    return request.path.endsWith('getShopList') ? { code: 200, data: [] } : answer(request);
  });
  openScreens({ RectificationTask: RectificationTaskScreen, Main: '首页' }, [
    { name: 'RectificationTask' as keyof RootParams, params: { taskSubType: 'VIDEO' } },
  ]);
  await settle(100);
  return sent;
};
const bodies = (sent: SentRequest[], path: string) =>
  sent.filter((request) => request.path === path).map(({ body }) => body);

beforeEach(() => {
  listDelay = 0;
  jest.spyOn(console, 'log').mockImplementation();
});
// Lets outstanding timers run out, such as a delayed list reply, so that they do not fire during
// the next test.
afterEach(async () => {
  await jest.runAllTimersAsync();
});

test('whole days are asked for once some were picked, and none when they were cleared', () => {
  // Months count from zero, so this is noon on 2 May, local time. Picking noon to noon must ask
  // for 00:00:00 to 23:59:59 of that day, written in UTC without milliseconds.
  const noon = new Date(2025, 4, 2, 12);
  const utc = (date: Date) => `${date.toISOString().slice(0, 19)}Z`;
  const day = { beginDate: utc(new Date(2025, 4, 2)), endDate: utc(new Date(2025, 4, 2, 23, 59, 59)) };
  expect(toIssueQuery({}, [noon, noon])).toMatchObject(day);
  // `undefined` stands for a cleared range and gives empty dates, unlike `null`, which means that
  // none was picked yet.
  expect(toIssueQuery({}, undefined)).toMatchObject({ beginDate: '', endDate: '' });
  // The range for `null` ends at the present, so the clock is set to make both calls of
  // monthUntilNow agree.
  jest.setSystemTime(noon);
  expect(toIssueQuery({}, null)).toMatchObject({ endDate: utc(monthUntilNow()[1]) });
  const chosen = { shopIds: '8', custom: { taskSubType: 'NORMAL' } };
  expect(toIssueQuery(chosen, null, { taskSubType: 'VIDEO', flag: 'onlyMeSubmitted' })).toMatchObject({
    taskSubType: 'VIDEO',
    shopIds: ['8'],
    onlyMeSubmitted: true,
  });
});

test('an issue without most of its record stands among the others', async () => {
  // getByText fails on several matches, so exactly one card, this one, may lack a deadline.
  // Finding the third item shows that the nulls did not break the rows after it.
  const bare = { id: 2, process: null, accentedTermTags: null, issueResources: null } as never;
  const sent = await open('3', [issue(1), bare, issue(3, { issueResources: [{ url: 'u' }] })]);
  expect(screen.getByText('截止-')).toBeOnTheScreen();
  expect(screen.getByText('第3项')).toBeOnTheScreen();
  expect(bodies(sent, list)[0]).toMatchObject({ taskSubType: 'VIDEO', taskStatus: 'AUDITING', pageSize: 5 });
});

// Columns are the role, the status, whether the issue is a loop, and the expected buttons. Role 1
// decides on an answer and can stop a loop, role 2 answers or takes the answer back, and role 3
// gets no button.
test.each([
  ['2', 'AUDITING', false, ['撤回']],
  ['2', 'WAITING_START', true, ['整改']],
  ['1', 'AUDITING', false, ['驳回', '审核通过']],
  ['1', 'AUDITING', true, ['驳回', '审核通过', '中止整改']],
  ['1', 'WAITING_START', true, ['中止整改']],
  ['1', 'COMPLETED', true, []],
  ['3', 'AUDITING', true, []],
] as const)('role %s may do its part with an issue that is %s', async (role, status, isLoop, expected) => {
  await open(role, [issue(1, { status, efficientLoopTaskFlag: isLoop })]);
  // The filter keeps this order, so the expected buttons above have to be listed in it as well.
  const names = ['撤回', '整改', '驳回', '审核通过', '中止整改'];
  expect(names.filter((name) => screen.queryByText(name))).toEqual([...expected]);
});

test('two taps approve once; the user is told at once, and the list follows', async () => {
  const sent = await open('1', [issue(1)]);
  const before = bodies(sent, list).length;
  await press('审核通过');
  await press(screen.getAllByText('审核通过')[0]);
  // Slows the reload that follows the approval; the notice must not wait for it.
  listDelay = 2000;
  await press('确定');
  expect(bodies(sent, '/jx-api/common/issue/passRectification')).toEqual([{ id: 1 }]);
  expect(bodies(sent, list).length).toBeGreaterThan(before);
  // One is the button still on the card, the other the notice of success.
  expect(screen.getAllByText('审核通过')).toHaveLength(2);
  expect(screen.queryByText('确定')).toBeNull();
  await press(screen.getAllByText('审核通过')[0]);
  expect(screen.queryByText('是否确定审核通过？')).toBeNull();
});

// The approval itself fails on the network, and the issue's record is then read. A last history
// entry of AUDITED proves that the step was taken; FEED_BACK means that it was not.
test.each([
  ['arrived', 'AUDITED', '审核通过', '网络连接失败，请稍后重试'],
  ['did not arrive', 'FEED_BACK', '网络连接失败，请稍后重试', '审核通过'],
])(
  'of an approval without a reply, the user is told only that it %s',
  async (_, operateAction, told, untold) => {
    await open('1', [issue(31)], ({ path }) => {
      if (path.endsWith('passRectification')) throw new TypeError('Network request failed');
      return { code: 200, data: issue(31, { process: [{ operateAction }] }) };
    });
    // What stands on the card.
    const before = screen.queryAllByText(told).length;
    // The card's button has the same words as the success notice, so counts are compared instead
    // of mere presence: in the first case 审核通过 goes from one to two.
    const others = screen.queryAllByText(untold).length;
    await press(screen.getAllByText('审核通过')[0]);
    await press('确定');
    expect(screen.getAllByText(told)).toHaveLength(before + 1);
    expect(screen.queryAllByText(untold)).toHaveLength(others);
  },
);

test('an issue takes no second step while a slow one is under way', async () => {
  await open('1', [issue(2)]);
  // Replaced by the promise's own resolve once the step is sent; calling it later ends the step.
  let answer = (_: unknown) => {};
  let step: Promise<unknown> | undefined;
  act(() => {
    // A rejection started outside the card must block an approval on it, because both concern
    // issue 2.
    step = submitStep(2, 'REJECTED', () => new Promise((resolve) => (answer = resolve)));
  });
  await press(screen.getAllByText('审核通过')[0]);
  expect(screen.queryByText('是否确定审核通过？')).toBeNull();
  // Waiting for the step inside `act` lets the card render its end before the next press.
  await act(async () => {
    answer(true);
    await step;
  });
  await press(screen.getAllByText('审核通过')[0]);
  expect(screen.getByText('是否确定审核通过？')).toBeOnTheScreen();
});

test('a decision that is refused brings the issue as it stands by now', async () => {
  const sent = await open('1', [issue(1)], () => ({ code: 500, msg: '已审核' }));
  const before = bodies(sent, list).length;
  await press(screen.getAllByText('审核通过')[0]);
  await press('确定');
  expect(bodies(sent, list).length).toBeGreaterThan(before);
});

// The deadline passed an hour ago, so pressing gives a notice, with neither a question nor a
// request.
test('an answer can no longer be taken back after the deadline', async () => {
  const sent = await open('2', [issue(1, { expiredTime: dayjs().subtract(1, 'hour').toISOString() })]);
  await press('撤回');
  expect(screen.getByText('当前超过任务结束时间无法撤回')).toBeOnTheScreen();
  expect(screen.queryByText('是否确定撤回？')).toBeNull();
  expect(bodies(sent, '/jx-api/shop/issue/revocationRectification')).toEqual([]);
});

test('why a loop is stopped is not asked again once the login has ended', async () => {
  let answer = (_: object) => {};
  await open(
    '1',
    [issue(1, { efficientLoopTaskFlag: true })],
    () => new Promise<object>((resolve) => (answer = resolve)),
  );
  await press('中止整改');
  fireEvent.changeText(screen.getByPlaceholderText('请输入中止说明'), '门店已装修');
  await press('确定');
  // Changes the login while the request is open, so the refusal arrives for a session that is over
  // and must not open the sheet again.
  act(() => useAuth.setState({ token: 'next' }));
  answer({ code: 500, msg: '忙' });
  await settle(600);
  expect(screen.queryByPlaceholderText('请输入中止说明')).toBeNull();
});

test('why a loop is stopped stays written when the service refuses', async () => {
  const sent = await open('1', [issue(1, { efficientLoopTaskFlag: true })], () => ({ code: 500, msg: '忙' }));
  await press('中止整改');
  await press('确定');
  // getAllByText does not look at placeholders, so this finds the complaint about the empty field.
  // The single request checked below shows that the empty press sent nothing.
  expect(screen.getAllByText('请输入中止说明').length).toBeGreaterThan(0);
  fireEvent.changeText(screen.getByPlaceholderText('请输入中止说明'), '门店已装修');
  await press('确定');
  expect(bodies(sent, '/jx-api/common/loop/issue/task/close')).toEqual([{ taskId: 1, remark: '门店已装修' }]);
  expect(screen.getByPlaceholderText('请输入中止说明').props.value).toBe('门店已装修');
});

// A refusal that arrives on another screen must not open the sheet there, yet the written text has
// to be kept for the next press on the issue.
test('why a loop is stopped is asked again only where the user has said it', async () => {
  let answer = (_: object) => {};
  await open(
    '1',
    [issue(21, { efficientLoopTaskFlag: true })],
    () => new Promise<object>((resolve) => (answer = resolve)),
  );
  await press('中止整改');
  fireEvent.changeText(screen.getByPlaceholderText('请输入中止说明'), '门店已装修');
  await press('确定');
  act(() => navigation.navigate('Main' as never));
  answer({ code: 500, msg: '忙' });
  await settle(600);
  expect(screen.queryByPlaceholderText('请输入中止说明')).toBeNull();
  act(() => navigation.goBack());
  await settle(600);
  await press('中止整改');
  expect(screen.getByPlaceholderText('请输入中止说明').props.value).toBe('门店已装修');
});

test('studies that come late do not open over another screen', async () => {
  let answer = (_: object) => {};
  await open(
    '1',
    [issue(1, { studyStatus: 'WAITING_COMPLETE' })],
    () => new Promise<object>((resolve) => (answer = resolve)),
  );
  await press('学习项');
  act(() => navigation.navigate('Main' as never));
  answer({ code: 200, data: [{ nickname: '甲', status: 'COMPLETED' }] });
  await settle(600);
  // Hidden elements are included so that a popup opened on the covered screen would be found too.
  expect(screen.queryByText('甲', { includeHiddenElements: true })).toBeNull();
});

test('the studies of the issue that was pressed last are shown', async () => {
  // Holds the open replies by issue id, so they can be released in the opposite order of the
  // presses.
  const answers: Record<string, (answer: object) => void> = {};
  const rows = [1, 2].map((id) => issue(id, { studyStatus: 'WAITING_COMPLETE' }));
  await open(
    '1',
    rows,
    ({ query }) => new Promise<object>((resolve) => (answers[String(query.id)] = resolve)),
  );
  await press(screen.getAllByText('学习项')[0]);
  await press(screen.getAllByText('学习项')[1]);
  const staff = (nickname: string, status = 'WAITING_COMPLETE') => ({ nickname, status });
  answers['2']?.({ code: 200, data: [staff('乙', 'COMPLETED'), staff('丙'), staff('丁'), staff('戊')] });
  await settle(600);
  // The reply for the first press comes last and has to be dropped. The 25% is one finished study
  // out of the four of issue 2.
  answers['1']?.({ code: 200, data: [staff('甲')] });
  await settle(600);
  expect(screen.getByText('乙')).toBeOnTheScreen();
  expect(screen.getByText('25%')).toBeOnTheScreen();
  expect(screen.queryByText('甲')).toBeNull();
});
