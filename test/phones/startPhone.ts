import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import app from '../../src/config/app.json';
import type { Device, Platform } from './native/device';
import { installEngine } from './native/engine';
import { createExpoClasses, installExpo } from './native/expo';
import { installFabric, type View } from './native/fabric';
import { installGestures } from './native/gestures';
import { watchModules } from './native/metroModules';
import { createNetwork } from './native/network';
import { createCoreModules, installNativeModules } from './native/reactNative';
import { createRuntime, describeError } from './native/runtime';
import { createWebSocketModule } from './native/webSocket';
import { installWorklets } from './native/worklets';
import { createExpoPackages, createNativePackages } from './packages';

export type PhoneOptions = {
  os: Platform;
  /** The file that `exportBundles` wrote. */
  bundle: string;
  serviceUrl?: string;
  /** What the phone kept, by slice. */
  stored?: Readonly<Record<string, object>>;
  /** What the keychain holds. */
  secret?: object;
  isLocked?: boolean;
  /** Called at once with each tree of views that React commits. */
  onCommit?: (views: readonly View[]) => void;
};

const scripts = new Map<string, vm.Script>();

const compile = (filename: string) => {
  const script =
    scripts.get(filename) ?? new vm.Script(readFileSync(filename, 'utf8'), { filename });
  scripts.set(filename, script);
  return script;
};

/**
 * Runs a phone's bundle in an empty JavaScript world. React Native, its renderer, Expo and the app
 * are the real ones; only the native side is stood in for. Node tells of rejections for the whole
 * process, so run one phone at a time.
 */
export const startPhone = (options: PhoneOptions) => {
  const { os, bundle, serviceUrl = '', stored = {}, secret, isLocked = false, onCommit } = options;
  const device: Device = {
    ...createRuntime(),
    os,
    serviceUrl,
    storage: new Map(
      Object.entries(stored).map(([key, state]) => [key, JSON.stringify({ version: 0, state })]),
    ),
    keychain: new Map(secret && [[app.id, JSON.stringify(secret)]]),
    isLocked,
    files: new Map(),
  };
  const { context, faults, calls, files, adopt } = device;

  const engine = installEngine(device);
  const modules = watchModules(device);
  const fabric = installFabric(device, onCommit);
  const worklets = installWorklets(device, fabric);
  const gestures = installGestures(device, engine, fabric, worklets);
  const classes = createExpoClasses();
  const network = createNetwork(device, classes);
  const expo = installExpo(device, classes, {
    ...network.modules,
    ...createExpoPackages(device, classes),
  });
  installNativeModules(device, {
    ...createCoreModules(device),
    ...fabric.modules,
    ...worklets.modules,
    ...gestures.modules,
    ...createNativePackages(device),
    WebSocketModule: serviceUrl ? createWebSocketModule(device, engine) : {},
  });

  const noteRejection = (error: unknown) =>
    faults.push(`unhandled rejection: ${describeError(error)}`);
  process.on('unhandledRejection', noteRejection);

  device.guard(() => {
    compile(bundle).runInContext(context);
    vm.runInContext(
      "RN$AppRegistry.runApplication('main', { rootTag: 11, initialProps: {}, fabric: true })",
      context,
    );
  })();

  const findAll = (testID: string) =>
    fabric.views().filter(({ props }) => props['testID'] === testID);

  return {
    ...{ os, faults, calls, files, adopt },
    ...engine,
    ...modules,
    views: fabric.views,
    emit: fabric.emit,
    emitExpoEvent: expo.emit,
    findAll,
    find: (testID: string) => findAll(testID)[0],
    getTexts: () => fabric.views().flatMap(({ props }) => props['text'] ?? []),
    getAnimatedProps: ({ tag }: View) => worklets.getAnimatedProps(tag),
    type: (field: View, text: string) => fabric.emit(field, 'topChange', { text, eventCount: 1 }),
    press: gestures.press,
    drag: gestures.drag,
    /** Milliseconds since a view came onto the screen; none while a request is on its way. */
    getQuietTime: () => (network.isBusy() ? 0 : performance.now() - fabric.getLastMount()),
    unlock() {
      device.isLocked = false;
      engine.emitDeviceEvent('appStateDidChange', { app_state: 'active' });
    },
    close() {
      device.stop();
      process.off('unhandledRejection', noteRejection);
    },
  };
};

export type Phone = ReturnType<typeof startPhone>;
