import { location } from '@/platform/location';
import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';

/** Starts the map vendor's service with the key of this build. */
export const startMap = () =>
  location.start(phone.os === 'ios' ? settings.APP_KX_AMAP_IOS_KEY : settings.APP_KX_AMAP_ANDROID_KEY);
