import { whenIdle } from '@/platform/idle';
import type { RouteName } from '@/routes/names';
import { preloadScreen } from '@/routes/preload';
import { useMountEffect } from './lifecycle';

/** Preloads the code of screens that are likely to open next, once the app is idle. */
export const usePreload = (names: readonly RouteName[]) => {
  useMountEffect(() => {
    let isWanted = true;
    const preload = async () => {
      for (const name of names) {
        if (isWanted) {
          await preloadScreen(name);
        }
      }
    };
    const cancel = whenIdle(preload);
    return () => {
      isWanted = false;
      cancel();
    };
  });
};
