import type { CrashReporter } from './types';

const reporter: jest.Mocked<CrashReporter> = {
  start: jest.fn(),
  captureException: jest.fn(),
  addBreadcrumb: jest.fn(),
  setTag: jest.fn(),
  setUser: jest.fn(),
};

beforeEach(() => jest.resetAllMocks());

function load({ dsn = 'https://key@host/1', model = 'Pixel', options = '' } = {}) {
  jest.doMock('@/config/build', () => ({
    Config: { CONFIG_NAME: 'staging', SENTRY_OPTIONS: options },
    SENTRY_DSN: dsn,
    SENTRY_ENABLED: dsn !== '',
  }));
  jest.doMock('../device', () => ({ IS_EMULATOR: model.includes('Android SDK') }));
  jest.doMock('./crashReporter', () => ({ crashReporter: reporter }));
  let loaded: unknown;
  jest.isolateModules(() => {
    loaded = require('./report');
  });
  return loaded as typeof import('./report');
}

test.each([
  ['without an address', { dsn: '' }],
  ['on an emulator', { model: 'Android SDK built for x86' }],
])('%s nothing reaches the reporter', (_name, build) => {
  const { initSentry, captureException, addSentryInfo } = load(build);
  initSentry();
  captureException(new Error('lost'));
  addSentryInfo('Apple Auth', 'cancelled');
  for (const call of Object.values(reporter)) {
    expect(call).not.toHaveBeenCalled();
  }
});

test('a reporter that throws never reaches the caller', () => {
  for (const call of Object.values(reporter)) {
    call.mockImplementation(() => {
      throw new Error('reporter');
    });
  }
  const { initSentry, captureException, addSentryInfo } = load();
  expect(() => {
    initSentry();
    captureException('persistor not bootstraped at 2s');
    addSentryInfo('Apple Auth', 'cancelled');
  }).not.toThrow();
  expect(reporter.captureException).toHaveBeenCalledWith(
    'persistor not bootstraped at 2s',
    undefined,
  );
});

test.each([
  ['', { environment: 'staging' }],
  ['{"environment":"canary","sampleRate":0.5}', { environment: 'canary', sampleRate: 0.5 }],
  ['{oops', { environment: 'staging' }],
])('the build may add reporter options: "%s"', (options, expected) => {
  load({ options }).initSentry();
  expect(reporter.start).toHaveBeenCalledWith({ dsn: 'https://key@host/1', ...expected });
});

test('a wrapped function reports what it throws, and only that', async () => {
  const { captureExceptionFactory, AppError } = load();
  const error = new AppError('Autologout', 'TokenError');
  const divide = captureExceptionFactory((a: number, b: number) => {
    if (b === 0) {
      throw error;
    }
    return a / b;
  });
  expect(divide(6, 3)).toBe(2);
  expect(divide(6, 0)).toBeUndefined();

  const later = captureExceptionFactory(async () => {
    throw new Error('later');
  });
  await expect(later()).rejects.toThrow('later');

  expect(reporter.captureException.mock.calls).toEqual([[error, undefined]]);
  expect(`${error}`).toBe('TokenError: Autologout');
  expect(new AppError()).toMatchObject({ name: 'AppError', message: '' });
});
