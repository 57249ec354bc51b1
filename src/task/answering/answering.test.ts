/*
 * Checks that answers, photos and submits survive lost requests, late replies and changes of
 * login, by comparing what the service holds, what the screen shows and what the user gave.
 * `createWorld` models a service and a phone whose requests wait in `calls` until `advance` does
 * or ends them, so a failure can fall before or after the service's work. `run` drives it with
 * seeded random steps, then lets everything through and compares the ends. The later tests follow
 * single cases, several of them on `createLine`, which has one item and loses replies on demand.
 */
import { onlineManager } from '@tanstack/react-query';
import { delay, range } from 'es-toolkit';
import { ServerError } from '@/http/errors';
import { host as appState } from '@/platform/appState/index.web';
import { useAuth } from '@/shell/stores/useAuth';
import { randomOf } from '../../../jest/random';
import { createAnswers } from './createAnswers';
import { sendOnce, submitOnce, submits, submitsLoaded } from './submits';

// A dialog without an app to show it never ends.
jest.mock('@/shell/tellLostFiles');

interface Answer {
  /**
   * Undefined until judged. The photos belong to one judgement and go when it changes.
   */
  isPassed?: boolean;
  text: string;
  photos: string[];
  /** Who gave it. */
  user: string;
}

const ids = [1, 2, 3];
const worksheet = 'worksheet';
/**
 * Each call makes new objects, so the service and `given` start equal but share nothing.
 */
const empty = (): Record<number, Answer> =>
  Object.fromEntries(ids.map((id) => [id, { text: '', photos: [], user: '' }]));
/** What the answers say, whoever gave them. */
const contentOf = (answers: Record<number, Answer>) => ids.map((id) => ({ ...answers[id], user: undefined }));

const expectSame = (some: Record<number, Answer>, others: Record<number, Answer>) => {
  // The texts can differ merely by the order of keys. `toEqual` then decides and lets that pass,
  // so the quick look fails nothing by itself.
  const pair = [contentOf(some), contentOf(others)];
  // Comparing as text is much faster.
  if (JSON.stringify(pair[0]) !== JSON.stringify(pair[1])) expect(pair[0]).toEqual(pair[1]);
};

/** For a moment. */
const loseNetwork = () => {
  onlineManager.setOnline(false);
  onlineManager.setOnline(true);
};

/** A request on its way: the service does it at one moment, and the app hears of that at a later one. */
interface Call {
  work: () => unknown;
  /**
   * Absent until the service has dealt with the request. Once it is there, the effect on the
   * service stands, even if the reply is lost.
   */
  outcome?: { reply: unknown } | { error: unknown };
  resolve: (reply: unknown) => void;
  reject: (error: unknown) => void;
}

