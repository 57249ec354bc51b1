/*
 * Checks that a task's screen shows the right task and keeps the user's scores, in whatever order
 * details and score answers arrive. Most of the tests hold the services back: `holdServices`
 * queues each request, `next` takes one out, and calling what it returns delivers the answer. A
 * score goes through the store, while the screen shows the first item's remark and the filled
 * count of its category, so a text such as "潮湿 1" tells both at once.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { useScreenParams } from '@/shell/routes/useScreenParams';
import { useAuth } from '@/shell/stores/useAuth';
import { navigation, openScreens } from '../../jest/screens';
import { playServices } from '../../jest/services';
import { press, settle } from '../../jest/user';
import { scores, useDisinfection } from './stores/useDisinfection';
import { Detail as TaskScreen } from './task/Detail';
import type { DisinfectionCheckItem, ItemScoreChange } from './types';
import { useOpenDisinfection } from './useOpenDisinfection';

/** The least of a task detail: its shop, its items and how many of them are filled. */
function Detail() {
  const { id } = useScreenParams<'Gallery'>() as { id: number };
  const { task, sheets, refetch } = useOpenDisinfection(id, true);
  // What the tests read is the first item of the first category, which `taskOf` gives the id 70.
  const [category] = sheets[0]?.categories ?? [];
  const item = category?.items?.[0];
  return (
    <>
      <Text>{task ? `任务 ${task.shopName}` : '没有任务'}</Text>
      <Text>{`${item?.itemRemark ?? '未填'} ${category?.filledCount}`}</Text>
      <Text onPress={() => refetch()}>刷新</Text>
    </>
  );
}

/**
 * The worksheet id 50, the category id 60 and the item ids from 70 on recur in `score` and
 * `counted`, which have to name the same places. The filled count follows from the items: `[{},
 * {}]` gives 0 of 2.
 */
const taskOf = (id: number, items: Partial<DisinfectionCheckItem>[] = [{}]) => ({
  id,
  shopName: `门店${id}`,
  worksheetList: [
    {
      id: 1,
      worksheetId: 50,
      categories: [
        {
          worksheetCategoryId: 60,
          filledCount: items.filter(({ hasFillItem }) => hasFillItem).length,
          itemCount: items.length,
          items: items.map((item, index) => ({ id: 70 + index, taskId: id, ...item })),
        },
      ],
    },
  ],
});

/**
 * Scores an item of the test's own task, whichever task is open. The promise is not awaited, as a
 * held answer would block the test, and its failure is swallowed; tests look at `scores.marks`
 * instead.
 */
const score = (change: ItemScoreChange, taskWorksheetItemId = 70) =>
  act(async () => {
    useDisinfection
      .getState()
      .upDataSheet({ taskId: own, worksheetId: 50, taskWorksheetItemId, ...change })
      .catch(() => {});
  });

type Reply = () => unknown;

/** The services hold every answer back until the test gives it. */
const holdServices = () => {
  const waiting: { name: string; answer: (reply: Reply) => Promise<void> }[] = [];
  const sent = playServices(
    ({ path }) =>
      new Promise((resolve, reject) => {
        // The reply is a function and is called inside the `try`, so one that throws, as `dead`
        // does, becomes a failed request.
        const answer = async (reply: Reply) => {
          try {
            resolve({ code: 200, data: reply() });
          } catch (error) {
            reject(error);
          }
          await settle(200);
        };
        waiting.push({ name: path.endsWith('scoring') ? 'scoring' : 'task', answer });
      }),
  );
  // Takes the oldest waiting request of a kind out of the queue. It throws when there is none, so
  // calling it also proves that the request was made.
  const next = (name: string) => {
    const one = waiting.find((each) => each.name === name);
    if (!one) throw new Error(`no ${name} among ${waiting.map((each) => each.name)}`);
    waiting.splice(waiting.indexOf(one), 1);
    return one.answer;
  };
  return { next, scored: () => sent.filter(({ method }) => method === 'PUT').map(({ body }) => body) };
};

/** A task and a user of its own for every test, so that none finds what another has left waiting. */
let own = 100;
// Steps of ten leave room for `own + 1`, the other task that several tests open.
beforeEach(() => {
  own += 10;
  useAuth.setState({ user: { shUserId: own } });
});

/**
 * With held services this returns while the detail is still waiting to be answered.
 */
const open = async () => {
  openScreens({ Main: '首页', DisinfectionTaskDetail: Detail }, [
    { name: 'Main' },
    { name: 'DisinfectionTaskDetail', params: { id: own } },
  ]);
  await settle();
};

