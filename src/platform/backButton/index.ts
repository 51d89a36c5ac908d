import { BackHandler } from 'react-native';
import type { ListenToBackPress } from './types';

export const listenToBackPress: ListenToBackPress = onPress => {
  const subscription = BackHandler.addEventListener('hardwareBackPress', onPress);
  return () => subscription.remove();
};
