/*
 * Mounts the hook without a token, then puts one into the store, and compares the single cookie
 * write that follows field by field.
 */
import { act, renderHook } from '@testing-library/react-native';
import { cookies } from '@/platform/cookies';
import { useAuth } from '../stores/useAuth';
import { useCookies } from './useCookies';

test('the pages of an address learn the login from their cookie, from the first token on', () => {
  const set = jest.spyOn(cookies, 'set').mockResolvedValue();
  const start = Date.parse('2026-01-01T00:00:00Z');
  // Set before the hook runs, because the expiry is counted from Date.now(): this start plus seven
  // days is the expected end.
  jest.setSystemTime(start);
  useAuth.setState({
    user: { shUserId: 7, brandBaseInfos: [] },
    currentRole: { roleId: 1, roleCategory: '2', roleName: '店长 A' },
  });
  renderHook(() => useCookies('https://pages.test:8443/h5/'));
  expect(set).not.toHaveBeenCalled();
  act(() => useAuth.setState({ token: 't' }));
  // The brand list is empty, so the brand id is undefined and JSON.stringify drops its key, while
  // the absent shop is kept as an empty string.
  expect(set.mock.calls).toEqual([
    [
      'https://pages.test:8443/h5/',
      {
        name: 'RNWebview',
        value:
          '{"BRK_VRANE_H5_TOKEN_V1":"t","BRK_VRANE_H5_ROLE_V1":"2","BRK_VRANE_H5_SHOP_ID_V1":"","BRK_VRANE_H5_USER_ID_V1":7,' +
          '"BRK_VRANE_H5_ROLE_NAME_V1":"%E5%BA%97%E9%95%BF%20A","BRK_VRANE_H5_TAG_V1":"gray","BRK_ENV":"test","BRK_VERSION":"1.0.0"}',
        domain: 'pages.test:8443',
        path: '/h5/',
        version: '1',
        expires: 'Thu, 08 Jan 2026 00:00:00 GMT',
      },
    ],
  ]);
});
