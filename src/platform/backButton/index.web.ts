import type { ListenToBackPress, OnBackPress } from './types';

const listeners: OnBackPress[] = [];

/** A question lies over all listeners, and only its `cancel` event knows whether it may be put away. */
const press = () => {
  const question = [...document.querySelectorAll<HTMLDialogElement>('dialog[open]')].at(-1);
  if (!question) {
    return !!listeners.findLast(onPress => onPress());
  }
  if (question.dispatchEvent(new Event('cancel', { cancelable: true }))) {
    question.close();
  }
  return true;
};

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
  if (press()) {
    // The browser would close another question as well.
    event.preventDefault();
  }
};

/**
 * The window whose history counts. A wide one holds the app in a frame, and a reload would leave the
 * frame's own entries behind as Backs that do nothing.
 */
const findPage = () => {
  try {
    return window.parent.history.length > 0 ? window.parent : window;
  } catch {
    // The parent page is of another origin.
    return window;
  }
};
const page = findPage();

/**
 * How many entries lie over the page's own in the browser's history, for its Back to take away. The way up
 * again takes a moment, in which the customer may press Back twice more.
 */
const SPARES = 3;

/** Each entry's state is its place; the page's own has none. */
const getPlace = () => Number(page.history.state) || 0;

let place = getPlace();
let isOnWayOut = false;

/** Waits for a click, since Back passes over entries that a page has added by itself. */
const addSpares = () => {
  for (place = getPlace(); place < SPARES; place++) {
    page.history.pushState(place + 1, '');
  }
};

const onPopState = async () => {
  const presses = place - getPlace();
  place = getPlace();
  for (let count = 0; count < presses && !isOnWayOut; count++) {
    isOnWayOut = !press();
    // React Navigation loses the second of two steps that are taken at once.
    await new Promise(resolve => setTimeout(resolve));
  }
  if (isOnWayOut && place > 0) {
    page.history.go(-place);
  } else if (isOnWayOut) {
    isOnWayOut = false;
    page.history.back();
  } else if (place < SPARES) {
    page.history.go(SPARES - place);
  }
};

/** In a browser the Escape key is the back button, and so is the browser's own Back. */
export const listenToBackPress: ListenToBackPress = onPress => {
  if (listeners.length === 0) {
    // In the capture phase: react-native-web's text fields stop key events from bubbling.
    window.addEventListener('keydown', onKeyDown, true);
    window.addEventListener('click', addSpares, true);
    page.addEventListener('popstate', onPopState);
  }
  listeners.push(onPress);
  return () => {
    listeners.splice(listeners.lastIndexOf(onPress), 1);
    if (listeners.length === 0) {
      window.removeEventListener('keydown', onKeyDown, true);
      window.removeEventListener('click', addSpares, true);
      page.removeEventListener('popstate', onPopState);
    }
  };
};
