/*
 * Builds the `expo` global that the app's JavaScript uses, and gives back a way to send events as
 * native modules would. Each module gets an emitter of its own, kept under the module's name: the
 * app listens through the module's `addListener`, and `emit` finds the same emitter by that name.
 * Modules that extend the classes need the same set as the global, or `instanceof` would fail
 * between them.
 */
import { randomUUID } from 'node:crypto';
import type { Device, Modules } from './device';

type Listener = (...args: unknown[]) => void;

/** Made anew for each phone, since Expo writes on these classes. */
export const createExpoClasses = () => {
  class EventEmitter {
    /**
     * Entries are objects of their own, so a listener added twice is called twice, and each
     * `remove` takes away just its own entry.
     */
    #entries = new Set<{ name: string; listener: Listener }>();
    addListener(name: string, listener: Listener) {
      const entry = { name, listener };
      this.#entries.add(entry);
      return { remove: () => this.#entries.delete(entry) };
    }
    removeListener() {}
    removeAllListeners() {}
    emit(name: string, ...args: unknown[]) {
      // Goes through a copy, so listeners that are added or removed during an event change only
      // the next one.
      for (const entry of [...this.#entries].filter(other => other.name === name)) {
        entry.listener(...args);
      }
    }
  }
  class SharedObject extends EventEmitter {
    isReleased = false;
    release() {
      this.isReleased = true;
    }
  }
  return { EventEmitter, SharedObject, SharedRef: SharedObject, NativeModule: EventEmitter };
};

export type ExpoClasses = ReturnType<typeof createExpoClasses>;

/** The `expo` global. A method that is not spelled out gives nothing: later, if it ends in Async. */
export const installExpo = (
  { realm, lenient, guard, adopt }: Device,
  classes: ExpoClasses,
  modules: Modules,
) => {
  // Filled while the global is built and read by `emit` later. An event for a name that is not in
  // it is dropped without an error.
  const emitters = new Map<string, InstanceType<ExpoClasses['EventEmitter']>>();
  const complete = ([name, known]: [string, object]) => {
    const emitter = new classes.EventEmitter();
    emitters.set(name, emitter);
    // Bound because the method reads a private field, which a call on the module itself would not
    // find.
    const addListener = emitter.addListener.bind(emitter);
    return [
      name,
      lenient(name, { addListener, ...known }, method =>
        method.endsWith('Async') ? Promise.resolve() : undefined,
      ),
    ];
  };
  Object.assign(realm, {
    expo: {
      ...classes,
      uuidv4: randomUUID,
      // Every view gets this same answer. It ties a native event to the prop that handles it, so
      // `topLoad` reaches `onLoad`.
      getViewConfig: () => ({
        validAttributes: { source: true, player: true, torch: true },
        directEventTypes: {
          topCameraReady: { registrationName: 'onCameraReady' },
          topFirstFrameRender: { registrationName: 'onFirstFrameRender' },
          topLoad: { registrationName: 'onLoad' },
          topStats: { registrationName: 'onStats' },
          topStatus: { registrationName: 'onStatus' },
        },
      }),
      modules: Object.fromEntries(Object.entries(modules).map(complete)),
    },
  });
  return {
    /** Sends an event of a native module's. */
    emit: guard((module: string, name: string, event: object) =>
      emitters.get(module)?.emit(name, adopt(event)),
    ),
  };
};
