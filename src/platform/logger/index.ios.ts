import { maskSecrets } from '../errorReporting/maskSecrets';
import type { Logger } from './types';

const MAX_BYTES = 500_000;
const MAX_LINE_LENGTH = 500;
/** Lines wait in memory for this many milliseconds: a write blocks the script. */
const WRITE_DELAY = 5000;

let isTracing = false;
let waiting: string[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

/** Writes the waiting lines. A full file loses its older half first. */
const flush = () => {
  const { File, Paths }: typeof import('expo-file-system') = require('expo-file-system');
  const lines = waiting.join('');
  waiting = [];
  clearTimeout(timer);
  timer = undefined;

  const file = new File(Paths.cache, 'ostivan.log');
  if (!file.exists) {
    file.create();
  } else if (file.size > MAX_BYTES) {
    const kept = file.textSync().slice(-MAX_BYTES / 2);
    file.writeSync(kept.slice(kept.indexOf('\n') + 1));
  }
  file.writeSync(lines, { append: true });
  return file;
};

const flushQuietly = () => {
  try {
    flush();
  } catch {
    // A full disk costs these lines and nothing else.
  }
};

const log = (message: string) => {
  const line = maskSecrets(message).replace(/\s+/g, ' ').slice(0, MAX_LINE_LENGTH);
  waiting.push(`${new Date().toISOString()} ${line}\n`);
  timer ??= setTimeout(flushQuietly, WRITE_DELAY);
};

export const logger: Logger = {
  log,
  trace(message) {
    if (isTracing) {
      log(message);
    }
  },
  setTraceEnabled(isEnabled) {
    isTracing = isEnabled;
  },
  getLogFiles: async () => [flush().uri],
  getLogStats: async () => ({ bytes: flush().size }),
  async share() {
    const { shareAsync }: typeof import('expo-sharing') = require('expo-sharing');
    for (const url of await logger.getLogFiles()) {
      await shareAsync(url, { UTI: 'public.plain-text' });
    }
  },
};
