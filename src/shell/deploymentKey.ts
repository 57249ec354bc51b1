import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';

/** Where the update service keeps the newest scripts of an app for this phone's system. */
export const deploymentKey = (app: 'main' | 'repair') => {
  const isIOS = phone.os === 'ios';
  if (app === 'main') return isIOS ? settings.HOT_UPDATE_IOS_KEY : settings.HOT_UPDATE_ANDROID_KEY;
  return isIOS ? settings.VORTA_HOT_UPDATE_IOS_KEY : settings.VORTA_HOT_UPDATE_ANDROID_KEY;
};
