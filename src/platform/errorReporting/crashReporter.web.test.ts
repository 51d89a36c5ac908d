/*
 * Drives the browser's crash reporter with a faked `fetch` and faked listeners, and reads the
 * reports back from the recorded requests. The tests share one module and its state, so their
 * order matters: the first calls `start`, and the later ones need the address and the listeners
 * that it set.
 */
import { crashReporter } from './crashReporter.web';
import { setReportDetails } from './prepareReport';

const listeners: Record<string, (event: object) => void> = {};
const send = jest.fn(async (_address: string, _request: { body: string }) => ({}));

beforeAll(() => {
  Object.assign(globalThis, {
    fetch: send,
    // Keeps what `start` registers, so that a test can fire an event by calling the listener.
    addEventListener: (name: string, listen: (event: object) => void) => {
      listeners[name] = listen;
    },
  });
});

/**
 * A body is three lines of JSON: the id, the type and, at index 2, the report.
 */
const lastReport = () => JSON.parse(send.mock.lastCall?.[1].body.split('\n')[2] ?? '');

test('sends what went wrong, with its traces and without secrets', () => {
  // Without an address the error is dropped, not held back for later.
  crashReporter.captureException(new Error('before the start'));
  expect(send).not.toHaveBeenCalled();

  crashReporter.start({ dsn: 'https://key@reports.test/sub/42', environment: 'staging' });
  setReportDetails(() => ({ lastAction: { type: '@AUTH_FETCH', password: 's3cret' } }));
  crashReporter.setTag('login-provider', 'email');
  crashReporter.addBreadcrumb({ message: 'Rendered: Feed', level: 'info' });
  const extra = { response: { config: { headers: { Authorization: 'Bearer s3cret' } } } };
  crashReporter.captureException(new TypeError('no such look'), { extra });

  const [address, request] = send.mock.lastCall ?? [];
  // The last part of the DSN's path, 42, is the project, and `/api` goes in before it.
  expect(address).toBe('https://reports.test/sub/api/42/envelope/?sentry_version=7&sentry_key=key');
  expect(request?.body).not.toContain('s3cret');
  expect(lastReport()).toMatchObject({
    environment: 'staging',
    exception: { values: [{ type: 'TypeError', value: 'no such look' }] },
    breadcrumbs: [{ message: 'Rendered: Feed' }],
    tags: { 'login-provider': 'email' },
    extra: { lastAction: { type: '@AUTH_FETCH' } },
  });
});

test('sends a report again that the browser has no room for beside the others', async () => {
  // Only the first request is refused; the next gets the usual answer.
  send.mockClear().mockRejectedValueOnce(new TypeError('Failed to fetch'));
  crashReporter.captureException(new Error('one of many'));
  // `captureException` doesn't hand out the promise of its sending, so the test waits for the
  // second request to go out.
  await new Promise(process.nextTick);
  expect(send.mock.calls.map(([, request]) => request)).toEqual([
    { method: 'POST', keepalive: true, body: expect.stringContaining('one of many') },
    { method: 'POST', body: expect.stringContaining('one of many') },
  ]);
});

test('reports what nobody caught', () => {
  // A reason that is no `Error` has no name or stack, so its text is sent as `message`.
  listeners.unhandledrejection?.({ reason: 'gone' });
  expect(lastReport()).toMatchObject({ message: 'gone' });
});
