import { location } from '@/platform/location';
import { phone } from '@/platform/phone';
import { settings } from '@/platform/settings';

/** Starts the location service and asks where the phone is. */
export const findPosition = async () => {
  await location.start(phone.os === 'ios' ? settings.APP_KX_AMAP_IOS_KEY : settings.APP_KX_AMAP_ANDROID_KEY);
  return location.current();
};