/** One service with a worksheet, and one phone on which users answer and submit it. */
const createWorld = () => {
  const user = () => String(useAuth.getState().user?.shUserId);
  // `submits` is a count and not a flag, so that a submit done twice shows.
  const service = { answers: empty(), submits: 0 };
  /** What the users have given, photos that are still on their way left out. */
  let given = empty();
  let calls: Call[] = [];
  let photoCount = 0;
  // Tells a photo of an earlier login from one of this login, even when the same user is back.
  let logins = 0;
  /** The screen that shows the worksheet. */
  let screen: { answers?: Record<number, Answer>; isSubmitted: boolean; loads: number } | undefined;

  // Only queues the request: `work` runs when `advance` picks it, and the promise settles at a
  // later pick.
  const call = <Reply>(work: () => Reply) =>
    new Promise<Reply>((resolve, reject) => {
      calls.push({ work, resolve: resolve as Call['resolve'], reject });
    });

  const answers = createAnswers<{ id: number }, Answer>({
    name: 'answers',
    // Undefined while no screen is open or its worksheet has not come yet.
    read: ({ id }) => screen?.answers?.[id],
    show: ({ id }, answer) => {
      if (screen?.answers) screen.answers[id] = answer;
    },
    send: ({ id }, answer) => {
      // Who is logged in as the request leaves. An answer of one user must not go out under the
      // login of another.
      const sender = user();
      return call(() => {
        // Thrown within `advance`, not as a reply to the app, so it ends the run as a failure
        // instead of passing for a refused request.
        if (service.submits) throw new Error('an answer came after the submit');
        if (answer.user !== sender) throw new Error('an answer was sent for another user');
        service.answers[id] = answer;
      });
    },
  });

  const load = async () => {
    const shown = screen;
    if (!shown) return;
    shown.loads += 1;
    const { loads } = shown;
    // Taken before the request, as the reply may lack whatever is saved from here on.
    const since = performance.now();
    // Copied at the moment the service answers; otherwise later saves would show in a reply that
    // is still on its way.
    const reply = await call(() => ({ answers: { ...service.answers }, isSubmitted: service.submits > 0 }));
    // The screen was closed or replaced, or a newer load has begun, whose reply must not be
    // overwritten by this one.
    if (shown !== screen || loads !== shown.loads) return;
    Object.assign(shown, reply);
    // Comes after the reply is on screen, so that answers newer than `since` can be put over it.
    answers.loaded(since);
    submitsLoaded(worksheet, since);
  };

  const isOpenForAnswers = () => !!screen?.answers && !screen.isSubmitted && !submits.getState()[worksheet];

  // The same change goes to the model and to the app, so any difference between them later is the
  // app's doing.
  const give = (id: number, change: (answer: Answer) => Partial<Answer>) => {
    const by = (answer: Answer) => ({ ...answer, ...change(answer), user: user() });
    given[id] = by(given[id] as Answer);
    answers.change({ id }, by);
  };

  const submit = () =>
    submitOnce(worksheet, async () => {
      // Must be done before the submit goes out, since the service takes no answer after it.
      await answers.allTaken(ids);
      const take = () => {
        // The service's side of a submit: by then it must hold all that was given, and this must
        // be the first.
        expectSame(service.answers, given);
        service.submits += 1;
        expect(service.submits).toBe(1);
      };
      // The last function asks whether the submit was done after all. When only the reply was
      // lost, sending again would bring `submits` to 2.
      await sendOnce(
        worksheet,
        () => call(take),
        () => call(() => service.submits > 0),
      );
      if (screen) screen.isSubmitted = true;
    });

  const photograph = (id: number) => {
    const owner = user();
    const login = logins;
    const { isPassed } = given[id] as Answer;
    photoCount += 1;
    const photo = `photo ${photoCount}`;
    // A photo taken while `isPassed` is true is dropped if the item is judged false before it is
    // stored.
    const belongs = (answer: Answer) => answer.isPassed === isPassed;
    // The model counts a photo only once it is stored. One that fails on the way was never given.
    const stored = call(() => photo).then(() => {
      const answer = given[id] as Answer;
      if (login === logins && belongs(answer))
        given[id] = { ...answer, photos: [...answer.photos, photo], user: owner };
      return photo;
    });
    // Giving back the same answer keeps the photo off it.
    answers.attach({ id }, stored, (answer, part) =>
      belongs(answer) ? { ...answer, photos: [...answer.photos, part], user: owner } : answer,
    );
  };

  const endLogin = () => {
    screen = undefined;
    // What has not left the phone by now never will.
    for (const { reject } of calls.filter(({ outcome }) => !outcome)) reject(new Error('login ended'));
    // Requests that the service has dealt with stay, so their replies can still come in under the
    // next login.
    calls = calls.filter(({ outcome }) => outcome);
    logins += 1;
  };

  // Failed requests are expected here; `check` and `checkEnd` judge what they leave behind.
  const forget = () => undefined;
  const press = () => {
    if (screen?.answers && !screen.isSubmitted) submit().then(load).catch(forget);
  };
  // `run` calls each of these with an id and a number from 0 to 1, and each takes what it needs.
  const actions = {
    open: () => {
      // An open screen is kept and loaded once more, so two loads can overlap.
      screen ??= { isSubmitted: false, loads: 0 };
      load().catch(forget);
    },
    leave: () => {
      screen = undefined;
    },
    judge: (id: number, number: number) =>
      isOpenForAnswers() &&
      give(id, ({ isPassed, photos }) => {
        const next = number < 0.5;
        // 0.3 and then 0.4 is the same judgement and keeps the photos; 0.3 and then 0.7 empties
        // them.
        return { isPassed: next, photos: next === isPassed ? photos : [] };
      }),
    write: (id: number, number: number) => isOpenForAnswers() && give(id, () => ({ text: String(number) })),
    // Who finds the worksheet locked presses the button below it again.
    photograph: (id: number) => (isOpenForAnswers() ? photograph(id) : press()),
    retry: () => answers.retry(),
    reconnect: loseNetwork,
    submit: () => press(),
    changeUser: () => {
      endLogin();
      useAuth.setState({ user: { shUserId: user() === 'a' ? 'b' : 'a' } });
      // Unsaved answers of the former user are not to reach the service any more, so the model
      // goes back to what it holds.
      given = { ...service.answers };
    },
    // Unlike after a change of user, `given` stays: what this user had not saved yet must outlive
    // the login.
    logInAgain: () => {
      const same = useAuth.getState().user;
      endLogin();
      useAuth.setState({ user: undefined });
      useAuth.setState({ user: same });
    },
  };

  /** One of the requests on their way goes on, or fails as often as `badness` says. */
  const advance = (at: number, fate: number, badness = 0) => {
    // With no request on its way this finds nothing, and the step passes.
    const one = calls[Math.floor(at * calls.length)];
    if (!one) return;
    const end = (settle: () => void) => {
      calls = calls.filter((each) => each !== one);
      settle();
    };
    // A request normally needs two picks, one for the work and one for the reply, and can be lost
    // at either. With a badness of 0.1, a fate of 0.05 loses it, 0.5 lets the service do it, and
    // 0.97 has it refused.
    if (fate < badness) end(() => one.reject(new Error('no reply')));
    else if (one.outcome) {
      const { outcome } = one;
      end(() => ('reply' in outcome ? one.resolve(outcome.reply) : one.reject(outcome.error)));
    } else if (fate > 0.95) one.outcome = { error: new ServerError('refused') };
    else one.outcome = { reply: one.work() };
  };

  return {
    actions,
    advance,
    isQuiet: () => !calls.length,
    check: () => {
      if (screen?.answers) expectSame(screen.answers, given);
    },
    checkEnd: () => {
      expectSame(service.answers, given);
      // No item may still be marked as unsaved.
      expect(answers.marks.getState()).toEqual({});
    },
  };
};

