import type { ListenToBackPress, OnBackPress } from './types';

const listeners: OnBackPress[] = [];

const onKeyDown = (event: KeyboardEvent) => {
  if (event.key !== 'Escape' || event.isComposing) {
    return;
  }
  const focused = document.activeElement;
  if (focused instanceof HTMLInputElement || focused instanceof HTMLTextAreaElement) {
    // As on a phone, where the first press puts the keyboard away.
    focused.blur();
    return;
  }
  listeners.findLast(onPress => onPress());
};

/** In a browser the Escape key is the back button. */
export const listenToBackPress: ListenToBackPress = onPress => {
  if (listeners.length === 0) {
    // In the capture phase: react-native-web's text fields stop key events from bubbling.
    window.addEventListener('keydown', onKeyDown, true);
  }
  listeners.push(onPress);
  return () => {
    listeners.splice(listeners.lastIndexOf(onPress), 1);
    if (listeners.length === 0) {
      window.removeEventListener('keydown', onKeyDown, true);
    }
  };
};
