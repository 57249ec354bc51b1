/*
 * Compares pageAddress with literal results: which parameters reach the query, how they are
 * encoded, and that a customUrl comes back unchanged.
 */
import { settings } from '@/platform/settings';
import { pageAddress } from './pageAddress';

// An undefined shopId must also leave no bare question mark behind.
test.each([
  [{ url: '/notice/detail', id: 5, title: 'a b' }, '#/notice/detail?id=5&title=a%20b'],
  [{ url: '/tasks', shopId: undefined }, '#/tasks'],
  [{ url: '/tasks', id: 5, mapInfo: { name: 'a' }, isSelectMapFinish: true }, '#/tasks?id=5'],
  [{}, '#'],
  [undefined, '#'],
])('the page of %j', (params, hash) => {
  expect(pageAddress(params)).toBe(`${settings.APP_WEBVIEW_URL}${hash}`);
});

test('a whole address replaces the companion page', () => {
  expect(pageAddress({ customUrl: 'https://x.test/a.html', title: '协议' })).toBe('https://x.test/a.html');
});