const settle = async (time = 0) => {
  jest.advanceTimersByTime(time);
  // Each round lets waiting promise callbacks run once; a chain of several needs several rounds.
  for (const _ of range(12)) await null;
};

const run = async (seed: number) => {
  // The same seed gives the same steps, so a failure can be repeated.
  const random = randomOf(seed);
  // Set before the world is made, to collect what its subscriptions return; the calls themselves
  // still go through.
  const subscribe = jest.spyOn(useAuth, 'subscribe');
  useAuth.setState({ user: { shUserId: 'a' } });
  const { actions, advance, isQuiet, check, checkEnd } = createWorld();
  let isConnected = true;
  const often = [actions.judge, actions.write, actions.photograph, actions.open];
  const all = Object.values(actions);
  for (const _ of range(80)) {
    // One step in ten turns the connection from good to bad or back.
    if (random() < 0.1) isConnected = !isConnected;
    const share = random();
    // Below 0.35 comes one of the frequent actions, from there to 0.55 any action, and above that
    // a request moves on.
    const choices = share < 0.35 ? often : all;
    if (share < 0.55)
      choices[Math.floor(random() * choices.length)]?.(ids[Math.floor(random() * ids.length)] ?? 1, random());
    else advance(random(), random(), isConnected ? 0.1 : 0.9);
    await settle(random() * 120);
    check();
  }
  // In the end the connection is good, and the user presses what is marked as not saved.
  actions.open();
  for (const _ of range(3)) {
    // Needed for refused answers, which do not go out again by themselves.
    actions.retry();
    do {
      // Time passes before the list is looked at, as answers may leave only after a while and a
      // reply can set off new requests.
      await settle(200);
      // Takes the oldest request, and with both numbers 0 it is neither lost nor refused.
      advance(0, 0);
      await settle();
      check();
    } while (!isQuiet());
  }
  checkEnd();
  useAuth.setState({ user: undefined });
  // A world that is over would still hear of each login in all later ones.
  for (const { value: stopHearing } of subscribe.mock.results) stopHearing();
  subscribe.mockRestore();
};

