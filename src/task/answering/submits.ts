import { omit } from 'es-toolkit';
import { createStore } from 'zustand/vanilla';
import { isInDoubt, passLoginEnd } from '@/http/errors';
import { tellFailure } from '@/shell/http/HTTPClient';
import { emptyAtLoginEnd, inLogin } from '@/shell/loginEnd';
import { hideToast } from '@/ui/components/toastOverlay/toastOverlay';

export { earlierTaken } from '@/http/errors';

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
emptyAtLoginEnd(submits);

const set = (key: string, submit: Submit) => {
  const next = { ...submits.getState()[key], ...submit };
  if (next.running || next.inDoubtSince !== undefined) submits.setState({ [key]: next });
  else submits.setState((all) => omit(all, [key]), true);
};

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
 * Sends what must not arrive twice. Without a reply it asks whether the service has taken it, at once and again before
 * the next attempt; `isTaken` fails when it cannot tell.
 */
export const sendOnce = async <Reply>(
  key: string,
  send: () => Promise<Reply>,
  isTaken: () => Promise<boolean>,
): Promise<Reply | undefined> => {
  const isDone = async () => {
    const taken = await inLogin(isTaken());
    set(key, { inDoubtSince: undefined });
    return taken;
  };
  if (submits.getState()[key]?.inDoubtSince !== undefined && (await isDone())) return undefined;
  try {
    return await inLogin(send());
  } catch (error) {
    if (!isInDoubt(error)) throw error;
    set(key, { inDoubtSince: performance.now() });
    // The client has told that the reply was lost, which means nothing when the service has taken it.
    hideToast();
    if (await isDone().catch(passLoginEnd)) return undefined;
    tellFailure(error);
    throw error;
  }
};

/** Submits what must not arrive twice. Answers whether it was sent: an earlier submit may have been taken in its place. */
export const submitSafely = async (
  key: string,
  send: () => Promise<unknown>,
  isTaken: () => Promise<boolean>,
) => {
  let isSent = false;
  const sendThis = () => {
    isSent = true;
    return send();
  };
  await submitOnce(key, () => sendOnce(key, sendThis, isTaken));
  return isSent;
};

/** Has to be called when a load, sent at `since`, has told which of the submits that begin with `prefix` were taken. */
export const submitsLoaded = (prefix: string, since: number) => {
  for (const [key, { inDoubtSince = since }] of Object.entries(submits.getState()))
    if (key.startsWith(prefix) && inDoubtSince < since) set(key, { inDoubtSince: undefined });
};
