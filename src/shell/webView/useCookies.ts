/*
 * Writes the login from the auth store into a cookie, as JSON for the pages at an address. The
 * hook subscribes to the whole store, so a change there redraws the caller, and the effect then
 * writes the cookie again with a new end. Without a token the effect stops before it writes.
 */
import { useEffect } from 'react';
import { cookies } from '@/platform/cookies';
import { crashReporting } from '@/platform/crashReporting';
import { settings } from '@/platform/settings';
import { appVersion } from '@/platform/settings/ofSystem';
import { useAuth } from '../stores/useAuth';

/**
 * In milliseconds, to be added to Date.now(): 604,800,000, which is seven days.
 */
const lifetime = 7 * 24 * 60 * 60 * 1000;

type Login = Pick<ReturnType<typeof useAuth.getState>, 'token' | 'user' | 'currentRole' | 'currentShopInfo'>;

/** What companion pages know of the login. */
const loginRecord = ({ token, user, currentRole, currentShopInfo }: Login) => ({
  BRK_VRANE_H5_TOKEN_V1: token,
  BRK_VRANE_H5_ROLE_V1: currentRole?.roleCategory ?? '',
  BRK_VRANE_H5_SHOP_ID_V1: currentShopInfo?.shopId ?? '',
  BRK_VRANE_H5_BRAND_ID_V1: user?.brandBaseInfos?.[0]?.brandId,
  BRK_VRANE_H5_USER_ID_V1: user?.shUserId ?? '',
  BRK_VRANE_H5_ROLE_NAME_V1: encodeURIComponent(currentRole?.roleName ?? ''),
  BRK_VRANE_H5_TAG_V1: 'gray',
  BRK_ENV: settings.ENV,
  BRK_VERSION: appVersion(),
});

/** Keeps the login cookie of the pages at an address current while the caller is shown. */
export function useCookies(address: string) {
  const login = useAuth();
  // Each drawing renews the cookie's end.
  useEffect(() => {
    if (!login.token) return;
    const { host, pathname } = new URL(address);
    cookies
      .set(address, {
        name: 'RNWebview',
        value: JSON.stringify(loginRecord(login)),
        domain: host,
        path: pathname,
        version: '1',
        expires: new Date(Date.now() + lifetime).toUTCString(),
      })
      .catch((error) => {
        // Nothing waits for the write, so a failure ends here and does not disturb the drawing of
        // the page.
        crashReporting.capture(error);
        console.log('useCookies error', error);
      });
  });
}
