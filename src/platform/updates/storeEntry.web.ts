import type { StoreEntry } from './types';

/** The browser's version has no app store. */
export const fetchStoreEntry = async (): Promise<StoreEntry> => ({});
