import type { Keychain } from './types';

/** A browser has no secure storage. */
export const keychain: Keychain = {
  isAvailable: false,
  read: async () => null,
  write: async () => {},
};
