import { randomId } from './randomId';

/** A random id that this browser keeps under the given key; a new one each time if it can't. */
export function browserId(key: string): string {
  try {
    return localStorage.getItem(key) ?? renewBrowserId(key);
  } catch {
    return randomId();
  }
}

export function renewBrowserId(key: string): string {
  const id = randomId();
  try {
    localStorage.setItem(key, id);
  } catch {
    // Storage is switched off or full: the id holds until the page closes.
  }
  return id;
}
