import type { StoreApi } from 'zustand';
import { createStore } from 'zustand/vanilla';
import { UnauthorizedError } from '@/http/errors';
import { giveUp } from '@/http/stepError';
import { appState } from '@/platform/appState';
import { getItem, removeItem, setItem, storage } from '@/platform/keyValueStore/storage';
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

/** Whether the last login was ended by its user, who then leaves nothing on the phone. */
const lastEnd = createStore(() => ({ isByUser: false }));

interface Left<Held> {
  owner: UserInfo['shUserId'];
  held: Held;
}

const prefix = 'held ';

/** How long an update that waits for the user's return may take to start the app anew, in milliseconds. */
const updateTime = 5000;

/** What waits on the phone for the same user, by its keys. */
const readHeld = () =>
  storage
    .getAllKeys()
    .filter((key) => key.startsWith(prefix))
    .map((key) => [key, getItem(key)] as const);

/**
 * Ends a login by `empty`, which empties the phone. What waits there for the same user stays, unless they have ended it
 * themselves: much of it is asked for only when a screen is first shown, which may be after this.
 */
export const endLogin = (isByUser: boolean, empty: () => void) => {
  // A link that is opened at the login screen ends no login.
  if (useAuth.getState().user) lastEnd.setState({ isByUser });
  const held = isByUser ? [] : readHeld();
  empty();
  for (const [key, value] of held) setItem(key, value);
};

/**
 * Carries over the end of a login what its user would have to write anew: `give` gets what `read` has answered then,
 * if the same user is the next to log in. Nobody else ever does. So it goes too when the phone ends the app behind its
 * camera, or an update starts it anew at the user's return, for which `held` has to be plain data; it is stored under
 * the `name`, unless the user has logged out. The function that this returns has to be called whenever what `read`
 * answers has changed: work goes on meanwhile, and what was sent is not to come back.
 */
export const keepForSameUser = <Held>(name: string, read: () => Held, give: (held: Held) => void) => {
  const key = `${prefix}${name}`;
  let left = getItem<Left<Held>>(key);
  removeItem(key);
  const giveTo = ({ shUserId }: UserInfo) => {
    const found = left;
    left = null;
    if (found?.owner !== undefined && found.owner === shUserId) give(found.held);
  };
  const leave = ({ shUserId }: UserInfo) => ({ owner: shUserId, held: read() });

  const { user: present } = useAuth.getState();
  if (present) giveTo(present);
  onLoginEnd((user) => {
    left = leave(user);
  });
  useAuth.subscribe(({ user }, { user: before }) => {
    if (user && user.shUserId !== before?.shUserId) giveTo(user);
  });
  let isKept = false;
  const keep = () => {
    if (!isKept) return;
    const { user } = useAuth.getState();
    if (user) setItem(key, leave(user));
    else if (!lastEnd.getState().isByUser) setItem(key, left);
  };
  let end: ReturnType<typeof setTimeout> | undefined;
  appState.onChange((state) => {
    clearTimeout(end);
    if (state !== 'active') {
      isKept = true;
      keep();
      return;
    }
    end = setTimeout(() => {
      isKept = false;
      // Found again after it was sent, it would be sent once more.
      removeItem(key);
    }, updateTime);
  });
  return keep;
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
