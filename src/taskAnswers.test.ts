/*
 * Plays random sessions on a bad line against three kinds of task and checks that the answers on
 * the screen and in the service end up as the user gave them. A `Feature` hides how a kind loads,
 * shows and saves, so that `run` can drive them all alike. `service` holds what has been saved and
 * `given` what the user expects; while a task is shown it has to match `given` after a step, and
 * at the end of the session, on a good line, `service` has to match it too.
 */
import { delay, noop, range } from 'es-toolkit';
import { getDisinfectionTaskDetail } from '@/disinfection/disinfectionApi';
import { scores, useDisinfection } from '@/disinfection/stores/useDisinfection';
import { changeAnswer, selfAnswers } from '@/selfCheck/selfAnswers';
import { findCheckItem, useSelfStore } from '@/selfCheck/useSelfStore';
import { resetLogin } from '@/shell/resetLogin';
import { useAuth } from '@/shell/stores/useAuth';
import { itemAnswers } from '@/strategy/task/answers';
import { normaliseWorksheets } from '@/strategy/task/normaliseWorksheets';
import { loadWorksheets } from '@/strategy/task/strategyTaskApi';
import { findItem, useStrategyWorksheetsStore } from '@/strategy/task/useStrategyWorksheetsStore';
import { loadTask } from '@/task/taskApi/selfTasks';
import { randomOf } from '../jest/random';
import { playServices } from '../jest/services';
import { settle } from '../jest/user';

jest.mock('@/ui/components/toastOverlay/toastOverlay');

const ids = [1, 2, 3];
type Texts = Record<number, string>;

/** How one kind of task keeps the texts that answer its items, and what its service says and hears of them. */
interface Feature {
  answers: { allTaken(ids: number[]): Promise<void>; retry(): void };
  /** Loads the task; the returned function shows it. */
  load(): Promise<() => void>;
  leave(): void;
  give(id: number, text: string): Promise<void>;
  shown(id: number): string | null | undefined;
  taskOf(texts: Texts): unknown;
  /**
   * `never` lets a kind of task declare the body that it sends in its own shape.
   */
  saveOf(body: never): { id: number; text: string };
}

const selfCheck: Feature = {
  answers: selfAnswers,
  load: async () => {
    const task = await loadTask({ taskId: 7, filterSubmitted: false });
    return () => {
      useSelfStore.setState({ selfTaskDetail: task ?? {} });
      selfAnswers.loaded(task?.loadedSince ?? 0);
    };
  },
  leave: () => useSelfStore.getState().resetSelfTaskDetail(),
  give: (id, text) => changeAnswer({ text }, { taskWorksheetItemId: id }),
  shown: (id) => findCheckItem(id)?.entry.shopCheckContent?.text,
  taskOf: (texts) => {
    const items = ids.map((id) => ({ taskWorksheetItemId: id, shopCheckContent: { text: texts[id] } }));
    return { id: 7, worksheets: [{ worksheetId: 1, categories: [{ items }] }] };
  },
  saveOf: ({ itemId, submitData }: { itemId: number; submitData: { text: string } }) => ({
    id: itemId,
    text: submitData.text,
  }),
};

const strategyTask: Feature = {
  answers: itemAnswers,
  load: async () => {
    const { worksheets, loadedSince } = await loadWorksheets({ taskId: 7 });
    return () => {
      useStrategyWorksheetsStore.getState().setWorksheets(normaliseWorksheets(worksheets));
      itemAnswers.loaded(loadedSince);
    };
  },
  leave: () => useStrategyWorksheetsStore.getState().setWorksheets([]),
  give: (id, itemRemark) =>
    itemAnswers.change({ id, baseTaskId: 7, itemType: 'SELF' }, (answer) => ({ ...answer, itemRemark })),
  shown: (id) => findItem(id)?.data?.itemRemark,
  taskOf: (texts) => {
    const items = ids.map((id) => ({ id, baseTaskId: 7, itemType: 'SELF', data: { itemRemark: texts[id] } }));
    return [{ id: 1, data: [{ id: 1, data: items }] }];
  },
  saveOf: ({ id, itemRemark }: { id: number; itemRemark: string }) => ({ id, text: itemRemark }),
};

const disinfection: Feature = {
  answers: scores,
  load: async () => {
    // Taken before the request goes out, so it is never later than the state that the reply
    // carries.
    const since = performance.now();
    const task = await getDisinfectionTaskDetail({ id: 7 });
    return () => {
      useDisinfection.setState({ disinfectionData: task, disinfectionSheets: task?.worksheetList ?? [] });
      scores.loaded(since);
    };
  },
  leave: () => useDisinfection.setState(useDisinfection.getInitialState()),
  give: (id, itemRemark) =>
    useDisinfection
      .getState()
      .upDataSheet({ taskId: 7, worksheetId: 1, taskWorksheetItemId: id, itemRemark }),
  shown: (id) =>
    useDisinfection.getState().disinfectionSheets[0]?.categories?.[0]?.items?.find((item) => item.id === id)
      ?.itemRemark,
  taskOf: (texts) => {
    const items = ids.map((id) => ({ id, taskId: 7, itemRemark: texts[id] }));
    return {
      id: 7,
      worksheetList: [{ id: 1, worksheetId: 1, categories: [{ worksheetCategoryId: 1, items }] }],
    };
  },
  saveOf: ({ taskWorksheetItemId, itemRemark }: { taskWorksheetItemId: number; itemRemark: string }) => ({
    id: taskWorksheetItemId,
    text: itemRemark,
  }),
};

