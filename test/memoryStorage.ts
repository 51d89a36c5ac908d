import type { Storage } from '@/platform/storage';

/** Stored texts that a test can look into, or prepare. */
export const memoryStorage = (
  texts: Record<string, string> = {},
): Storage & { texts: typeof texts } => ({
  texts,
  readAll: async keys => Object.fromEntries(keys.map(key => [key, texts[key] ?? null])),
  write: async (key, value) => {
    texts[key] = value;
  },
});