test('whatever happens on the way, nothing that was given is lost, doubled or put back', async () => {
  for (const seed of range(1000)) {
    await run(seed).catch((error) => {
      // Names the seed, with which `run` can be called alone.
      throw new Error(`seed ${seed}: ${error.message}`, { cause: error });
    });
  }
});

test.each([
  ['refused, waits for the user', new ServerError('refused'), [1, 2]],
  ['lost, goes out again with the next one that is taken', new TypeError('no network'), [1, 2, 1]],
])('an answer that was %s', async (_case, failure, expected) => {
  const sent: number[] = [];
  const { change } = createAnswers<{ id: number }, string>({
    name: 'answers',
    read: () => '',
    show: () => {},
    send: async ({ id }) => {
      sent.push(id);
      // Only the first request fails, which is that of item 1.
      if (sent.length === 1) throw failure;
    },
  });
  for (const id of [1, 2]) {
    change({ id }, () => 'Y').catch(() => {});
    await jest.advanceTimersByTimeAsync(300);
  }
  // Even a network that comes back does not send the refused answer again.
  loseNetwork();
  await jest.advanceTimersByTimeAsync(300);
  expect(sent).toEqual(expected);
});

/** A phone and a service with one item; a reply is lost when `loseReply` says so, and its request done by `arrive`. */
const createLine = () => {
  // `patience` is how many milliseconds pass before a lost reply counts as failed. `arrive` does
  // the work of such a request when the test calls it.
  const line = { service: '', shown: '', loseReply: false, patience: 0, arrive: () => {} };
  const answers = createAnswers<{ id: number }, string>({
    name: 'answers',
    read: () => line.shown,
    show: (_item, answer) => {
      line.shown = answer;
    },
    send: async (_item, answer) => {
      const take = () => {
        line.service = answer;
      };
      if (!line.loseReply) return take();
      line.arrive = take;
      await delay(line.patience);
      throw new TypeError('no reply');
    },
  });
  const give = async (answer: string) => {
    answers.change({ id: 1 }, () => answer).catch(() => {});
    await jest.advanceTimersByTimeAsync(200);
  };
  const load = () => {
    line.shown = line.service;
    answers.loaded(performance.now());
  };
  return { line, answers, give, load };
};

test.each([
  ['was lost', 0],
  ['still waits for its reply', 30_000],
])('an answer that %s goes out once the network is back', async (_case, patience) => {
  const { line, give } = createLine();
  Object.assign(line, { loseReply: true, patience });
  await give('old');
  line.loseReply = false;
  loseNetwork();
  // `arrive` is not called, so "old" can reach the service only by being sent a second time.
  await jest.advanceTimersByTimeAsync(patience + 200);
  expect(line.service).toBe('old');
});

test('a save that arrives late replaces no newer answer, on screen or in what is submitted', async () => {
  const { line, answers, give, load } = createLine();
  line.loseReply = true;
  await give('old');
  line.loseReply = false;
  await give('new');
  line.arrive();
  load();
  // The late save has replaced "new" at the service, and the load brought "old", yet the screen
  // keeps the newer answer. `allTaken` then has to send it again.
  expect(line).toMatchObject({ service: 'old', shown: 'new' });
  const taken = answers.allTaken([1]);
  await jest.advanceTimersByTimeAsync(200);
  await taken;
  expect(line.service).toBe('new');
});

test('a screen covered by another one of the same task lacks nothing that was answered and loaded there', async () => {
  const { line, answers, give, load } = createLine();
  const coveredAt = performance.now();
  await give('new');
  line.service = 'corrected by a colleague';
  load();
  // It is found as it was left.
  line.shown = '';
  // This screen's content is older than the last load, so that load's value is shown, and not
  // "new", which the user gave before it.
  answers.loaded(coveredAt);
  expect(line.shown).toBe('corrected by a colleague');
});

