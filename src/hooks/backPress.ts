import { BackHandler } from 'react-native';

/** Answers true when the press is dealt with. The listener that was added last is asked first. */
export type OnBackPress = () => boolean;

/** Listens to the phone's back button until the function that it returns is called. */
export const listenToBackPress = (onPress: OnBackPress) => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onPress);
  return () => subscription.remove();
};
