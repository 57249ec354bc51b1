import { settings } from '@/platform/settings';
import type { RootParams } from '../routes/params';

/**
 * The address of the page that a route names; its other parameters are the page's query. The place that the user
 * has chosen for an open page comes as a message, and must not load the page anew.
 */
export function pageAddress({ url = '', mapInfo, isSelectMapFinish, ...query }: RootParams['WebView'] = {}) {
  if (query.customUrl) return query.customUrl;
  const pairs = Object.entries(query)
    .filter(([, value]) => value !== undefined)
    .map(([key, value]) => `${key}=${encodeURIComponent(String(value))}`);
  return `${settings.APP_WEBVIEW_URL}#${[url, ...(pairs.length ? [pairs.join('&')] : [])].join('?')}`;
}
