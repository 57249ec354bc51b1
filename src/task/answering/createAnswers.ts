import { onlineManager } from '@tanstack/react-query';
import { delay, noop, omit, sum } from 'es-toolkit';
import { createStore } from 'zustand/vanilla';
import { isInDoubt, ServerError, UnauthorizedError } from '@/http/errors';
import { keepForSameUser, onLoginEnd } from '@/shell/loginEnd';
import { tellLostFiles } from '@/shell/tellLostFiles';
import { errorText } from '@/ui/errorText';

export type ItemId = number | string;

/** What a feature does with the answers of its items. An item is what it needs for that, known by its `id`. */
interface AnswerRoad<Item, Answer> {
  /** Under which the phone keeps what is not saved while another app is in front. */
  name: string;
  /** The answer that the feature's store shows; undefined when the item is not there. */
  read(item: Item): Answer | undefined;
  /**
   * The answer that an item was drawn with. A form above its list may give a change back while the feature's store
   * holds another list; without this such a change fails.
   */
  readDrawn?(item: Item): Answer | undefined;
  /** Puts an answer into the feature's store, taken by the service or not; does nothing when the item is not there. */
  show(item: Item, answer: Answer, isTaken: boolean): void;
  /**
   * Replaces the whole answer on the service. Has to end, at the latest by a time limit. Left out where the service has
   * all that joins an answer by then.
   */
  send?(item: Item, answer: Answer): Promise<unknown>;
}

/** What there is to say of an item beside its answer; items without a mark are as the service has them. */
export interface AnswerMark {
  /** Whether the last attempt to save the answer failed. */
  isUnsaved: boolean;
  isSending: boolean;
  /** How many photos are on their way. */
  arriving: number;
}

interface Entry<Item, Answer> {
  item: Item;
  /** The newest one, whether the service has it or not. */
  answer: Answer;
  isTaken: boolean;
  /** The newest one that the service has taken, and when. */
  taken?: { answer: Answer; at: number };
  /** When a save was last left without a reply: it may still reach the service, after newer ones. */
  doubtedAt?: number;
  failure?: unknown;
  sending?: Promise<void>;
  /** What is still to become part of the answer, with the number of photos that it is shown as. */
  arriving: Map<Promise<void>, number>;
}

/** Some of the answers could not be saved; the message is the first reason. */
export class UnsavedAnswers<Item> extends Error {
  name = 'UnsavedAnswers';

  constructor(
    readonly items: Item[],
    cause: unknown,
  ) {
    super(errorText(cause), { cause });
  }
}

/** Why an answer goes no further: it was forgotten while it was on its way. */
const forgotten = () => new Error('回答已作废');

/** Taps in quick succession, in milliseconds, are one save. */
const pause = 100;

/** How long a request may take to reach the service after it was given up, in milliseconds. */
const lateness = 60_000;

/** Whether a save that was left without a reply may reach the service after a moment. */
const isDoubted = ({ doubtedAt }: { doubtedAt?: number }, moment: number) =>
  doubtedAt !== undefined && doubtedAt + lateness >= moment;

/**
 * Carries the answers of one kind of item to the service. It holds all that was given in this login, as an older load or
 * a screen below may come without it; README.md beside it tells how a feature uses it.
 */
