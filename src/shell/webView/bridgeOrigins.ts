import { originOf } from '@/platform/links/originOf';
import { settings } from '@/platform/settings';

const addresses = [
  settings.APP_WEBVIEW_URL,
  settings.ERP_API_BASE_URL,
  ...settings.APP_BRIDGE_ORIGINS.split(','),
];

/** The sites whose pages may command the app: the brand's own, and those that the build names. */
export const bridgeOrigins = [...new Set(addresses.flatMap((address) => originOf(address.trim()) ?? []))];
