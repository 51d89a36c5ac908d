import { Platform } from 'react-native';
import defaults from './buildDefaults.json';
import { buildValues } from './buildValues';

if (!buildValues.ENV) {
  throw new Error('ENV variable is not defined');
}

export const IS_IOS = Platform.OS === 'ios';
/** The browser counts as Android, so exactly one of the two is true everywhere. */
export const IS_ANDROID = !IS_IOS;
/** True while an automated UI test drives the app, as the platform reports it. */
export const IS_TESTING = Boolean(Platform.isTesting);

/** Query part of links to the help site. */
export const UTM = `utm_source=${IS_IOS ? 'ios-app' : 'android-app'}&utm_medium=help`;

const given = { ...defaults, ...buildValues };

/** A browser build may name its own host by a path alone. Pages of the web need the whole address. */
const complete = (address: string) =>
  Platform.OS === 'web' && address.startsWith('/')
    ? new URL(address, window.location.href).href
    : address;

const WEB = complete(given.WEB);
const WEB_HELP = complete(given.WEB_HELP);

/** The build configuration. A value that the build was not given reads as the empty text. */
export const Config = Object.freeze({
  ...given,
  WEB,
  WEB_HELP,
  web: WEB,
  webHelp: `${WEB_HELP}?${UTM}`,
});

export const IS_DEV_BUILD = Config.ENV === 'DEV';
export const IS_PROD_BUILD = Config.CONFIG_NAME === 'production';
export const SENTRY_DSN = Config.SENTRY_DSN;
export const SENTRY_ENABLED = SENTRY_DSN !== '';
export const TRACKING_ENABLED = Config.SEGMENT_KEY !== '';
/** Any text turns tracing on, "false" too. */
export const LOGGER_TRACE_ENABLED = Config.LOGGER_TRACE_ENABLED !== '';
