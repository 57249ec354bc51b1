import { omit } from 'es-toolkit';
import { createStore } from 'zustand/vanilla';
import { ServerError } from '@/http/errors';
import { loginEnded, onUserChange } from './onUserChange';

interface Submit {
  /** While it is under way. */
  running?: Promise<unknown>;
  /** When it was last sent without a reply: the service may have taken it all the same. */
  inDoubtSince?: number;
}

/**
 * The submits that are under way or in doubt, by keys such as "self 7 2" for a worksheet of a task. What belongs to
 * one of them takes no answers.
 */
export const submits = createStore<Record<string, Submit>>()(() => ({}));

const set = (key: string, submit: Submit) => {
  const next = { ...submits.getState()[key], ...submit };
  if (next.running || next.inDoubtSince !== undefined) submits.setState({ [key]: next });
  else submits.setState((all) => omit(all, [key]), true);
};

onUserChange(() => submits.setState({}, true));

/** Runs a submit, or shares the one that is under way for the same key, whoever has started it. */
export const submitOnce = <Result>(key: string, submit: () => Promise<Result>): Promise<Result> => {
  const running = submits.getState()[key]?.running as Promise<Result> | undefined;
  if (running) return running;
  const started = submit().finally(() => {
    if (submits.getState()[key]?.running === started) set(key, { running: undefined });
  });
  set(key, { running: started });
  return started;
};

/**
 * Sends, within `submitOnce`, what must not arrive twice. Without a reply it asks whether the service has taken it, at
 * once and again before the next attempt; `isTaken` fails when it cannot tell.
 */
export const sendOnce = async (
  key: string,
  send: () => Promise<unknown>,
  isTaken: () => Promise<boolean>,
) => {
  const { running } = submits.getState()[key] ?? {};
  const checkUser = () => {
    if (submits.getState()[key]?.running !== running) throw loginEnded();
  };
  const isDone = async () => {
    const taken = await isTaken();
    checkUser();
    set(key, { inDoubtSince: undefined });
    return taken;
  };
  if (submits.getState()[key]?.inDoubtSince !== undefined && (await isDone())) return;
  try {
    await send();
  } catch (error) {
    if (error instanceof ServerError) throw error;
    checkUser();
    set(key, { inDoubtSince: performance.now() });
    if (!(await isDone().catch(() => false))) throw error;
  }
};

/** Has to be called when a load, sent at `since`, has told which of the submits that begin with `prefix` were taken. */
export const submitsLoaded = (prefix: string, since: number) => {
  for (const [key, { inDoubtSince = since }] of Object.entries(submits.getState()))
    if (key.startsWith(prefix) && inDoubtSince < since) set(key, { inDoubtSince: undefined });
};
