import type { StoreEntry } from './types';

/** No store stands between a browser and the app. */
export const fetchStoreEntry = async (): Promise<StoreEntry> => ({});
