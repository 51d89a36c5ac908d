import { randomId } from '../device/randomId';
import { prepareReport } from './prepareReport';
import type { Breadcrumb, CrashReporter, ReportContext } from './types';

const MOST_BREADCRUMBS = 100;

let address: string | undefined;
let environment = '';
let breadcrumbs: (Breadcrumb & { timestamp: number })[] = [];
let user: Record<string, unknown> | undefined;
const tags: Record<string, string> = {};

const now = () => Date.now() / 1000;

/** A Sentry DSN, "https://key@host/path/project", names both the key and the endpoint. */
function addressOf(dsn: string): string {
  const { protocol, host, pathname, username } = new URL(dsn);
  const slash = pathname.lastIndexOf('/');
  const place = `${protocol}//${host}${pathname.slice(0, slash)}/api${pathname.slice(slash)}`;
  return `${place}/envelope/?sentry_version=7&sentry_key=${username}`;
}

function describe(error: unknown, { extra }: ReportContext = {}) {
  if (!(error instanceof Error)) {
    return { message: typeof error === 'string' ? error : JSON.stringify(error), extra };
  }
  const exception = { values: [{ type: error.name, value: error.message }] };
  return { exception, extra: { ...extra, stack: error.stack } };
}

async function send(to: string, body: string) {
  const request = { method: 'POST', body };
  try {
    await fetch(to, { ...request, keepalive: true });
  } catch {
    // A browser takes only 64 KB at a time of what may outlive the page.
    await fetch(to, request).catch(() => {
      // The report is lost: there is nobody left to tell.
    });
  }
}

function captureException(error: unknown, context?: ReportContext): void {
  if (!address) {
    return;
  }
  const id = randomId();
  const report = prepareReport({
    ...describe(error, context),
    event_id: id,
    timestamp: now(),
    platform: 'javascript',
    level: 'error',
    environment,
    breadcrumbs,
    tags,
    user,
  });
  const body = [{ event_id: id }, { type: 'event' }, report].map(part => JSON.stringify(part));
  void send(address, body.join('\n'));
}

/** Sentry's browser SDK is far too large for the entry bundle, so this sends the reports itself. */
export const crashReporter: CrashReporter = {
  start(options) {
    address = addressOf(options.dsn);
    environment = options.environment;
    window.addEventListener('error', event => captureException(event.error ?? event.message));
    window.addEventListener('unhandledrejection', event => captureException(event.reason));
  },
  captureException,
  addBreadcrumb(breadcrumb) {
    if (!address) {
      return;
    }
    breadcrumbs = [...breadcrumbs, { ...breadcrumb, timestamp: now() }].slice(-MOST_BREADCRUMBS);
  },
  setTag(name, value) {
    tags[name] = value;
  },
  setUser(next) {
    user = next;
  },
};
