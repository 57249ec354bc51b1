import { phone } from '../phone';
import { settings } from './index';

const isIOS = () => phone.os === 'ios';

/** The version of the app's package on this phone's system. */
export const appVersion = () => (isIOS() ? settings.APP_IOS_VERSION : settings.APP_ANDROID_VERSION);

/** The key with which this build uses the map vendor's positioning and maps. */
export const mapKey = () => (isIOS() ? settings.APP_KX_AMAP_IOS_KEY : settings.APP_KX_AMAP_ANDROID_KEY);
