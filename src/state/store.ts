import { createStore as createReduxStore, type Store, type StoreEnhancer } from 'redux';
import { SENTRY_ENABLED } from '@/config/build';
import { storage as phoneStorage, type Storage } from '@/platform/storage';
import { type Action, type AppState, SIGN_OUT } from './kit';
import type { Epic, EpicStore, SliceCore } from './kit/types';
import { createPersistence } from './persistence';
import { reportActions } from './reportActions';
import { createRootReducer, put } from './rootReducer';

export type AppStore = Store<AppState, Action> & {
  /** Ends once everything that the phone kept is back in the store. */
  restored: Promise<void>;
  /** Takes in the last slices. Those that are there keep their state. */
  join(slices: readonly SliceCore[]): Promise<void>;
};

type Options = {
  slices: readonly SliceCore[];
  storage?: Storage;
  /**
   * For a store that starts with a part of the slices: tells it of others as their modules run. Until
   * `join` it then keeps a log of its actions, from which each late slice catches up.
   */
  watchLateSlices?: (take: (slice: SliceCore) => void) => void;
};

/** Required and not imported, so that no release carries it. */
const getDevTools = (): StoreEnhancer | undefined =>
  __DEV__ ? (require('./devTools') as typeof import('./devTools')).getDevTools() : undefined;

type States = Readonly<Record<string, object>>;

const getInitialStates = (slices: readonly SliceCore[]) =>
  Object.fromEntries(
    slices.map(({ mountPoint, reducer }) => [mountPoint, reducer.initialState as object]),
  );

/** The states that these slices would have if they had seen all the actions. */
const replay = (slices: readonly SliceCore[], stored: States, actions: readonly Action[]) => {
  const { add, reduce } = createRootReducer();
  add(slices);
  return [put(stored), ...actions].reduce(reduce, getInitialStates(slices)) as States;
};

/** The one store: its slices, their requests, and what is kept between runs. */
export const createAppStore = ({
  slices,
  storage = phoneStorage,
  watchLateSlices,
}: Options): AppStore => {
  const root = createRootReducer();
  const store = createReduxStore(root.reduce, getDevTools()) as Store<AppState, Action>;
  const persistence = createPersistence(storage);
  const epics = new Map<string, Epic[]>();
  const report = SENTRY_ENABLED ? reportActions(store.getState) : undefined;

  let log: Action[] | undefined = watchLateSlices && [];
  const arrived: SliceCore[] = [];
  let session = new AbortController();
  let saved = store.getState();
  let isRestored = false;
  let isSaving = false;
  const save = () => {
    if (isSaving || !isRestored || store.getState() === saved) {
      return;
    }
    isSaving = true;
    queueMicrotask(() => {
      isSaving = false;
      const before = saved;
      saved = store.getState();
      persistence.save(before, saved);
    });
  };

  const dispatch = (action: Action) => {
    addArrived();
    // Before the reducers, so that a crash of theirs comes with the action that it could not take.
    report?.(action);
    if (action.type === SIGN_OUT) {
      session.abort();
      session = new AbortController();
    }
    log?.push(action);
    // An epic that joins during this dispatch gets the action from the log.
    const waiting = epics.get(action.type) ?? [];
    store.dispatch(action);
    save();
    for (const epic of waiting) {
      epic.run(action, epicStore);
    }
    return action;
  };
  const epicStore: EpicStore = {
    dispatch,
    getState: store.getState,
    getSession: () => session.signal,
  };

  const isNew = ({ mountPoint }: SliceCore) => !(mountPoint in store.getState());

  const add = (added: readonly SliceCore[], stored: States = {}) => {
    const missed = [...(log ?? [])];
    const newSlices = added.filter(isNew);
    // Also of slices that are there: a slice's file may add epics to those that the kit made.
    const newEpics = added
      .flatMap(slice => slice.epics ?? [])
      .filter(epic => !epics.get(epic.type)?.includes(epic));
    root.add(newSlices);
    for (const epic of newEpics) {
      epics.set(epic.type, [...(epics.get(epic.type) ?? []), epic]);
    }
    if (newSlices.length > 0) {
      store.dispatch(put(replay(newSlices, stored, missed)));
    }
    // What was asked for before a sign-out must not go out after it.
    const sessionStart = missed.map(({ type }) => type).lastIndexOf(SIGN_OUT);
    for (const action of missed.slice(Math.max(0, sessionStart))) {
      for (const epic of newEpics.filter(({ type }) => type === action.type)) {
        epic.run(action, epicStore);
      }
    }
  };

  const addArrived = () => {
    if (arrived.length > 0) {
      add(arrived.splice(0).filter(isNew));
    }
  };

  const takeStored = (states: States) => {
    store.dispatch(put(states));
    saved = store.getState();
  };

  const restore = async () => {
    takeStored(await persistence.restore(slices));
    isRestored = true;
    persistence.watch(takeStored);
  };

  const join = async (all: readonly SliceCore[]) => {
    add(all, await persistence.restore(all.filter(isNew)));
    log = undefined;
    save();
  };

  add(slices);
  watchLateSlices?.(slice => {
    // Not at once, as a module may first run inside a render or a reducer. One that is persisted has
    // to be read first, which `join` does.
    if (!slice.persisted && arrived.push(slice) === 1) {
      queueMicrotask(addArrived);
    }
  });
  return { ...store, dispatch: dispatch as AppStore['dispatch'], restored: restore(), join };
};
