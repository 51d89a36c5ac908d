import * as SplashScreen from 'expo-splash-screen';

/** Keeps the native splash screen up until `hideBootSplash`. */
export const keepBootSplash = () => {
  SplashScreen.setOptions({ fade: false });
  SplashScreen.preventAutoHideAsync().catch(() => {});
};

export const hideBootSplash = () => SplashScreen.hideAsync();
