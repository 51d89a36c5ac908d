import type { CardScanner } from './types';

/** A browser has no text reader of its own. */
export const cardScanner: CardScanner = { isSupported: () => false, Scanner: () => null };
