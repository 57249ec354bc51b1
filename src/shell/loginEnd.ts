import type { StoreApi } from 'zustand';
import { giveUp } from '@/http/stepError';
import { useAuth } from './stores/useAuth';

/** Has something done at the end of every login: what is held of its user must be gone before the next one comes. */
export const onLoginEnd = (work: () => void) =>
  useAuth.subscribe(({ user }, { user: before }) => {
    if (!before || (user && user.shUserId === before.shUserId)) return;
    try {
      work();
    } catch (error) {
      // Whatever fails leaves the others to do theirs.
      giveUp(error);
    }
  });

/** Puts a store back to how it began at the end of every login. */
export const emptyAtLoginEnd = <State>(store: Pick<StoreApi<State>, 'setState' | 'getInitialState'>) =>
  onLoginEnd(() => store.setState(store.getInitialState(), true));

/** Gives a check of whether the login has ended since: what was begun for one user must not go on for the next. */
export const watchLogin = () => {
  const { token } = useAuth.getState();
  return () => useAuth.getState().token !== token;
};
