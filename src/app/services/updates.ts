import { useEffect, useLayoutEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { IS_DEV_BUILD, IS_PROD_BUILD } from '@/config/build';
import { MODAL_ANIMATION_DURATION } from '@/config/layout';
import { useAppReopened } from '@/hooks/core/appState';
import { useMountEffect } from '@/hooks/core/lifecycle';
import { useNetInfo } from '@/hooks/core/network';
import { useAppSelector } from '@/hooks/core/store';
import { useEvent } from '@/hooks/core/useEvent';
import { trackNetStateChanged } from '@/hooks/shell/tracking';
import { VERSION } from '@/platform/device';
import { captureException } from '@/platform/errorReporting/report';
import { overTheAir } from '@/platform/updates';
import { setAnimationsEnabled } from '@/platform/updates/nativeAnimations';
import { fetchStoreEntry } from '@/platform/updates/storeEntry';
import { navigate, useCurrentRouteName } from '@/routes/service';
import { app } from '@/state/shell/app';
import { config } from '@/state/shell/config';
import { gates } from '@/state/shell/gates';
import { isOlderVersion } from '@/state/shell/versions';

/** Milliseconds left for the Redux state to be persisted before the restart. */
const RESTART_DELAY = 60;

const { setUpdateInstalled, setData } = app.creators;

/** Installs over-the-air updates; a mandatory one restarts the app at once. */
export const useCodePushSync = () => {
  const dispatch = useDispatch();

  const install = async () => {
    try {
      const outcome = await overTheAir.install();
      if (outcome.kind === 'installed' && outcome.isMandatory) {
        dispatch(setUpdateInstalled(true));
        await new Promise(resolve => setTimeout(resolve, RESTART_DELAY));
        await overTheAir.restart();
        return;
      }
    } catch {
      // The next opening tries again.
    }
    // Any other update waits for the next start, and the app goes on.
    dispatch(setUpdateInstalled(false));
  };

  useMountEffect(() => {
    if (IS_DEV_BUILD) {
      return;
    }
    dispatch(setData({ codePushVersion: overTheAir.label ?? null }));
    const start = async () => {
      if (await overTheAir.getIsAvailable()) {
        dispatch(setUpdateInstalled(true));
        await install();
      }
    };
    start().catch(() => {});
  });
  useAppReopened(() => {
    if (!IS_DEV_BUILD) {
      void install();
    }
  });
};

/** No native transition may be under way when an update restarts the app. */
export const useDisableAnimationsOnReload = () => {
  const isReloading = useAppSelector(app.selectors.selectIsReloadingByCodePush);
  useLayoutEffect(() => {
    setAnimationsEnabled(!isReloading);
  }, [isReloading]);
};

/** Fetches the server's config, and the latest version in the app store. */
const useRefreshConfig = () => {
  const dispatch = useDispatch();
  return async () => {
    dispatch(config.creators.fetch());
    if (!IS_PROD_BUILD) {
      return;
    }
    try {
      const { latestVersion, storeUrl } = await fetchStoreEntry();
      const isNeeded = !!latestVersion && isOlderVersion(VERSION, latestVersion);
      dispatch(setData({ updateData: { isNeeded, storeUrl, currentVersion: VERSION } }));
    } catch (error) {
      captureException(error);
    }
  };
};

/** Keeps the server's settings fresh, and sends customers of too old an app to the store. */
export const useAppConfigAndUpdate = () => {
  const refresh = useEvent(useRefreshConfig());
  const network = useNetInfo();
  const { isConnected, isInternetReachable } = network;
  useEffect(() => {
    // Google's "no" does not mean that our service can't be reached: some networks block its check.
    if (isConnected && typeof isInternetReachable === 'boolean') {
      void refresh();
    }
  }, [isConnected, isInternetReachable]);
  useAppReopened(refresh);
  useEffect(() => trackNetStateChanged(network), [network]);

  // The guard lets no guest go anywhere while the splash shows.
  const mustUpdate = useAppSelector(
    state =>
      app.selectors.selectShouldForceUpdate(state) && !gates.selectors.selectIsSplashVisible(state),
  );
  useEffect(() => {
    if (!mustUpdate) {
      return;
    }
    const timer = setTimeout(() => navigate('AppUpdate'), MODAL_ANIMATION_DURATION);
    return () => clearTimeout(timer);
  }, [mustUpdate]);

  const routeName = useCurrentRouteName();
  const previousName = useRef(routeName);
  useEffect(() => {
    if (previousName.current === 'AppUpdate' && routeName !== 'AppUpdate') {
      navigate('AppUpdate');
    }
    previousName.current = routeName;
  }, [routeName]);
};
