import { element } from '@/platform/element';
import { storage } from '@/platform/keyValueStore/storage';
import { users } from '../backend/samples/users';

const loggedIn = (): string | undefined =>
  JSON.parse(storage.getString('APP_USER') ?? '{}').state?.user?.userName;

/** Tells the account that is logged in, now and whenever it is another one. */
export function onLogin(tell: (account?: string) => void) {
  let told = loggedIn();
  tell(told);
  // The app keeps its login in a document of its own.
  window.addEventListener('storage', () => {
    const account = loggedIn();
    if (account === told) return;
    told = account;
    tell(account);
  });
}

/** The sample users; a press logs one in. */
export function accounts() {
  const list = element('aside', { className: 'phone-accounts' });
  list.append(
    element('h2', { textContent: '账号' }),
    ...users.map(({ account, nickName, shows }) => {
      const user = element('button', { onclick: () => window.phone?.logIn(account) });
      user.append(
        element('b', { textContent: `${account} ${nickName}` }),
        element('span', { textContent: shows }),
      );
      onLogin((current) => {
        user.ariaPressed = String(current === account);
      });
      return user;
    }),
  );
  return list;
}
