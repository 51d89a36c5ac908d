import { useEffect } from 'react';
import { InteractionManager } from 'react-native';
import type { RouteName } from '@/navigation/names';
import { preloadScreen } from './lazyScreens';

/** Loads the code of screens that are likely to open next, once the customer's hands are still. */
export const usePreload = (names: readonly RouteName[]) => {
  useEffect(() => {
    let isWanted = true;
    const preload = async () => {
      for (const name of names) {
        if (isWanted) {
          await preloadScreen(name);
        }
      }
    };
    const task = InteractionManager.runAfterInteractions(preload);
    return () => {
      isWanted = false;
      task.cancel();
    };
  }, []);
};
