/*
 * Keeps logins in memory as a map from random token to user, so they end with the process. One
 * user may hold several tokens at once, which can be counted or ended together by account.
 */
import { randomUUID } from 'node:crypto';
import type { SampleUser } from './samples/users';

const logins = new Map<string, SampleUser>();

export const openLogin = (user: SampleUser) => {
  const token = randomUUID();
  logins.set(token, user);
  return token;
};

export const userOfToken = (token: string | undefined) => (token ? logins.get(token) : undefined);

/** Makes every token of a user expire. */
export const endLogins = (account: string) => {
  // A Map allows deleting the current entry while it is walked, so no copy is needed.
  for (const [token, user] of logins) if (user.account === account) logins.delete(token);
};

export const countLogins = (account: string) =>
  [...logins.values()].filter((user) => user.account === account).length;
