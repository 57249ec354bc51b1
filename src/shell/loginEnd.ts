import type { StoreApi } from 'zustand';
import { UnauthorizedError } from '@/http/errors';
import { giveUp } from '@/http/stepError';
import type { UserInfo } from './stores/types';
import { useAuth } from './stores/useAuth';

/** Has something done at the end of every login: what is held of its user must be gone before the next one comes. */
export const onLoginEnd = (work: (user: UserInfo) => void) =>
  useAuth.subscribe(({ user }, { user: before }) => {
    if (!before || (user && user.shUserId === before.shUserId)) return;
    try {
      work(before);
    } catch (error) {
      // Whatever fails leaves the others to do theirs.
      giveUp(error);
    }
  });

/** Puts a store back to how it began at the end of every login. */
export const emptyAtLoginEnd = <State>(store: Pick<StoreApi<State>, 'setState' | 'getInitialState'>) =>
  onLoginEnd(() => store.setState(store.getInitialState(), true));

/**
 * Carries over the end of a login what its user would have to write anew: `give` gets what `take` has answered then,
 * if the same user is the next to log in. Nobody else ever does.
 */
export const keepForSameUser = <Held>(take: () => Held, give: (held: Held) => void) => {
  let left: { owner: UserInfo['shUserId']; held: Held } | undefined;
  onLoginEnd(({ shUserId }) => {
    left = { owner: shUserId, held: take() };
  });
  useAuth.subscribe(({ user }, { user: before }) => {
    if (!user || (before && user.shUserId === before.shUserId)) return;
    const found = left;
    left = undefined;
    if (found?.owner !== undefined && found.owner === user.shUserId) give(found.held);
  });
};

/** Fails as soon as the login ends, not when the work is done: what follows would be done as the next user. */
export const inLogin = <Result>(work: Promise<Result>, failure = () => new UnauthorizedError()) =>
  new Promise<Result>((resolve, reject) => {
    const stopWatching = onLoginEnd(() => reject(failure()));
    work.then(resolve, reject).finally(stopWatching);
  });

/** Gives a check of whether the login has ended since: what was begun for one user must not go on for the next. */
export const watchLogin = () => {
  const { token } = useAuth.getState();
  return () => useAuth.getState().token !== token;
};
