/*
 * Compares pageAddress and loginRecord with literal results, without drawing a hook or a screen.
 */
import { settings } from '@/platform/settings';
import { useAuth } from '../stores/useAuth';
import { pageAddress } from './pageAddress';
import { loginRecord } from './useCookies';

test.each([
  [{ url: '/notice/detail', id: 5, title: 'a b' }, '#/notice/detail?id=5&title=a%20b'],
  [{ url: '/tasks' }, '#/tasks'],
  [{}, '#'],
  [undefined, '#'],
])('the page of %j', (params, hash) => {
  expect(pageAddress(params)).toBe(`${settings.APP_WEBVIEW_URL}${hash}`);
});

test('a whole address replaces the companion page', () => {
  expect(pageAddress({ customUrl: 'https://x.test/a.html', title: '协议' })).toBe('https://x.test/a.html');
});

test('pages learn the login from a record in a fixed order', () => {
  // The initial state fills in what the test does not set, so no shop is chosen here.
  const record = loginRecord({
    ...useAuth.getInitialState(),
    token: 't',
    user: { shUserId: 7, brandBaseInfos: [] },
    currentRole: { roleId: 1, roleCategory: '2', roleName: '店长 A' },
  });
  // The text is compared and not the object, since equality of objects ignores the order of keys.
  // The brand id is undefined for an empty brand list and so drops out of the text.
  expect(JSON.stringify(record)).toBe(
    '{"BRK_VRANE_H5_TOKEN_V1":"t","BRK_VRANE_H5_ROLE_V1":"2","BRK_VRANE_H5_SHOP_ID_V1":"","BRK_VRANE_H5_USER_ID_V1":7,' +
      '"BRK_VRANE_H5_ROLE_NAME_V1":"%E5%BA%97%E9%95%BF%20A","BRK_VRANE_H5_TAG_V1":"gray","BRK_ENV":"test","BRK_VERSION":"1.0.0"}',
  );
});
