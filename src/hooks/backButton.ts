import { useEffect } from 'react';
import { isAndroid } from '@/config/constants';
import { listenToBackPress } from './backPress';
import { useIsFocused } from './navigation';
import { useCurrentRef } from './render';

/** The back button does this, and nothing else, while the component is there and `isActive`. */
export const useBackHandler = (onPress: () => void, isActive = true) => {
  const latest = useCurrentRef(onPress);
  useEffect(() => {
    if (!isAndroid || !isActive) {
      return;
    }
    return listenToBackPress(() => {
      latest.current();
      return true;
    });
  }, [latest, isActive]);
};

/** The back button does nothing while this screen is in front. */
export const useDisableBackHandler = () => useBackHandler(() => {}, useIsFocused());