/** One session of users who answer a task on a line that `random` makes bad. */
const run = async (feature: Feature, seed: number) => {
  const random = randomOf(seed);
  // Only the service could sort out what it is brought after the end of a login.
  const hasLate = seed % 2 === 0;
  const service: Texts = { 1: '', 2: '', 3: '' };
  let given = { ...service };
  let isGood = false;
  let logins = 0;
  let count = 0;
  let opening: object | undefined;
  let isShown = false;
  // Kept for `check` to report; an error thrown in the service would pass for a bad line.
  let stranger = '';

  playServices(async ({ method, headers, body }) => {
    const login = logins;
    const save = method === 'GET' ? undefined : feature.saveOf(body as never);
    const owner = headers.get('User-Token')?.split(' ')[0];
    if (save && !save.text.startsWith(`${owner} `)) stranger = `"${save.text}" went out for ${owner}`;
    const work = () => {
      if (save) service[save.id] = save.text;
      return { code: 200, data: save ? null : feature.taskOf(service) };
    };
    // Drawn on arrival. Below 0.1 the request is lost, below 0.2 refused, and below 0.4 carried
    // out without a reply. In sessions with `hasLate`, 0.2 to 0.3 instead fails at once and is
    // carried out up to 9 s later, so an old save can land after a newer one.
    const fate = isGood ? 1 : random();
    await delay(random() * 800);
    // The end of the login cuts what has not left the phone.
    if (login !== logins || fate < 0.1) throw new TypeError('lost');
    if (fate < 0.2) return { code: 500, message: '服务器繁忙' };
    if (fate < 0.3 && hasLate) {
      delay(random() * 9000).then(work);
      throw new TypeError('given up');
    }
    const reply = work();
    await delay(random() * 400);
    if (fate < 0.4) throw new TypeError('no reply');
    return reply;
  });

  const logIn = (user: string) => {
    logins += 1;
    useAuth.getState().signIn({ shUserId: user });
    // The token begins with the user, as in `a 1`, which is how the service knows whose answer it
    // is brought. The number makes it differ even when the same user logs in again.
    useAuth.getState().setToken(`${user} ${logins}`);
  };
  const leave = () => {
    opening = undefined;
    isShown = false;
    feature.leave();
  };
  const open = async () => {
    const me = {};
    // A new object marks this opening. If the user leaves or opens again before the reply,
    // `opening` is another value and the reply is not shown.
    opening = me;
    const show = await feature.load();
    if (opening !== me) return;
    show();
    isShown = true;
  };
  const give = () => {
    const id = ids[Math.floor(random() * ids.length)] ?? 1;
    count += 1;
    const text = `${useAuth.getState().user?.shUserId} ${count}`;
    // Expected from now on, whether or not the save succeeds. The count makes the text unique, so
    // an older answer cannot pass for the newest.
    given[id] = text;
    feature.give(id, text).catch(noop);
  };
  const changeLogin = () => {
    const before = String(useAuth.getState().user?.shUserId);
    leave();
    resetLogin();
    const user = hasLate ? before : random() < 0.5 ? 'a' : 'b';
    // Another user starts from what the service holds; the same user still expects answers that
    // were not yet saved. The copy stays right because users change only without `hasLate`, when
    // no save of an ended login is carried out any more.
    if (user !== before) given = { ...service };
    logIn(user);
  };
  const check = () => {
    expect(stranger).toBe('');
    if (isShown) expect(ids.map(feature.shown)).toEqual(ids.map((id) => given[id]));
  };

  logIn('a');
  for (const _ of range(60)) {
    const choice = random();
    // While nothing is shown, a choice below 0.5 opens the task instead. From 0.9 on only time
    // passes.
    if (choice < 0.5 && isShown) give();
    else if (choice < 0.7) open().catch(noop);
    else if (choice < 0.75) leave();
    else if (choice < 0.85) feature.answers.retry();
    else if (choice < 0.9) changeLogin();
    await settle(random() * 600);
    check();
  }
  isGood = true;
  // Outlasts the bad line: a request takes up to 0.8 s and its late work up to 9 s more, 9.8 s in
  // all.
  await settle(10_000);
  // Loads afresh, so `check` compares `given` with what the service returns and not just with what
  // was on the screen.
  await Promise.all([open(), settle(2000)]);
  check();
  await Promise.all([feature.answers.allTaken(ids), settle(5000)]);
  expect(service).toEqual(given);
  // Empties the stores and the login, which the next seed shares.
  leave();
  resetLogin();
};

beforeEach(() => jest.spyOn(console, 'log').mockImplementation());

test.each([
  ['a self-check', selfCheck],
  ['a strategy task', strategyTask],
  ['a disinfection', disinfection],
])('on a bad line nothing that was given to %s is lost or put back', async (_, feature) => {
  for (const seed of range(25)) {
    await run(feature, seed).catch((error) => {
      // Names the seed, with which the same session can be played again.
      throw new Error(`seed ${seed}: ${error.message}`, { cause: error });
    });
  }
});
