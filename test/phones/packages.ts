// The native side of the packages that the app uses. A new package adds its lines here, in the
// order of the alphabet. Only spell out what must answer: every other method is there, and silent.
import { randomBytes } from 'node:crypto';
import app from '../../src/config/app.json';
import {
  createCameraModule,
  createImageManipulatorModule,
  createLivePublisherModule,
  createVideoTrimModule,
} from './native/camera';
import { type Device, type Modules, withConstants } from './native/device';
import type { ExpoClasses } from './native/expo';
import { createFileSystemModule } from './native/fileSystem';
import { FRAME } from './native/runtime';
import { createVideoModule } from './native/video';

/**
 * The error comes first, as the storage methods below use it: null and the pairs after a read,
 * null alone after a write.
 */
type Tell = (error: null, result?: unknown) => void;

/**
 * One answer for the permission calls of the camera, contacts, media library, notifications and
 * tracking, so no walk is held up by a refusal there.
 */
const granted = async () => ({ granted: true, status: 'granted', canAskAgain: true });

/**
 * Spread after the camera module in ExpoCamera, so these four replace any methods of the same name
 * there.
 */
const mayFilm = {
  getCameraPermissionsAsync: granted,
  getMicrophonePermissionsAsync: granted,
  requestCameraPermissionsAsync: granted,
  requestMicrophonePermissionsAsync: granted,
};

/** What packages ask for with `requireNativeModule`: "Cannot find native module 'Name'". */
export const createExpoPackages = (device: Device, classes: ExpoClasses): Modules => ({
  ExpoAppleAuthentication: {},
  ExpoApplication: {
    applicationId: app.id,
    nativeApplicationVersion: app.version,
    nativeBuildVersion: String(app.build),
    androidId: 'a1',
  },
  ExpoAsset: { downloadAsync: async (url: string) => url },
  ExpoCamera: { ...createCameraModule(device), ...mayFilm },
  ExpoBadgeModule: { setBadgeCountAsync: async () => true },
  ExpoClipboard: {},
  ExpoContacts: {},
  ExpoContactsNext: {
    Contact: class {
      /**
       * The array is made in this process, while the bundle runs in a context that has an Array of
       * its own, so it goes through device.adopt before the app gets it.
       */
      static getAllDetails = async () =>
        device.adopt([{ id: 'zoe', givenName: 'Zoe', phones: [{ number: '+1 555 0101' }] }]);
      id = 'contact';
    },
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
  },
  ExpoDevice: { brand: 'brand', modelName: 'model', osVersion: '15' },
  ExpoFontLoader: { getLoadedFonts: () => [] },
  ExpoHaptics: {},
  ExpoImage: { Image: class {}, prefetch: async () => true },
  ExpoImageManipulator: createImageManipulatorModule(device, classes),
  ExpoKeepAwake: {},
  ExpoMediaLibrary: {},
  ExpoMediaLibraryNext: {
    Asset: class {
      static create = async () => ({});
      id = 'asset';
    },
    Album: class {},
    Query: class {
      /**
       * The three builders return the query itself, so calls can be chained in any order. They
       * drop their arguments: whatever is filtered, sorted or limited, exe answers with its one
       * item. As arrow fields they keep the instance as their this, even when they are passed
       * around.
       */
      eq = () => this;
      orderBy = () => this;
      limit = () => this;
      exe = async () => device.adopt([{ id: 'content://media/1' }]);
    },
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
  },
  ExpoNotificationPermissionsModule: {
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
  },
  ExpoNotificationChannelManager: {},
  ExpoNotificationPresenter: {},
  ExpoNotificationScheduler: {},
  ExpoNotificationsEmitter: { getLastNotificationResponse: () => null },
  ExpoNotificationsHandlerModule: {},
  ExponentConstants: { manifest: '{}' },
  ExponentImagePicker: { launchImageLibraryAsync: async () => ({ canceled: true }) },
  ExpoPushTokenManager: {
    getDevicePushTokenAsync: async () => 'push-token',
    unregisterForNotificationsAsync: async () => {},
  },
  ExpoSecureStore: {
    // The synchronous read does not look at the lock; the asynchronous one below does. A key that
    // is not in the map gives null, not undefined.
    getValueWithKeySync: (key: string) => device.keychain.get(key) ?? null,
    async getValueWithKeyAsync(key: string) {
      // The lock is read at the time of the call, so a new try after unlock() in startPhone.ts
      // succeeds on this same module. Inside an async method the throw reaches the caller as a
      // rejected promise.
      if (device.isLocked) {
        throw new Error('The phone is locked');
      }
      return device.keychain.get(key) ?? null;
    },
    // The value comes before the key here, the other way round from Map.set. Both are strings, so
    // the type check would not notice a swap.
    setValueWithKeyAsync: async (value: string, key: string) => device.keychain.set(key, value),
    deleteValueWithKeyAsync: async (key: string) => device.keychain.delete(key),
  },
  ExpoSharing: {},
  ExpoSMS: {},
  ExpoSplashScreen: {},
  ExpoStoreReview: {},
  ExpoSystemUI: {},
  ExpoTextExtractor: { isSupported: true },
  ExpoTrackingTransparency: {
    getAdvertisingId: () => null,
    getPermissionsAsync: granted,
    requestPermissionsAsync: granted,
  },
  ExpoUpdates: {
    isEnabled: false,
    isEmbeddedLaunch: true,
    manifestString: '',
    manifest: undefined,
    commitTime: undefined,
    updateId: undefined,
    localAssets: {},
    initialContext: {},
  },
  ExpoVideo: createVideoModule(device, classes),
  FileSystem: createFileSystemModule(device, classes),
  LivePublisher: createLivePublisherModule(device),
});

