import { AFTER_FIRST_UNLOCK, deleteItemAsync, getItemAsync, setItemAsync } from 'expo-secure-store';
import { BUNDLE_ID } from '../device';
import type { Keychain, Secret } from './types';

/** Quotes nothing of the entry: a parser's own message could, and it goes to the crash reporter. */
const UNREADABLE = 'The keychain entry is unreadable';

/** iOS may start the app behind the lock, to tell it of an upload's end. */
const OPTIONS = { keychainAccessible: AFTER_FIRST_UNLOCK };

const parse = (text: string): Secret | null => {
  let entry: Partial<Secret> | null;
  try {
    entry = JSON.parse(text);
  } catch {
    throw new Error(UNREADABLE);
  }
  const { email, credentials } = entry ?? {};
  return typeof email === 'string' && email && typeof credentials === 'object' && credentials
    ? { email, credentials }
    : null;
};

export const keychain: Keychain = {
  isAvailable: true,
  read: async () => {
    const text = await getItemAsync(BUNDLE_ID);
    return text ? parse(text) : null;
  },
  write: secret =>
    secret ? setItemAsync(BUNDLE_ID, JSON.stringify(secret), OPTIONS) : deleteItemAsync(BUNDLE_ID),
};
