import { element } from '@/platform/element';
import { storage } from '@/platform/keyValueStore/storage';
import { users } from '../backend/samples/users';

const loggedIn = (): string | undefined =>
  JSON.parse(storage.getString('APP_USER') ?? '{}').state?.user?.userName;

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
      const mark = () => {
        user.ariaPressed = String(loggedIn() === account);
      };
      mark();
      // The app keeps its login in a document of its own.
      window.addEventListener('storage', mark);
      return user;
    }),
  );
  return list;
}
