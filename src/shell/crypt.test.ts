/*
 * Checks that a sealed value opens only unaltered and under the token that sealed it.
 */
import { decrypt, encrypt } from './crypt';
import { useAuth } from './stores/useAuth';

const visit = { shopId: 'S1001', taskId: [1, 2], isNew: true, selectorNumber: 0, path: '签到', note: '😀' };

test('a sealed value comes back whole, and only in the login that sealed it', () => {
  useAuth.setState({ token: 'first' });
  const text = encrypt(visit);
  // Sealing draws a fresh nonce, so equal values give different texts.
  expect(text).not.toBe(encrypt(visit));
  expect(decrypt(text)).toEqual(visit);
  expect(() => decrypt(`${text}00`)).toThrow();
  useAuth.setState({ token: 'second' });
  expect(() => decrypt(text)).toThrow();
});
