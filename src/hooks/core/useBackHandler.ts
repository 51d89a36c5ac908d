import { useEffect } from 'react';
import { IS_ANDROID } from '@/config/build';
import { listenToBackPress } from '@/platform/backButton';
import { useIsFocused } from './navigation';
import { useEvent } from './useEvent';

/** The back button does this, and nothing else, while the component is there and `isActive`. */
export const useBackHandler = (onPress: () => void, isActive = true) => {
  const press = useEvent(onPress);
  useEffect(() => {
    if (!IS_ANDROID || !isActive) {
      return;
    }
    return listenToBackPress(() => {
      press();
      return true;
    });
  }, [isActive]);
};

/** The back button does nothing while this screen is in front. */
export const useDisableBackHandler = () => useBackHandler(() => {}, useIsFocused());
