import { claimEntry, dropOwnEntries } from './ownEntries.web';
import type { Storage } from './types';

export type { Storage } from './types';

const CUSTOMER = '@api/auth';
const TOKENS = '@state/credentials';

/** The entries as this window has last read or written them. */
const known = new Map<string, string | null>();
let isLeaving = false;

/** Whom an entry names, if somebody is signed in: a guest's record has no email address. */
const readCustomer = (entry: string | null = null): unknown => {
  try {
    const { user } = JSON.parse(entry ?? '').state.data;
    return user.email ? user._id : undefined;
  } catch {
    return undefined;
  }
};
const readStoredCustomer = () => readCustomer(localStorage.getItem(CUSTOMER));

const store = (key: string) => {
  const value = known.get(key);
  if (value) {
    localStorage.setItem(key, value);
  } else {
    localStorage.removeItem(key);
  }
};

/**
 * Stores the customer's record or tokens, with whatever must change along. `previous` is who was signed in
 * here before.
 */
const storeCustomer = (key: string, previous: unknown) => {
  const customer = readCustomer(known.get(CUSTOMER));
  const stored = readStoredCustomer();
  const hasSignedIn = !previous && !!customer;
  if (stored !== previous && !hasSignedIn) {
    // Another window knows better who is signed in. Tokens alone, as during a sign-in, are nobody's.
    return;
  }
  if (stored && stored !== customer) {
    // Nothing of the last customer stays, whichever window has kept it.
    dropOwnEntries();
    [...known.keys()].forEach(store);
  } else {
    // A window that was opened during the sign-in may have dropped the tokens.
    (hasSignedIn ? [CUSTOMER, TOKENS] : [key]).forEach(store);
  }
};

const onWrite = (run: (key: string) => void) =>
  window.addEventListener('storage', ({ key }) => key && run(key));

export const storage: Storage = {
  readAll: async keys => {
    for (const key of keys) {
      known.set(key, localStorage.getItem(key));
    }
    return Object.fromEntries(keys.map(key => [key, known.get(key) ?? null]));
  },
  write: async (key, value) => {
    if (isLeaving) {
      return;
    }
    const previous = readCustomer(known.get(CUSTOMER));
    known.set(key, value);
    if (key === CUSTOMER || key === TOKENS) {
      storeCustomer(key, previous);
    } else {
      store(key);
    }
  },
  windows: { watch: onWrite, claim: claimEntry },
};

// Whoever signs out in one window is signed out in all, and whoever signs in there as somebody else is that
// customer in all. Until the new page is there, this one goes on as before, and must store nothing more.
onWrite(key => {
  const customer = readCustomer(known.get(CUSTOMER));
  if (key === CUSTOMER && customer && customer !== readStoredCustomer()) {
    isLeaving = true;
    window.location.reload();
  }
});
