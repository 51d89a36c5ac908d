import type { Storage } from './types';

export type { Storage } from './types';

export const storage: Storage = {
  readAll: async keys => Object.fromEntries(keys.map(key => [key, localStorage.getItem(key)])),
  write: async (key, value) => localStorage.setItem(key, value),
};
