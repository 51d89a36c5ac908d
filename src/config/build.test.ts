import type { BuildValues } from './buildValues';

type Phone = {
  OS?: 'ios' | 'android' | 'web';
  isTesting?: boolean;
  width?: number;
  height?: number;
  pixelRatio?: number;
};

/** Loads the constants as a build with these values would, on this phone. */
function load(buildValues: BuildValues, phone: Phone = {}) {
  const { OS = 'android', isTesting = false, width = 400, height = 800, pixelRatio = 2 } = phone;
  jest.doMock('./buildValues', () => ({ buildValues }));
  jest.doMock('react-native', () => ({
    Platform: { OS, isTesting },
    Dimensions: { get: () => ({ width, height }) },
    PixelRatio: { get: () => pixelRatio },
  }));
  let loaded: unknown;
  jest.isolateModules(() => {
    loaded = { ...require('./build'), ...require('./screen'), ...require('./constants') };
  });
  return loaded as typeof import('./build') &
    typeof import('./screen') &
    typeof import('./constants');
}

afterAll(() => jest.dontMock('react-native'));

test('a build without ENV does not start', () => {
  expect(() => load({ URL_API: 'https://api/' })).toThrow('ENV variable is not defined');
});

test.each<[BuildValues, Partial<typeof import('./build')>]>([
  [{ ENV: 'DEV' }, { IS_DEV_BUILD: true, IS_PROD_BUILD: false }],
  [{ ENV: 'dev' }, { IS_DEV_BUILD: false }],
  [
    { ENV: 'PROD', CONFIG_NAME: 'production' },
    { IS_DEV_BUILD: false, IS_PROD_BUILD: true },
  ],
  [{ ENV: 'DEV', LOGGER_TRACE_ENABLED: 'false' }, { LOGGER_TRACE_ENABLED: true }],
  [{ ENV: 'DEV' }, { LOGGER_TRACE_ENABLED: false, TRACKING_ENABLED: false, SENTRY_ENABLED: false }],
])('%j sets the flags %j', (values, flags) => {
  expect(load(values)).toMatchObject(flags);
});

test('the browser goes the Android way', () => {
  const build = load({ ENV: 'DEV', WEB_HELP: 'https://help' }, { OS: 'web' });
  expect(build).toMatchObject({ IS_ANDROID: true, IS_IOS: false });
  expect(build.Config.webHelp).toBe('https://help?utm_source=android-app&utm_medium=help');
});

test('a value that the build lacks never shows as a word in an address', () => {
  const { Config } = load({ ENV: 'DEV' });
  expect([Config.web, Config.webHelp, Config.URL_API].join()).not.toContain('undefined');
});

test.each<[Phone, object]>([
  [
    { width: 800, height: 400 },
    { screenWidth: 400, screenHeight: 800 },
  ],
  [{ height: 667 }, { isScreenSmall: false }],
  [{ height: 666 }, { isScreenSmall: true, shouldSaveVerticalSpace: true }],
  [{ height: 699, OS: 'ios' }, { isScreenSmall: true }],
  [{ pixelRatio: 2.5 }, { isHighDensityScreen: true }],
  [{ pixelRatio: 2.5, OS: 'ios' }, { isHighDensityScreen: false }],
  [{ width: 360 }, { breakpoints: { small: true } }],
  [{ width: 361 }, { breakpoints: { small: false } }],
  [{ isTesting: true }, { DEBOUNCE_TIME: 0 }],
])('on the phone %j: %j', (phone, facts) => {
  expect(load({ ENV: 'DEV' }, phone)).toMatchObject(facts);
});