const reload = () => {
  fireEvent.press(screen.getByText('刷新'));
  return settle(10);
};

/**
 * The service's answer to a score. Its count is that of the whole category, not an increase.
 */
const counted = (scoringItemCategoryFilledCount: number) => () => ({
  scoringWorksheetId: 50,
  scoringItemCategoryId: 60,
  scoringItemCategoryFilledCount,
});
const dead = () => {
  throw new TypeError('Failed to fetch');
};

afterEach(() => act(() => useDisinfection.setState(useDisinfection.getInitialState())));

test('a task never shows under the id of another one, and is loaded again after another was open', async () => {
  const { next } = holdServices();
  await open();
  const other = own + 1;
  // Taken out before the other task asks for its detail, so that the next `next('task')` can only
  // mean that one.
  const late = next('task');
  act(() => navigation.dispatch(StackActions.push('DisinfectionTaskDetail', { id: other })));
  await settle(500);
  await late(() => taskOf(own));
  expect(screen.getByText('没有任务')).toBeOnTheScreen();
  await next('task')(() => taskOf(other));
  expect(screen.getByText(`任务 门店${other}`)).toBeOnTheScreen();

  act(() => navigation.goBack());
  await settle(500);
  expect(screen.queryByText(`任务 门店${other}`)).toBeNull();
  // Succeeds only if coming back has sent a new request for the first task.
  await next('task')(() => taskOf(own));
  expect(screen.getByText(`任务 门店${own}`)).toBeOnTheScreen();
});

test('who returns to a task finds at once what a notification has opened of it above another one', async () => {
  // The handler looks this variable up at each request, so assigning it changes what later
  // requests get.
  let answer = (id: string): unknown => ({ code: 200, data: taskOf(Number(id)) });
  playServices(({ query }) => answer(query.id ?? ''));
  await open();
  answer = (id) => ({ code: 200, data: taskOf(Number(id), [{ itemRemark: '潮湿', hasFillItem: true }]) });
  // The stack becomes own, own + 1, own. The last id is a text, as from a notification, and still
  // has to match the numeric id of the first screen.
  for (const id of [own + 1, String(own)]) {
    act(() => navigation.dispatch(StackActions.push('DisinfectionTaskDetail', { id })));
    await settle(500);
  }
  // No request is answered from here on, so what shows after going back must have been loaded
  // before.
  answer = () => new Promise(() => {});
  for (const _ of [1, 2]) act(() => navigation.goBack());
  await settle(500);
  expect(screen.getByText('潮湿 1')).toBeOnTheScreen();
});

test('a task that comes to the front again after another one asks for itself once', async () => {
  const sent = playServices(({ query }) => ({ code: 200, data: taskOf(Number(query.id)) }));
  const open = (id: number) =>
    act(() => navigation.dispatch(StackActions.push('DisinfectionTaskDetail', { id })));
  openScreens({ Main: '首页', DisinfectionTaskDetail: TaskScreen }, [{ name: 'Main' }]);
  open(own);
  await settle(500);
  open(own + 1);
  await settle(500);
  // Emptied in place, because the services go on recording into this same array; the requests of
  // the two openings are not to count.
  sent.length = 0;
  act(() => navigation.goBack());
  await settle(500);
  expect(sent.map(({ query }) => query.id)).toEqual([String(own)]);
});

test('a history that cannot be loaded still tells who began the task', async () => {
  playServices(({ path }) =>
    path.endsWith('/processList')
      ? { code: 500 }
      : { code: 200, data: { id: own, createUserName: '王芳', disinfectionType: 'EXIGENCY' } },
  );
  openScreens({ DisinfectionTaskDetail: TaskScreen }, [
    { name: 'DisinfectionTaskDetail', params: { id: own } },
  ]);
  await settle();
  await press('任务进度');
  // The sentence is made of the task's own `createUserName` and type, since the history has
  // failed.
  expect(screen.getByText('王芳 发起了紧急消杀')).toBeOnTheScreen();
  expect(screen.getByText('任务进度加载失败')).toBeOnTheScreen();
});

