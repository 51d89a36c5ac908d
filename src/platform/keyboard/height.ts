import { useKeyboardState } from 'react-native-keyboard-controller';

/** The height of the keyboard on the screen: 0 while it is hidden. */
export const useKeyboardHeight = () =>
  useKeyboardState(({ isVisible, height }) => (isVisible ? height : 0));
