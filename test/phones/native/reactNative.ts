import { type Device, type Modules, silent, withConstants } from './device';
import { SCREEN } from './runtime';

type Animation = { frames?: number[]; toValue?: number; iterations?: number };
type End = (result: { finished: boolean; value?: number }) => void;

const ENDLESS = -1;
const FRAMES_OF_A_SPRING = 18;

/** `Animated` copies these by name, so they must be spelled out. */
const ANIMATED_METHODS = `startOperationBatch finishOperationBatch createAnimatedNode
  updateAnimatedNodeConfig getValue startListeningToAnimatedNodeValue
  stopListeningToAnimatedNodeValue connectAnimatedNodes disconnectAnimatedNodes
  setAnimatedNodeValue setAnimatedNodeOffset flattenAnimatedNodeOffset extractAnimatedNodeOffset
  connectAnimatedNodeToView disconnectAnimatedNodeFromView restoreDefaultValues dropAnimatedNode
  addAnimatedEventToView removeAnimatedEventFromView`.split(/\s+/);

/** Nothing moves, but an animation ends when it would. */
const createAnimatedModule = ({ later }: Device) => {
  const running = new Map<number, number>();
  return {
    ...Object.fromEntries(ANIMATED_METHODS.map(name => [name, () => {}])),
    queueAndExecuteBatchedOperations: undefined,
    startAnimatingNode(id: number, _node: number, animation: Animation, end: End) {
      const { frames, toValue, iterations } = animation;
      if (iterations !== ENDLESS) {
        const duration = (frames?.length ?? FRAMES_OF_A_SPRING) * 16;
        running.set(
          id,
          later(() => end({ finished: true, value: toValue }), duration),
        );
      }
    },
    stopAnimation: (id: number) => clearTimeout(running.get(id)),
  };
};

/** The native modules of React Native itself. */
export const createCoreModules = (device: Device): Modules => {
  const { os, faults, guard, later } = device;
  const isIOS = os === 'ios';
  return {
    PlatformConstants: withConstants(device, {
      isTesting: false,
      reactNativeVersion: { major: 0, minor: 88, patch: 2 },
      ...(isIOS
        ? { osVersion: '18.0', systemName: 'iOS', interfaceIdiom: 'phone' }
        : { Version: 35 }),
    }),
    DeviceInfo: withConstants(device, { Dimensions: { window: SCREEN, screen: SCREEN } }),
    SourceCode: withConstants(device, { scriptURL: 'http://localhost:1/index.bundle' }),
    I18nManager: withConstants(device, { isRTL: false }),
    AppState: {
      ...withConstants(device, { initialAppState: device.isLocked ? 'background' : 'active' }),
      // Asked on iOS only.
      addListener(event: string) {
        if (event !== 'appStateDidChange' && event !== 'memoryWarning') {
          faults.push(`error: \`${event}\` is not a supported event type for RCTAppState`);
        }
      },
    },
    StatusBarManager: withConstants(device, { HEIGHT: 47, DEFAULT_BACKGROUND_COLOR: 0 }),
    SettingsManager: withConstants(device, { settings: {} }),
    BlobModule: withConstants(device),
    DialogManagerAndroid: withConstants(device),
    Appearance: { getColorScheme: () => 'light' },
    ExceptionsManager: {
      reportException: ({ message }: { message: string }) => faults.push(`error: ${message}`),
    },
    // React's scheduler goes by it.
    NativePerformanceCxx: {
      now: () => performance.now(),
      timeOrigin: () => performance.timeOrigin,
    },
    NativeMicrotasksCxx: { queueMicrotask: (run: () => void) => queueMicrotask(guard(run)) },
    NativeIdleCallbacksCxx: {
      requestIdleCallback: (run: () => void) =>
        later(run, 1, { didTimeout: false, timeRemaining: () => 50 }),
      cancelIdleCallback: clearTimeout,
    },
    [isIOS ? 'LinkingManager' : 'IntentAndroid']: {
      getInitialURL: async () => null,
      canOpenURL: async () => true,
      openURL: async () => {},
    },
    [isIOS ? 'NativeAnimatedTurboModule' : 'NativeAnimatedModule']: createAnimatedModule(device),
    ...silent('AccessibilityInfo', 'AccessibilityManager', 'ActionSheetManager', 'AlertManager'),
    ...silent('DeviceEventManager', 'FileReaderModule', 'ImageLoader', 'KeyboardObserver'),
    ...silent('Networking', 'ShareModule', 'SoundManager', 'Vibration'),
    ...silent('DevLoadingView', 'DevMenu', 'DevSettings', 'LogBox'),
    ...silent('NativeReactNativeFeatureFlagsCxx'),
  };
};

/** As on a phone, a module that is not there is null: who insists on it throws. */
export const installNativeModules = ({ realm, lenient }: Device, modules: Modules) => {
  realm['nativeModuleProxy'] = new Proxy(modules, {
    get: (_, name: string) => (modules[name] ? lenient(name, modules[name]) : null),
  });
};