test('a finding that is confirmed while the store holds another task is sent, and shows in its own', async () => {
  const { next, scored } = holdServices();
  await open();
  await next('task')(() => taskOf(own));
  const other = own + 1;
  act(() => navigation.dispatch(StackActions.push('DisinfectionTaskDetail', { id: other })));
  await settle(500);
  await next('task')(() => taskOf(other));
  await score({ hasApply: true, qualified: false, itemRemark: '潮湿' });
  await settle(200);
  expect(scored()).toMatchObject([{ taskId: own, taskWorksheetItemId: 70, itemRemark: '潮湿' }]);
  // The other task has an item 70 as well, which the finding must not touch.
  expect(screen.getByText('未填 0')).toBeOnTheScreen();

  act(() => navigation.goBack());
  await settle(500);
  // Found as it was left.
  expect(screen.getByText('潮湿 0')).toBeOnTheScreen();
  // This detail knows nothing of the finding. The waiting score has to be laid over it, or the
  // remark would vanish.
  await next('task')(() => taskOf(own));
  expect(screen.getByText('潮湿 0')).toBeOnTheScreen();
  await next('scoring')(counted(1));
  expect(screen.getByText('潮湿 1')).toBeOnTheScreen();
  expect(scores.marks.getState()).toEqual({});
});

test('a detail that was asked for before a score and comes after it takes nothing back', async () => {
  const { next, scored } = holdServices();
  await open();
  await next('task')(() => taskOf(own, [{}, {}]));
  // Sends the request that is answered at the end, after the score.
  await reload();
  const photo = { id: 'f1', name: '', url: '', contentType: 'image/png' };
  await score({ hasApply: true, qualified: false, itemRemark: '潮湿', itemImages: [photo] });
  await settle(200);
  // A count of 2 for a single score tells the sources apart: 2 comes from this answer, and the 1
  // below from the late detail, which says 0 and has the score added to it.
  await next('scoring')(counted(2));
  expect(screen.getByText('潮湿 2')).toBeOnTheScreen();
  await next('task')(() => taskOf(own, [{}, {}]));
  expect(screen.getByText('潮湿 1')).toBeOnTheScreen();
  // Photos go out as their ids, not as the file objects that the store was given.
  expect(scored()).toEqual([
    {
      taskId: own,
      worksheetId: 50,
      taskWorksheetItemId: 70,
      hasApply: true,
      qualified: false,
      itemRemark: '潮湿',
      itemImages: ['f1'],
    },
  ]);
});

test('a detail that comes after one asked for later takes no score back', async () => {
  const { next } = holdServices();
  await open();
  await next('task')(() => taskOf(own));
  await reload();
  await score({ hasApply: true, qualified: false, itemRemark: '潮湿' });
  await settle(200);
  await next('scoring')(counted(1));
  await reload();
  // The queue is in order of sending, so the first one taken is the older reload, from before the
  // score. It is answered last and lacks the finding.
  const [older, newer] = [next('task'), next('task')];
  await newer(() => taskOf(own, [{ itemRemark: '潮湿', hasFillItem: true }]));
  await older(() => taskOf(own));
  expect(screen.getByText('潮湿 1')).toBeOnTheScreen();
});

test('scores of one item go out one after another, and a refused one stays until it is sent again', async () => {
  const { next, scored } = holdServices();
  await open();
  await next('task')(() => taskOf(own));
  await score({ hasApply: true, qualified: true, itemScore: 10 });
  await settle(200);
  await score({ hasApply: false, qualified: null, itemRemark: '不适用' });
  await settle(200);
  // The second score waits for the answer to the first, so that the service cannot take them in
  // the wrong order.
  expect(scored()).toHaveLength(1);
  await next('scoring')(counted(1));
  // This is the second score, sent once the first was answered.
  await next('scoring')(dead);
  expect(screen.getByText('不适用 1')).toBeOnTheScreen();
  expect(scores.marks.getState()[70]?.isUnsaved).toBe(true);
  act(() => scores.retry());
  await settle(200);
  await next('scoring')(counted(1));
  expect(scores.marks.getState()).toEqual({});
  // The second score appears twice: the attempt that failed, and the one from `retry`.
  expect(scored().map((body) => (body as ItemScoreChange).hasApply)).toEqual([true, false, false]);
});

test('what was not saved of a task is given up once its report is submitted, and not sent again', async () => {
  const { next, scored } = holdServices();
  await open();
  await next('task')(() => taskOf(own, [{}, {}]));
  await score({ hasApply: true, qualified: true });
  await settle(200);
  await next('scoring')(dead);
  expect(scores.marks.getState()[70]?.isUnsaved).toBe(true);
  await reload();
  // The completed status is what makes the screen drop the unsaved score and show the service's
  // values again.
  await next('task')(() => ({ ...taskOf(own, [{}, {}]), taskStatus: 'COMPLETE' }));
  expect(screen.getByText('未填 0')).toBeOnTheScreen();
  expect(scores.marks.getState()).toEqual({});
  act(() => scores.retry());
  await settle(200);
  // The one request is the attempt that failed; `retry` found nothing left to send.
  expect(scored()).toHaveLength(1);
});
