import vm from 'node:vm';
import reanimated from 'react-native-reanimated/package.json';
import worklets from 'react-native-worklets/package.json';
import type { Fabric } from './fabric';
import { createRealm, FRAME, type Realm, type Runtime } from './runtime';
import { createPackers, packersOfPlainValues, unpack } from './serializables';

type Change = { shadowNodeWrapper: { tag: number }; updates: object };
type Listener = { worklet: unknown; eventName: string; viewTag: number };

const ANY_VIEW = -1;

const call = (run: unknown, ...args: unknown[]): unknown => {
  if (typeof run !== 'function') {
    throw new Error(`A job of the UI runtime is no function: ${String(run)}`);
  }
  return run(...args);
};

/**
 * The native side of worklets and Reanimated. As on a phone, worklets are copied as text into a
 * second world, so one that calls a plain function fails here as it does there. This mirrors the
 * two libraries' insides: look here first when one of them gets a new version.
 */
export const installWorklets = (runtime: Runtime, fabric: Fabric) => {
  const { realm: app, guard, later, lenient } = runtime;
  const { context, realm: ui } = createRealm();
  const animatedProps = new Map<number, object>();
  const listeners = new Map<number, Listener>();
  let lastListener = 0;
  let setGestureState: ((handlerTag: number, state: number) => void) | undefined;

  const microtasks: unknown[] = [];
  const drainMicrotasks = () => {
    while (microtasks.length > 0) {
      call(microtasks.shift());
    }
  };
  const runOnUI = (job: unknown, ...args: unknown[]) => {
    call(job, ...args);
    drainMicrotasks();
  };

  const createProxy = (home: Realm) => {
    const runNow = (job: unknown) => unpack(call(unpack(job, ui)), home);
    return lenient('Worklets', {
      ...createPackers(home, ui),
      /** Each unpacker comes as three arguments: its text, its place and its source map. */
      loadUnpackersWithCode(...parts: string[]) {
        for (const code of parts.filter((_, at) => at % 3 === 0)) {
          call(vm.runInContext(code, context));
        }
      },
      runOnUISync: runNow,
      runOnRuntimeSyncWithId: (_id: number, job: unknown) => runNow(job),
      scheduleOnUI(jobs: unknown, args: unknown) {
        const argsOf: unknown[][] = Object.values(unpack(args, ui) ?? []);
        for (const [at, job] of Object.entries(unpack(jobs, ui) ?? [])) {
          later(() => runOnUI(job, ...(argsOf[Number(at)] ?? [])));
        }
      },
      scheduleOnRuntimeWithId: (_id: number, job: unknown) => later(() => runOnUI(unpack(job, ui))),
      scheduleOnRN: (run: unknown, args: unknown) =>
        later(() => call(unpack(run, app), ...Object.values(unpack(args, app) ?? []))),
      handlePromise: (settle: unknown, value: unknown) =>
        later(() => call(unpack(settle, app), unpack(value, app))),
    });
  };

  for (const [name, pack] of Object.entries(packersOfPlainValues)) {
    ui[`_${name}`] = pack;
  }
  Object.assign(ui, {
    global: ui,
    performance: { now: () => performance.now() },
    HermesInternal: { enqueueJob: (job: unknown) => microtasks.push(job) },
    __drainMicrotasks: drainMicrotasks,
    _WORKLET: true,
    __RUNTIME_KIND: 2,
    __RUNTIME_NAME: 'UI',
    __workletsModuleProxy: createProxy(ui),
    __nativeRequestAnimationFrame: (run: (time: number) => void) =>
      later(() => run(performance.now()), 16),
    _createSerializableSynchronizable: (handle: unknown) => handle,
    _toString: String,
    _getAnimationTimestamp: () => performance.now(),
    _updateProps(changes: Change[]) {
      for (const { shadowNodeWrapper: view, updates } of changes) {
        animatedProps.set(view.tag, { ...animatedProps.get(view.tag), ...updates });
      }
    },
    _dispatchCommand: fabric.dispatchCommand,
    _measure: () => ({ ...FRAME, pageX: FRAME.x, pageY: FRAME.y }),
    _setGestureStateSync: (handlerTag: number, state: number) =>
      setGestureState?.(handlerTag, state),
    _maybeFlushUIUpdatesQueue() {},
    _notifyAboutProgress() {},
    _notifyAboutEnd() {},
  });

  const WorkletsModule = {
    installTurboModule() {
      ui['__DEV__'] = app['__DEV__'];
      Object.assign(app, {
        _WORKLET: false,
        _WORKLETS_VERSION_CPP: worklets.version,
        __workletsModuleProxy: createProxy(app),
      });
      return true;
    },
  };

  const ReanimatedModule = {
    installTurboModule() {
      app['_REANIMATED_VERSION_CPP'] = reanimated.version;
      app['__reanimatedModuleProxy'] = lenient('Reanimated', {
        registerEventHandler(worklet: unknown, eventName: string, viewTag: number) {
          lastListener += 1;
          listeners.set(lastListener, { worklet, eventName, viewTag });
          return lastListener;
        },
        unregisterEventHandler: (id: number) => listeners.delete(id),
        getSettledUpdates: () => [],
      });
      return true;
    },
  };

  return {
    modules: { WorkletsModule, ReanimatedModule },
    /** What worklets last set on a view. */
    getAnimatedProps: (viewTag: number) => animatedProps.get(viewTag),
    /** Hears when a worklet activates or fails a gesture by hand. */
    onGestureState(listener: typeof setGestureState) {
      setGestureState = listener;
    },
    /** Hands a view's event to the worklets that listen for it. */
    emit: guard((viewTag: number, eventName: string, event: object) => {
      for (const listener of [...listeners.values()]) {
        if (listener.eventName === eventName && [viewTag, ANY_VIEW].includes(listener.viewTag)) {
          const copy: unknown = ui.JSON.parse(JSON.stringify({ ...event, eventName }));
          runOnUI(unpack(listener.worklet, ui), performance.now(), copy);
        }
      }
    }),
  };
};

export type Worklets = ReturnType<typeof installWorklets>;
