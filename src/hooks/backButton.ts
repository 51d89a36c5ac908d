import { useEffect } from 'react';
import { isAndroid } from '@/config/constants';
import { listenToBackPress } from './backPress';
import { useIsFocused } from './navigation';
import { useCurrentRef } from './render';

/** The back button does this, and nothing else, for as long as the component is there. */
export const useBackHandler = (onPress: () => void) => {
  const latest = useCurrentRef(onPress);
  useEffect(() => {
    if (!isAndroid) {
      return;
    }
    return listenToBackPress(() => {
      latest.current();
      return true;
    });
  }, [latest]);
};

/** The back button does nothing while this screen is in front. */
export const useDisableBackHandler = () => {
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!isAndroid || !isFocused) {
      return;
    }
    return listenToBackPress(() => true);
  }, [isFocused]);
};
