import type { ExpoConfig } from 'expo/config';
import app from './src/config/app.json';

/** The middle of the gradient with which the app's own start screen goes on. */
const splashColor = '#e072e1';

/** In place before the first drawing. The display face is loaded by the app, under its own name. */
const fonts = ['Light', 'Regular', 'SemiBold', 'Bold']
  .map(weight => `./assets/fonts/Montserrat-${weight}.ttf`)
  .concat('./assets/fonts/Icons.ttf');

const { readEnvironment } = require('./scripts/buildValues') as {
  readEnvironment: (project: string) => Readonly<Record<string, string | undefined>>;
};

/** Native set-up that needs an account with somebody: without its value the build goes without. */
const environment = readEnvironment(__dirname);
const { BRANCH_KEY, FACEBOOK_APP_ID, FACEBOOK_CLIENT_TOKEN, GOOGLE_URL_SCHEME, UPDATES_URL } =
  environment;

type Plugin = [string, object];
const getAccountPlugins = (): Plugin[] => [
  ...(BRANCH_KEY
    ? [['@config-plugins/react-native-branch', { apiKey: BRANCH_KEY }] as Plugin]
    : []),
  ...(GOOGLE_URL_SCHEME
    ? [['@react-native-google-signin/google-signin', { iosUrlScheme: GOOGLE_URL_SCHEME }] as Plugin]
    : []),
  ...(FACEBOOK_APP_ID
    ? [
        [
          'react-native-fbsdk-next',
          {
            appID: FACEBOOK_APP_ID,
            clientToken: FACEBOOK_CLIENT_TOKEN,
            displayName: 'Ostivan',
            scheme: `fb${FACEBOOK_APP_ID}`,
          },
        ] as Plugin,
      ]
    : []),
];

const config: ExpoConfig = {
  name: 'Ostivan',
  slug: 'ostivan',
  scheme: 'ostivan',
  version: app.version,
  orientation: 'portrait',
  userInterfaceStyle: 'automatic',
  icon: './assets/icon.png',
  ios: {
    bundleIdentifier: app.id,
    buildNumber: String(app.build),
    config: { usesNonExemptEncryption: false },
  },
  android: {
    package: app.id,
    versionCode: app.build,
    adaptiveIcon: {
      foregroundImage: './assets/adaptive-icon.png',
      backgroundImage: './assets/adaptive-icon-background.png',
    },
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-font', { fonts }],
    ['expo-secure-store', { faceIDPermission: false }],
    [
      'expo-splash-screen',
      { image: './assets/splash-icon.png', imageWidth: 76, backgroundColor: splashColor },
    ],
    'expo-system-ui',
    'expo-video',
    [
      'expo-media-library',
      {
        savePhotosPermission: 'Ostivan saves videos to your photos when you ask it to.',
        granularPermissions: [],
      },
    ],
    'expo-apple-authentication',
    'react-native-email-link',
    ...getAccountPlugins(),
  ],
  // The app asks for updates by itself, and says when one is put in place.
  updates: { url: UPDATES_URL, checkAutomatically: 'NEVER' },
  runtimeVersion: { policy: 'appVersion' },
};

export default config;
