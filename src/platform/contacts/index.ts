import type { PhoneBook } from './types';

/** The app reads contacts on iOS only. */
export const phoneBook: PhoneBook = {
  getPermission: async () => 'unavailable',
  requestPermission: async () => 'unavailable',
  readAll: () => Promise.reject(new Error('There is no phone book here')),
};
