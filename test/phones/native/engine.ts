import vm from 'node:vm';
import { KNOWN_ON_PHONES } from '../../knownWarnings';
import type { Runtime } from './runtime';

/** What Node's engine has and Hermes lacks. React Native brings a `console` of its own. */
const NOT_IN_HERMES = [
  'console',
  'WebAssembly',
  'Array.prototype.toSorted',
  'Array.fromAsync',
  'Object.groupBy',
  'Map.groupBy',
  'Intl.RelativeTimeFormat',
  'Intl.PluralRules',
  'Intl.ListFormat',
  'Intl.Segmenter',
];

/** Views of the old architecture, which React Native's interop layer describes at run time. */
const LEGACY_VIEWS = { RNCMaskedView: { NativeProps: {} } };

const WARNING_LEVEL = 2;

type Emitter = { emit: (name: string, event: unknown) => void };

/** The globals that React Native's host sets up before it runs a bundle. */
export const installEngine = ({ context, realm, faults, guard, later, repeat, adopt }: Runtime) => {
  const callable = new Map<string, () => Emitter>();
  vm.runInContext(NOT_IN_HERMES.map(name => `delete globalThis.${name};`).join(''), context);
  Object.assign(realm, {
    RN$Bridgeless: true,
    RN$LegacyInterop_UIManager_getConstantsForViewManager: () => null,
    RN$LegacyInterop_UIManager_getConstants: () => adopt({ ...LEGACY_VIEWS }),
    RN$registerCallableModule: (name: string, make: () => Emitter) => callable.set(name, make),
    __nativeComponentRegistry__hasComponent: () => true,
    nativeLoggingHook: (text: string, level: number) => {
      if (level >= WARNING_LEVEL && !KNOWN_ON_PHONES.some(start => text.startsWith(start))) {
        faults.push(`${level === WARNING_LEVEL ? 'warning' : 'error'}: ${text}`);
      }
    },
    nativePerformanceNow: () => performance.now(),
    HermesInternal: {
      hasPromise: () => true,
      enablePromiseRejectionTracker() {},
      getRuntimeProperties: () => ({}),
    },
    setTimeout: later,
    setInterval: repeat,
    requestAnimationFrame: (run: (time: number) => void) => later(() => run(performance.now()), 16),
    clearTimeout,
    clearInterval,
    cancelAnimationFrame: clearTimeout,
    atob,
    btoa,
    TextEncoder,
  });
  return {
    /** Sends what a native module would, through `DeviceEventEmitter`. */
    emitDeviceEvent: guard((name: string, event: object = {}) =>
      callable.get('RCTDeviceEventEmitter')?.().emit(name, adopt(event)),
    ),
  };
};

export type Engine = ReturnType<typeof installEngine>;
