import * as SplashScreen from 'expo-splash-screen';

/** Keeps the still picture that the phone shows at start, until `hideBootSplash`. */
export const keepBootSplash = () => {
  SplashScreen.setOptions({ fade: false });
  SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const hideBootSplash = () => SplashScreen.hideAsync();
