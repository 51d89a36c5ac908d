/*
 * Keeps no log: writing does nothing, and reading gives no files and zero bytes.
 */
import type { Logger } from './types';

const ignore = () => {};

export const logger: Logger = {
  log: ignore,
  trace: ignore,
  setTraceEnabled: ignore,
  getLogFiles: async () => [],
  getLogStats: async () => ({ bytes: 0 }),
  share: async () => {},
};