/** What they ask for through `TurboModuleRegistry` or `NativeModules`: "'Name' could not be found". */
export const createNativePackages = (device: Device): Modules => ({
  AnalyticsReactNative: { getContextInfo: async () => ({}) },
  KeyboardController: {
    ...withConstants(device, { keyboardBorderRadius: 0 }),
    viewPositionInWindow: async () => device.adopt(FRAME),
  },
  RNBranch: {
    redeemInitSessionResult: async () => ({ params: {} }),
    getLatestReferringParams: async () => ({}),
    INIT_SESSION_START: 'start',
    INIT_SESSION_SUCCESS: 'success',
    INIT_SESSION_ERROR: 'error',
  },
  RNBranchEventEmitter: {},
  RNCAsyncStorage: {
    // The pairs follow the order of the keys, and a missing key keeps its place with null: for 'a'
    // and 'b' with only 'a' stored as 'x', the answer is [['a', 'x'], ['b', null]]. The values are
    // read during the call, so a write made before the callback runs does not change them.
    multiGet(keys: string[], tell: Tell) {
      const pairs = keys.map(key => [key, device.storage.get(key) ?? null]);
      device.later(() => tell(null, device.adopt(pairs)));
    },
    multiSet(pairs: [string, string][], tell: Tell) {
      // Stored during the call, before the callback is told, so a multiGet right after it already
      // finds the new values. Of two pairs with the same key, the later one stays.
      for (const [key, value] of pairs) {
        device.storage.set(key, value);
      }
      device.later(() => tell(null));
    },
  },
  RNCDatePicker: { open: () => new Promise(() => {}), dismiss: async () => true },
  RNCNetInfo: {
    getCurrentState: async () =>
      device.adopt({ type: 'wifi', isConnected: true, isInternetReachable: true, details: {} }),
  },
  RNCSafeAreaContext: withConstants(device),
  RNCMaterialDatePicker: {},
  RNCMaterialTimePicker: {},
  RNCTimePicker: {},
  RNCWebViewModule: {},
  RNKlarnaSignIn: {},
  RNGetRandomValues: { getRandomBase64: (size: number) => randomBytes(size).toString('base64') },
  RNSModule: {},
  RNSVGRenderableModule: {},
  RNSVGSvgViewModule: {},
  Sovran: withConstants(device, { ON_STORE_ACTION: 'onStoreAction' }),
  StatusBarManagerCompat: {},
  VideoTrim: createVideoTrimModule(device),
});
