/*
 * Two flags in the store drive the handover. Once the animated splash is laid out, the boot splash
 * is hidden and its flag cleared, which starts the logo; the logo's end clears the splash flag and
 * unmounts the splash.
 */
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';
import { useAppSelector, useGetState } from '@/hooks/core/store';
import { app } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { hideBootSplash } from '../bootSplash';
import { AnimatedSplash } from './AnimatedSplash';

const { setIsSplashVisible, setIsBootSplashVisible } = gates.creators;

/** Leads from the native splash screen through the animated splash into the app. */
export function SplashController() {
  const getState = useGetState();
  const dispatch = useDispatch();
  const isSplashVisible = useAppSelector(gates.selectors.selectIsSplashVisible);
  /** An over-the-air update has just restarted the app: the customer has seen the splash. */
  const [wasReloaded] = useState(() => app.selectors.selectIsReloadingByCodePush(getState()));
  const [isLaidOut, setIsLaidOut] = useState(false);
  const isShown = isSplashVisible && !wasReloaded;

  useEffect(() => {
    if (wasReloaded) {
      dispatch(setIsSplashVisible(false));
      // Clearing the flag does not bring the splash back, as wasReloaded keeps its first value.
      dispatch(app.creators.setUpdateInstalled(false));
    }
  }, [wasReloaded, dispatch]);

  // Where no splash is drawn, no layout will come, so there is nothing to wait for.
  const canBootSplashGo = !isShown || isLaidOut;
  useEffect(() => {
    if (canBootSplashGo) {
      const end = () => dispatch(setIsBootSplashVisible(false));
      // A refusal must clear the flag too: the logo would otherwise never play, and onFinish would
      // not come.
      hideBootSplash().then(end, end);
    }
  }, [canBootSplashGo, dispatch]);

  return isShown ? (
    <AnimatedSplash
      onLayout={() => setIsLaidOut(true)}
      onFinish={() => dispatch(setIsSplashVisible(false))}
    />
  ) : null;
}
