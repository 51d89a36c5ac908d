import { browserId, renewBrowserId } from '../device/browserId';
import { randomId } from '../device/randomId';
import type { AnalyticsClient } from './types';

const ADDRESS = 'https://api.segment.io/v1/batch';
const FLUSH_AT = 5;
const FLUSH_INTERVAL = 10_000;
/** While the service can't be reached, the newest messages wait. */
const MOST_WAITING = 100;
const ID_KEY = 'analyticsId';

let writeKey: string | undefined;
let anonymousId = '';
let userId = '';
let waiting: object[] = [];
let timer: ReturnType<typeof setTimeout> | undefined;

function add(message: object): void {
  if (!writeKey) {
    return;
  }
  waiting.push({
    ...message,
    anonymousId,
    userId: userId || undefined,
    messageId: randomId(),
    timestamp: new Date().toISOString(),
  });
  if (waiting.length >= FLUSH_AT) {
    void flush();
  } else {
    timer ??= setTimeout(flush, FLUSH_INTERVAL);
  }
}

async function flush(): Promise<void> {
  clearTimeout(timer);
  timer = undefined;
  if (!waiting.length) {
    return;
  }
  const batch = waiting;
  waiting = [];
  try {
    // Sent as plain text to avoid a CORS preflight; `keepalive` lets it finish when the page
    // closes.
    const answer = await fetch(ADDRESS, {
      method: 'POST',
      body: JSON.stringify({ writeKey, batch }),
      keepalive: true,
    });
    if (answer.status >= 500) {
      throw new Error('Not taken');
    }
  } catch {
    waiting = [...batch, ...waiting].slice(-MOST_WAITING);
  }
}

/** Segment's React Native client does not run in a browser, so this calls its HTTP API. */
export const analyticsClient: AnalyticsClient = {
  start(key) {
    writeKey = key;
    anonymousId = browserId(ID_KEY);
    document.addEventListener('visibilitychange', () => {
      if (document.visibilityState === 'hidden') {
        void flush();
      }
    });
  },
  track: (event, properties) => add({ type: 'track', event, properties }),
  async identify(id, traits) {
    userId = id;
    add({ type: 'identify', traits });
  },
  screen: name => add({ type: 'screen', name }),
  flush,
  async reset() {
    if (!writeKey) {
      return;
    }
    userId = '';
    anonymousId = renewBrowserId(ID_KEY);
  },
  getAnonymousId: async () => anonymousId || undefined,
};
