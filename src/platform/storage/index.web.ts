import type { Storage } from './types';

export type { Storage } from './types';

/** Who is signed in: the entry names an email address for just as long. */
const CUSTOMER = '@api/auth';
const getIsSignedIn = (entry: string | null) => !!entry?.includes('"email":"');

/** In this window, by what it has last read or written. */
let isSignedIn = false;
let isLeaving = false;

const note = (key: string, entry: string | null) => {
  if (key === CUSTOMER) {
    isSignedIn = getIsSignedIn(entry);
  }
  return entry;
};

export const storage: Storage = {
  readAll: async keys =>
    Object.fromEntries(keys.map(key => [key, note(key, localStorage.getItem(key))])),
  write: async (key, value) => {
    if (!isLeaving) {
      note(key, value);
      localStorage.setItem(key, value);
    }
  },
};

// Whoever signs out in one window is signed out in all. Until the new page is there, this one goes on as
// the customer, and would sign them in again with what it still stores.
window.addEventListener('storage', ({ key, newValue }) => {
  if (key === CUSTOMER && isSignedIn && !getIsSignedIn(newValue)) {
    isLeaving = true;
    window.location.reload();
  }
});
