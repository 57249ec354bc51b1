import * as SplashScreen from 'expo-splash-screen';

SplashScreen.setOptions({ fade: true });

/** The picture that the phone shows until the app has something to show. */
export const splash = { hide: () => SplashScreen.hide() };