test('what a colleague has answered long after a lost reply stays', async () => {
  const { line, answers, give, load } = createLine();
  line.loseReply = true;
  await give('old');
  line.loseReply = false;
  await give('new');
  line.service = 'of a colleague';
  // The lost save is no longer expected to arrive after this time. In the test of the late save
  // the load follows at once, and there the user's answer wins.
  await jest.advanceTimersByTimeAsync(61_000);
  load();
  await answers.allTaken([1]);
  expect(line).toMatchObject({ service: 'of a colleague', shown: 'of a colleague' });
});

test('what a colleague has submitted right after a lost reply shows at once', async () => {
  const { line, answers, give, load } = createLine();
  line.loseReply = true;
  await give('old');
  line.loseReply = false;
  answers.retry();
  await jest.advanceTimersByTimeAsync(200);
  line.service = 'of a colleague';
  // The retry has saved the answer, so nothing is given up, and the next load is believed without
  // a wait.
  expect(answers.forget([1])).toEqual([]);
  load();
  expect(line.shown).toBe('of a colleague');
});

test('a photo joins no item that takes no more answers by then, and still every other one', async () => {
  const service: Record<number, string> = { 1: '', 2: '', 3: '' };
  const shown = { ...service };
  const answers = createAnswers<{ id: number }, string>({
    name: 'answers',
    read: ({ id }) => shown[id],
    show: ({ id }, answer) => {
      shown[id] = answer;
    },
    send: async ({ id }, answer) => {
      service[id] = answer;
    },
  });
  for (const id of [1, 2]) answers.attach({ id }, delay(5000), () => 'photo').catch(() => {});
  // The user is being asked about the third.
  answers.attach({ id: 3 }, delay(5000), (answer) => answer, 0);
  // Item 3 is not named as given up, though its part is on its way too: it was attached with 0 as
  // the last argument.
  expect(answers.forget([1, 3])).toEqual([{ id: 1 }]);
  answers.loaded(performance.now());
  expect(Object.keys(answers.marks.getState())).toEqual(['2']);
  // Longer than the 5000 of the parts, so all three have come by then.
  await jest.advanceTimersByTimeAsync(6000);
  for (const held of [shown, service]) expect(held).toEqual({ 1: '', 2: 'photo', 3: '' });
});

test.each([
  ['a photo', 'on its way'],
  ['a newer answer', 'being saved'],
  ['a newer answer', 'not saved'],
])('what was saved of an item stays when %s is given up that is %s', async (part, state) => {
  const { line, answers, give } = createLine();
  const openedAt = performance.now();
  await give('saved');
  // With 5000 the newer save is still open when it is given up; with 0 it has already failed.
  Object.assign(line, { loseReply: true, patience: state === 'being saved' ? 5000 : 0 });
  if (part === 'a photo') answers.attach({ id: 1 }, delay(5000), () => 'photo').catch(() => {});
  else await give('newer');
  expect(answers.forget([1])).toEqual([{ id: 1 }]);
  // It was loaded before all that.
  line.shown = '';
  // The content dates from before "saved" was taken, so that answer must be put back over it, and
  // not the one given up.
  answers.loaded(openedAt);
  // Lets the photo or the open save come to its end, which must change nothing any more.
  await jest.advanceTimersByTimeAsync(6000);
  expect(line).toMatchObject({ service: 'saved', shown: 'saved' });
  expect(answers.marks.getState()).toEqual({});
});

test('an answer that is changed while it is being saved waits as it was given last when the app is started anew', async () => {
  useAuth.setState({ user: { shUserId: 1 } });
  const { line, give } = createLine();
  Object.assign(line, { loseReply: true, patience: 30_000 });
  appState.set('background');
  appState.set('active');
  await give('old');
  await give('new');
  // A second set of answers under the same name stands for the app after its restart. The first
  // one's request is still open, so "new" can only come from what was kept on the phone.
  const { line: again, load } = createLine();
  load();
  expect(again.shown).toBe('new');
});
