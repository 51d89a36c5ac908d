import type { Realm } from './runtime';

/** A value on its way between two worlds is a function that builds it in the one that asks. */
type Build = (realm: Realm) => unknown;
type Handles = readonly unknown[];
type Fields = Readonly<Record<string, unknown>>;

const builders = new WeakMap<object, Build>();

/** Calls a global function of a world, such as one of the unpackers that worklets installs. */
const callGlobal = (realm: Realm, name: string, ...args: unknown[]) => {
  const run = realm[name];
  return typeof run === 'function' ? run(...args) : undefined;
};

const pack = (build: Build, handle: object = { __serializableRef: true }) => {
  builders.set(handle, build);
  return handle;
};

export const unpack = (handle: unknown, realm: Realm) => {
  const build = builders.get(Object(handle));
  return build ? build(realm) : handle;
};

const oncePerRealm = (build: Build): Build => {
  const built = new Map<Realm, unknown>();
  return realm => {
    if (!built.has(realm)) {
      built.set(realm, build(realm));
    }
    return built.get(realm);
  };
};

const toList = (items: Handles, realm: Realm) =>
  realm.Array.from(items, item => unpack(item, realm));
const toRecord = (fields: Fields, realm: Realm) =>
  realm.Object.fromEntries(Object.entries(fields).map(([key, at]) => [key, unpack(at, realm)]));

const packAsItIs = (value: unknown) => pack(() => value);
const packList = (items: Handles, isRetained?: boolean) => {
  const build: Build = realm => toList(items, realm);
  return pack(isRetained ? oncePerRealm(build) : build);
};
const packRecord = (fields: Fields, isRetained?: boolean) => {
  const build: Build = realm => toRecord(fields, realm);
  return pack(isRetained ? oncePerRealm(build) : build);
};
const packWorklet = (fields: Fields) =>
  pack(oncePerRealm(realm => callGlobal(realm, '__valueUnpacker', toRecord(fields, realm))));

export const packersOfPlainValues = {
  createSerializableString: packAsItIs,
  createSerializableNumber: packAsItIs,
  createSerializableBoolean: packAsItIs,
  createSerializableBigInt: packAsItIs,
  createSerializableUndefined: packAsItIs,
  createSerializableHostObject: packAsItIs,
  createSerializableNull: () => packAsItIs(null),
  createSerializableArray: packList,
};

/** A fixed cell holds a plain number or boolean, any other a packed value. */
type Cell = { value: unknown; isFixed: boolean };

const cells = new WeakMap<object, Cell>();

const packCell = (cell: Cell): object => {
  const handle = pack(realm =>
    callGlobal(realm, '__synchronizableUnpacker', packCell(cell), cell.isFixed),
  );
  cells.set(handle, cell);
  return handle;
};

/** How the world `home` hands values to the other one, as react-native-worklets' C++ does. */
export const createPackers = (home: Realm, ui: Realm) => {
  const writeCell = (handle: object, value: unknown) =>
    void Object.assign(cells.get(handle) ?? {}, { value });
  const readCell = (handle: object) => unpack(cells.get(handle)?.value, home);
  return {
    ...packersOfPlainValues,
    createSerializableObject: packRecord,
    createSerializableTurboModuleLike: (fields: Fields) => packRecord(fields),
    createSerializableMap: (keys: Handles, values: Handles) =>
      pack(
        realm =>
          new realm.Map(keys.map((key, at) => [unpack(key, realm), unpack(values[at], realm)])),
      ),
    createSerializableSet: (items: Handles) => pack(realm => new realm.Set(toList(items, realm))),
    createSerializableRegExp: (source: string, flags: string) =>
      pack(realm => new realm.RegExp(source, flags)),
    createSerializableError: (name: string, message: string, stack: string) =>
      pack(realm => Object.assign(new realm.Error(message), { name, stack })),
    createSerializableWorklet: packWorklet,
    createSerializableLEGACY: (value: Fields) =>
      value['__workletHash'] ? packWorklet(value) : packRecord(value),
    /** Away from home a plain function can be scheduled, but throws when it is called. */
    createSerializableNonWorkletFunction(run: unknown, name: string) {
      const build: Build = realm =>
        realm === home ? run : pack(build, callGlobal(realm, '__remoteFunctionUnpacker', name));
      return pack(build);
    },
    createShareable(_host: unknown, initial: unknown, _isSync: unknown, decorate: unknown) {
      const buildHost = oncePerRealm(() =>
        callGlobal(ui, '__shareableHostUnpacker', unpack(initial, ui), unpack(decorate, ui)),
      );
      const handle: object = pack(realm => (realm === ui ? buildHost(ui) : handle));
      return handle;
    },
    createSynchronizable: (value: unknown, isFixed: boolean) => packCell({ value, isFixed }),
    synchronizableGetDirty: readCell,
    synchronizableGetBlocking: readCell,
    synchronizableSetDirty: writeCell,
    synchronizableSetBlocking: writeCell,
  };
};
