import type { OverTheAir } from './types';

/** A browser gets the newest version with the page. */
export const overTheAir: OverTheAir = {
  label: undefined,
  getIsAvailable: async () => false,
  install: async () => ({ kind: 'nothingNew' }),
  restart: async () => window.location.reload(),
};
