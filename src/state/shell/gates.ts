import { IS_DEV_BUILD } from '@/config/build';
import { type AppState, createLocalSlice } from '../kit';
import { app } from './app';

const slice = createLocalSlice('gates', {
  initialState: {
    /** Whoever develops the app starts it too often to watch its splash. */
    isSplashVisible: !IS_DEV_BUILD,
    isBootSplashVisible: true,
    isLoaderVisible: false,
  },
  dontResetOnLogoutSuccess: true,
  actions: {
    setIsSplashVisible: (_, isSplashVisible: boolean) => ({ isSplashVisible }),
    setIsBootSplashVisible: (_, isBootSplashVisible: boolean) => ({ isBootSplashVisible }),
    setIsLoaderVisible: (_, isLoaderVisible: boolean) => ({ isLoaderVisible }),
  },
  selectors: {
    selectIsSplashVisible: ({ isSplashVisible }) => isSplashVisible,
    selectIsBootSplashVisible: ({ isBootSplashVisible }) => isBootSplashVisible,
    selectIsLoaderVisible: ({ isLoaderVisible }) => isLoaderVisible,
  },
});

const { selectIsSplashVisible, selectIsBootSplashVisible } = slice.selectors;

/** What still lies over the whole app: the start screens, and the loader of account operations. */
export const gates = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectIsAppReadyToNavigate: (state: AppState) =>
      !selectIsSplashVisible(state) &&
      !selectIsBootSplashVisible(state) &&
      !app.selectors.selectIsReloadingByCodePush(state),
  },
};
