import * as SplashScreen from 'expo-splash-screen';

/** The picture that the phone shows until the app has something to show. */
export const splash = {
  /** Leaves it standing until it is hidden. Without this it goes with the app's first drawing. */
  keep: () => {
    SplashScreen.setOptions({ fade: true });
    SplashScreen.preventAutoHideAsync().catch(() => {});
  },
  hide: () => SplashScreen.hide(),
};