export const createAnswers = <Item extends { id: ItemId }, Answer>({
  name,
  read,
  readDrawn,
  show,
  send,
}: AnswerRoad<Item, Answer>) => {
  let entries = new Map<string, Entry<Item, Answer>>();
  const marks = createStore<Record<string, AnswerMark>>()(() => ({}));

  const isCurrent = (entry: Entry<Item, Answer>) => entries.get(String(entry.item.id)) === entry;

  const mark = (entry: Entry<Item, Answer>) => {
    if (!isCurrent(entry)) return;
    const { [String(entry.item.id)]: _, ...others } = marks.getState();
    const arriving = sum([...entry.arriving.values()]);
    const now = { isUnsaved: !!entry.failure, isSending: !!entry.sending, arriving };
    const isMarked = now.isUnsaved || now.isSending || now.arriving > 0;
    marks.setState(isMarked ? { ...others, [String(entry.item.id)]: now } : others, true);
  };

  const entryOf = (item: Item) => {
    const known = entries.get(String(item.id));
    const answer = read(item);
    if (known) {
      // The feature may have changed in its store what the service has.
      if (known.isTaken && answer !== undefined) known.answer = answer;
      return known;
    }
    const first = answer ?? readDrawn?.(item);
    // Saved from nothing, an unknown answer would lose all but the change.
    if (first === undefined) throw new Error('检查项不存在');
    const entry: Entry<Item, Answer> = {
      item,
      answer: first,
      isTaken: true,
      arriving: new Map(),
    };
    entries.set(String(item.id), entry);
    return entry;
  };

  const sendNewest = async (entry: Entry<Item, Answer>) => {
    await delay(pause);
    while (!entry.isTaken) {
      if (!isCurrent(entry)) throw forgotten();
      const { answer } = entry;
      try {
        await send?.(entry.item, answer);
        entry.isTaken = entry.answer === answer;
        entry.taken = { answer, at: performance.now() };
        entry.failure = undefined;
      } catch (error) {
        if (isInDoubt(error)) entry.doubtedAt = performance.now();
        // What was given meanwhile is still to be tried.
        if (entry.answer !== answer) continue;
        entry.failure = error;
        throw error;
      }
    }
  };

  const push = (entry: Entry<Item, Answer>) => {
    if (entry.sending) return entry.sending;
    const sending = sendNewest(entry).finally(() => {
      entry.sending = undefined;
      mark(entry);
    });
    entry.sending = sending;
    mark(entry);
    sending.catch(noop);
    return sending;
  };

  /** Sends again what could not be saved, of all items unless some are named. */
  const retry = (ids: Iterable<ItemId> = entries.keys()) => {
    for (const id of [...ids]) {
      const entry = entries.get(String(id));
      if (entry?.failure) push(entry);
    }
  };

  /** The connection is there again. What the service has refused would be refused again, after every other save. */
  const retryLost = () =>
    retry([...entries.keys()].filter((id) => !(entries.get(id)?.failure instanceof ServerError)));

  /**
   * Changes an answer, which shows at once, and saves it. `by` is given the newest answer; returned as it is, there is
   * nothing to save. Ends when the service has the newest answer; nobody has to wait for that or to catch its failure.
   */
  const change = (item: Item, by: (answer: Answer) => Answer): Promise<void> => {
    const entry = entryOf(item);
    const answer = by(entry.answer);
    if (answer === entry.answer) return entry.sending ?? Promise.resolve();
    entry.item = item;
    entry.answer = answer;
    entry.isTaken = !send;
    show(item, answer, entry.isTaken);
    // While a save is under way, `marks` does not tell of it.
    keep();
    if (!send) {
      entry.taken = { answer, at: performance.now() };
      return Promise.resolve();
    }
    const sending = push(entry);
    sending.then(retryLost, noop);
    return sending;
  };

  /**
   * Notes a photo, or whatever else becomes part of an answer, from the moment it is on its way. `join` puts it into
   * the answer as that is by then, or returns the answer as it is when the two no longer belong together. The caller
   * tells the user of a failure, and asks whether to try again before `part` fails. It is shown as so many `photos` on
   * their way.
   */
  const attach = <Part>(
    item: Item,
    part: Promise<Part>,
    join: (answer: Answer, part: Part) => Answer,
    photos = 1,
  ): Promise<void> => {
    const entry = entryOf(item);
    const joined = part
      .then((value) => {
        if (!isCurrent(entry)) throw forgotten();
        change(entry.item, (answer) => join(answer, value));
      })
      .finally(() => {
        entry.arriving.delete(joined);
        mark(entry);
      });
    entry.arriving.set(joined, photos);
    mark(entry);
    joined.catch(noop);
    return joined;
  };

  /**
   * Ends when the service has every answer of the items and nothing is on its way to one of them; what could not be
   * saved is sent again first, and so is what an older save may yet have replaced. Fails with `UnsavedAnswers`, or with
   * the reason why a photo was given up.
   */
  const allTaken = async (ids: Iterable<ItemId>) => {
    const keys = [...ids].map(String);
    const held = entries;
    const ofItems = () => [...held.values()].filter(({ item }) => keys.includes(String(item.id)));
    const sendAgain = (entry: Entry<Item, Answer>) => {
      entry.doubtedAt = undefined;
      entry.isTaken = false;
      push(entry);
    };
    for (const entry of ofItems()) if (entry.failure && !entry.sending) sendAgain(entry);
    let lost: PromiseRejectedResult | undefined;
    for (;;) {
      const waiting = ofItems();
      const parts = waiting.flatMap(({ arriving }) => [...arriving.keys()]);
      const saves = waiting.flatMap(({ sending }) => sending ?? []);
      if (!parts.length && !saves.length) {
        // As late as can be: the older save has had its time to arrive.
        const doubted = waiting.filter(({ doubtedAt, failure }) => doubtedAt !== undefined && !failure);
        if (!doubted.length) break;
        doubted.forEach(sendAgain);
        continue;
      }
      const [outcomes] = await Promise.all([Promise.allSettled(parts), Promise.allSettled(saves)]);
      lost ??= outcomes.find((outcome) => outcome.status === 'rejected');
    }
    if (entries !== held) throw forgotten();
    const unsaved = ofItems().filter(({ failure }) => failure);
    if (unsaved[0])
      throw new UnsavedAnswers(
        unsaved.map(({ item }) => item),
        unsaved[0].failure,
      );
    if (lost) throw lost.reason;
  };

  /**
   * Has to be called as soon as a load has filled the feature's store: puts the answers given since over it. `since`
   * is what `performance.now()` said before the load was sent.
   */
  const loaded = (since: number) => {
    for (const entry of entries.values()) {
      const answer = read(entry.item);
      // Of an item that was not among the loaded ones.
      if (answer === undefined) continue;
      // By now it is seen what has become of a save without a reply.
      if (!isDoubted(entry, since)) entry.doubtedAt = undefined;
      const isNewer = !entry.isTaken || (entry.taken?.at ?? 0) > since || entry.doubtedAt !== undefined;
      if (isNewer) show(entry.item, entry.answer, entry.isTaken);
      // Still held: a screen below that shows the same task was covered before it was given.
      else entry.answer = answer;
    }
  };

  /**
   * Gives up what was not saved of some items, as when a colleague has submitted their worksheet, and the photos on
   * their way to them; returns those that had something. Called before `loaded`, it leaves them as the service has them.
   */
  const forget = (ids: Iterable<ItemId>) => {
    const known = [...ids].flatMap((id) => entries.get(String(id)) ?? []);
    // A save that still arrives is refused: it can replace nothing.
    for (const entry of known) entry.doubtedAt = undefined;
    // A question that is still open, such as why an item fails, has lost nothing yet.
    const lost = known.filter(({ isTaken, item }) => !isTaken || marks.getState()[String(item.id)]?.arriving);
    for (const { item, taken } of lost) {
      const key = String(item.id);
      entries.delete(key);
      // What was saved before stays over an older load. What is still on its way finds another entry, and joins nothing.
      if (taken) entries.set(key, { item, answer: taken.answer, isTaken: true, taken, arriving: new Map() });
    }
    const keys = lost.map(({ item }) => String(item.id));
    marks.setState((all) => omit(all, keys), true);
    return lost.map(({ item }) => item);
  };

  const readUnsaved = () => ({
    held: [...entries.values()]
      .filter((entry) => !entry.isTaken || isDoubted(entry, performance.now()))
      .map(({ item, answer, isTaken }) => ({ item, answer, isTaken, leftAt: Date.now() })),
    isShort: Object.values(marks.getState()).some(({ arriving }) => arriving > 0),
  });

  const keep = keepForSameUser(name, readUnsaved, ({ held, isShort }) => {
    // A screen that is only just being loaded can show nothing yet.
    if (isShort) Promise.resolve().then(tellLostFiles);
    for (const { item, answer, isTaken, leftAt } of held) {
      // No older save can replace it any more.
      if (isTaken && leftAt + lateness < Date.now()) continue;
      const entry: Entry<Item, Answer> = {
        item,
        answer,
        isTaken,
        // The end of the login may have cut a save whose request still arrives.
        doubtedAt: performance.now(),
        failure: isTaken ? undefined : new UnauthorizedError(),
        arriving: new Map(),
      };
      entries.set(String(item.id), entry);
      mark(entry);
    }
  });
  marks.subscribe(keep);
  onlineManager.subscribe((isOnline) => {
    if (!isOnline) return;
    // What still waits for a reply on the dead line is lost only later.
    for (const { sending } of entries.values()) sending?.catch(retryLost);
    retryLost();
  });
  // What is still on its way ends with the login: it finds other entries.
  onLoginEnd(() => {
    entries = new Map();
    marks.setState({}, true);
  });

  return { marks, change, attach, retry, allTaken, loaded, forget };
};

export type Answers<Item extends { id: ItemId }, Answer> = ReturnType<typeof createAnswers<Item, Answer>>;
