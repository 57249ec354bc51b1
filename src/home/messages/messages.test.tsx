/*
 * Plays the services behind NoticeScreen, presses rows by their text, and then looks at the
 * navigation state, the requests sent and what is on screen. The first tests concern the user's
 * own messages and share playMessages, whose late count opens a gap in which a second press or a
 * change of screen can fall. The later ones concern announcements, in the newer list behind a tab
 * and in the older one that stands alone; they play their own answers.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { delay } from 'es-toolkit';
import { queryClient } from '@/shell/queryClient';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../../jest/screens';
import { playServices, type SentRequest } from '../../../jest/services';
import { press, settle } from '../../../jest/user';
import { NoticeScreen } from './NoticeScreen';

beforeEach(() => {
  jest.setSystemTime(new Date('2027-01-02T09:00:00'));
  useAuth.setState({ currentShopInfo: { shopId: '1001' }, currentRole: { roleId: 1, roleCategory: '2' } });
});
// The query client outlives a test, so answers cached by one would otherwise be shown in the next.
afterEach(() => {
  queryClient.clear();
});

/**
 * Notice is the one real screen. The others are given as a mere text, enough to check which route
 * was opened and with what parameters.
 */
const open = (isGrayUser: boolean) =>
  openScreens(
    { Notice: NoticeScreen, NoticeDetail: '公告内容', ReportCenter: '报告中心', Organization: '组织架构' },
    [{ name: 'Notice', params: { isGrayUser } }],
  );

const paths = (sent: SentRequest[], part: string) => sent.filter(({ path }) => path.includes(part));

/**
 * One message has no link and one has no `randomId`; the other two can be both noted as read and
 * followed.
 */
const messages = [
  { randomId: 'a', title: '报告待确认', url: 'ReportCenter?tab=1' },
  { randomId: 'b', title: '停电通知' },
  { randomId: 'c', title: '新同事', url: 'Organization' },
  { title: '无编号', url: 'ReportCenter' },
];

/** The messages of a user, whose count follows what was read after `patience` milliseconds. */
const playMessages = (patience = 0, isReplyLost = false) => {
  // The ids noted as read so far. Both the list and the count are answered from it, so they agree
  // with each other.
  const read = new Set<unknown>();
  return playServices(async ({ path, body }) => {
    if (path.endsWith('/list')) {
      return {
        code: 200,
        data: messages.map((message) => ({ ...message, read: read.has(message.randomId) })),
      };
    }
    if (path.endsWith('/count')) {
      // The count asked for at opening comes at once, as nothing is read yet; the wait begins with
      // the first message read.
      if (read.size) await delay(patience);
      // Three messages carry an id; with one of them read the answer is 2.
      return { code: 200, data: 3 - read.size };
    }
    // The id is kept before the error is thrown: the service has done its work though the caller
    // sees a failure.
    read.add((body as { id: string }).id);
    if (isReplyLost) throw new TypeError('Failed to fetch');
    return { code: 200 };
  });
};

test('a message is marked read and leads where its link says, however often it is pressed', async () => {
  const sent = playMessages(2000);
  open(true);
  await settle();
  expect(screen.getByText('您有 3 条未读消息')).toBeOnTheScreen();

  // Without an id there is nothing to note: the read requests expected below hold 'a' alone.
  fireEvent.press(screen.getByText('无编号'));
  // The count takes 2000 ms, so the second press, after 1000, falls while the first is still under
  // way.
  await press('报告待确认', 1000);
  await press('报告待确认', 2500);
  expect(paths(sent, '/read').map(({ body }) => body)).toEqual([{ id: 'a' }]);
  // The second count follows the note that the message was read.
  const calls = jest.mocked(fetch).mock.calls.map(([input]) => (input as Request).url.split('/').at(-1));
  // Two calls were made before the message was noted. The second press adds no further 'read'.
  expect(calls.slice(2)).toEqual(['read', 'count']);
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'ReportCenter', params: { tab: '1' } });
  // Notice and one ReportCenter: the repeated press has not opened the report twice.
  expect(navigation.getState()?.routes).toHaveLength(2);
});

test('the message that was pressed last is the one that opens', async () => {
  const sent = playMessages(2000);
  open(true);
  await settle();
  await press('报告待确认', 1000);
  await press('新同事', 5000);
  // ReportCenter is missing from the stack although its message was pressed first and, as the next
  // line shows, was noted as read too.
  expect(navigation.getState()?.routes.map(({ name }) => name)).toEqual(['Notice', 'Organization']);
  expect(paths(sent, '/read')).toHaveLength(2);
});

test('a message opens nothing over the screen to which the user has gone meanwhile', async () => {
  playMessages(2000);
  open(true);
  await settle();
  await press('报告待确认', 1000);
  // The user leaves 1000 ms after the press, before the count is in. The 3000 ms that follow let
  // it arrive, and the screen must still not change.
  act(() => navigation.navigate('Organization'));
  await settle(3000);
  expect(navigation.getCurrentRoute()?.name).toBe('Organization');
});

