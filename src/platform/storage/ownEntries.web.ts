import { makeUuid } from '@/utils/uuid';

// Each window locks its own entries, and the browser ends a window's locks when it is closed. An insecure page
// has no locks: there all windows share the common entry.
const { locks } = navigator as Partial<Navigator>;

/** Milliseconds. A page that is loaded anew may still find the lock of the one before. */
const LOCK_END = 1000;

/** Says whether this window has got the lock, which it then keeps. */
const lock = (name: string, options: LockOptions = { ifAvailable: true }) =>
  new Promise<boolean>(resolve => {
    const keep = (held: Lock | null) => {
      resolve(!!held);
      return held && new Promise(() => {});
    };
    locks?.request(name, options, keep).catch(() => resolve(false));
  });

const lockSoon = (name: string) => {
  const waiting = new AbortController();
  setTimeout(() => waiting.abort(), LOCK_END);
  return lock(name, { signal: waiting.signal });
};

const commonKeys = new Set<string>();

/** What all windows, open or closed, have in place of the common entry. An earlier version had only that one. */
const findEntries = (key: string) =>
  Object.keys(localStorage).filter(name => `${name}/`.startsWith(`${key}/`));

const findFreeEntry = async (key: string) => {
  // Outlives a reload: the window goes on with its own.
  const last = sessionStorage.getItem(key);
  const names = findEntries(key);
  if (last && names.includes(last) && (await lockSoon(last))) {
    return last;
  }
  for (const name of names) {
    if (name !== last && (await lock(name))) {
      return name;
    }
  }
  return undefined;
};

/** Gives this window an entry of its own in place of a common one. */
export const claimEntry = async (key: string) => {
  if (!locks) {
    return key;
  }
  commonKeys.add(key);
  let name = await findFreeEntry(key);
  if (!name) {
    name = `${key}/${makeUuid()}`;
    void lock(name);
  }
  sessionStorage.setItem(key, name);
  return name;
};

/** Also drops what other windows have. */
export const dropOwnEntries = () => {
  for (const name of [...commonKeys].flatMap(findEntries)) {
    localStorage.removeItem(name);
  }
};