// In both runs the service has noted the message, so the count must fall from 3 to 2 even when the
// reply is an error.
test.each([false, true])(
  'a message that only informs is read where it stands (reply lost: %s)',
  async (isReplyLost) => {
    const sent = playMessages(0, isReplyLost);
    open(true);
    await settle();
    await press('停电通知', 10);
    expect(screen.getByText('您有 2 条未读消息')).toBeOnTheScreen();
    // Once at opening and once after the press.
    expect(paths(sent, '/list')).toHaveLength(2);
  },
);

test('a count that never comes keeps no message from opening', async () => {
  // The count takes a minute while the presses wait 3000 ms each, so the report can only have
  // opened without it.
  playMessages(60_000);
  open(true);
  await settle();
  for (const title of ['停电通知', '报告待确认']) {
    await press(title, 3000);
  }
  expect(navigation.getCurrentRoute()?.name).toBe('ReportCenter');
});

test('announcements stand in their order, and open once they are noted as read', async () => {
  // Switched in the middle of the test, so that the same row is first refused and then accepted.
  let isRefused = true;
  const sent = playServices(({ path }) => {
    if (path.endsWith('/record')) return isRefused ? { code: 500, message: '服务繁忙' } : { code: 200 };
    if (!path.endsWith('/user/query')) return { code: 200, data: [] };
    // Sent out of order on purpose: the row without `sort` is expected first, then 1, then 3.
    const rows = [
      { id: 1, title: '第三', sort: 3 },
      { id: 2, title: '第一' },
      { id: 3, title: '第二', sort: 1, read: true },
    ];
    return { code: 200, data: { data: rows } };
  });
  open(true);
  await settle();
  await press('公告');
  expect(screen.getAllByText(/^第/).map(({ props }) => props.children)).toEqual(['第一', '第二', '第三']);
  expect(paths(sent, '/user/query')[0]?.query).toEqual({ pageNo: '1', pageSize: '10', shopId: '1001' });

  // The service refuses the record, so the announcement stays closed, although this row is already
  // marked as read.
  await press('第二');
  expect(navigation.getCurrentRoute()?.name).toBe('Notice');
  isRefused = false;
  // Pressed without waiting, so that the press on the other row comes while this record is under
  // way. The first of the two wins: id 3 opens, and the two records are the refused one and this
  // one.
  fireEvent.press(screen.getByText('第二'));
  await press('第一');
  expect(navigation.getCurrentRoute()).toMatchObject({ name: 'NoticeDetail', params: { id: 3 } });
  expect(paths(sent, '/record')).toHaveLength(2);
});

test('an announcement that a new one has pushed to the next page stands once', async () => {
  // Ten rows fill the page size of 10. The second page then repeats the last of them, id 9, as
  // happens when a new announcement moves the rows down by one.
  const rows = Array.from({ length: 10 }, (_, at) => ({ id: at, title: `第${at}条`, sort: 9 - at }));
  playServices(({ path, query }) => {
    if (!path.endsWith('/user/query')) return { code: 200, data: [] };
    return { code: 200, data: { data: query.pageNo === '1' ? rows : rows.slice(-1) } };
  });
  open(true);
  await settle();
  await press('公告');
  fireEvent(screen.getByText('第9条'), 'endReached');
  await settle();
  expect(screen.getAllByText('第9条')).toHaveLength(1);
});

test('the older list opens at once and notes only what was unread', async () => {
  const sent = playServices(({ path }) => {
    if (!path.endsWith('/user/query')) return { code: 200 };
    return {
      code: 200,
      data: {
        data: [
          { id: 1, title: '新的' },
          { id: 2, title: '旧的', read: true },
        ],
      },
    };
  });
  open(false);
  await settle();
  // The records are counted over the whole test: none after the row already read, one after the
  // unread row.
  for (const [title, records] of [
    ['旧的', 0],
    ['新的', 1],
  ] as const) {
    fireEvent.press(screen.getByText(title));
    // Looked at straight after the press, before any reply can have come.
    expect(navigation.getCurrentRoute()?.name).toBe('NoticeDetail');
    await settle(300);
    expect(paths(sent, '/record')).toHaveLength(records);
    act(() => navigation.goBack());
  }
});

test.each([false, true])(
  'an announcement that was read though the reply was lost is shown as read (newer list: %s)',
  async (isGrayUser) => {
    let read = false;
    playServices(({ path }) => {
      if (path.endsWith('/user/query'))
        return { code: 200, data: { data: [{ id: 1, title: '停水', read }] } };
      if (!path.endsWith('/record')) return { code: 200 };
      // Set before the error, so that a list loaded again would carry the new state.
      read = true;
      throw new TypeError('Failed to fetch');
    });
    open(isGrayUser);
    await settle();
    // The newer list keeps announcements behind a tab; the older one shows them at once.
    if (isGrayUser) {
      await press('公告');
    }
    expect(screen.getByText('未读')).toBeOnTheScreen();
    await press('停水', 300);
    // Hidden elements count too, since the list may lie beneath the opened announcement, where a
    // remaining mark would go unnoticed.
    expect(screen.queryByText('未读', { includeHiddenElements: true })).toBeNull();
  },
);

test('a list that cannot be loaded says so', async () => {
  playServices(() => ({ code: 500, message: '服务繁忙' }));
  open(true);
  await settle();
  expect(screen.getByText('重新加载')).toBeOnTheScreen();
});
