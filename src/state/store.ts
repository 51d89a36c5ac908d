import { createStore as createReduxStore, type Store } from 'redux';
import { SENTRY_ENABLED } from '@/config/build';
import { storage as phoneStorage, type Storage } from '@/platform/storage';
import { type Action, type AppState, SIGN_OUT, type Slice } from './kit';
import type { Epic, EpicStore } from './kit/types';
import { createPersistence } from './persistence';
import { reportActions } from './reportActions';
import { createRootReducer, put } from './rootReducer';

export type AppStore = Store<AppState, Action> & {
  /** Ends once everything that the phone kept is back in the store. */
  restored: Promise<void>;
  /** Takes in further slices, with the persisted state of them. Those that are there stay as is. */
  join(slices: readonly Slice[]): Promise<void>;
};

type Options = {
  slices: readonly Slice[];
  storage?: Storage;
};

const getInitialStates = (slices: readonly Slice[]) =>
  Object.fromEntries(
    slices.map(({ mountPoint, reducer }) => [mountPoint, reducer.initialState as object]),
  );

/** What stays of the stored states when their owner signed out before they joined the store. */
const signOut = (slices: readonly Slice[], stored: Readonly<Record<string, object>>) =>
  Object.fromEntries(
    slices.flatMap(({ mountPoint, reducer }) => {
      const state = { ...(reducer.initialState as object), ...stored[mountPoint] };
      return [[mountPoint, reducer(state as unknown as undefined, { type: SIGN_OUT }) as object]];
    }),
  );

/** The one store: its slices, their requests, and what is kept between runs. */
export const createAppStore = ({ slices, storage = phoneStorage }: Options): AppStore => {
  const root = createRootReducer();
  const store = createReduxStore(root.reduce) as Store<AppState, Action>;
  const persistence = createPersistence(storage);
  const epics = new Map<string, Epic[]>();
  const report = SENTRY_ENABLED ? reportActions(store.getState) : undefined;

  let session = new AbortController();
  const firstSession = session.signal;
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
    // First, so that a reducer's crash comes with the action that it could not take.
    report?.(action);
    if (action.type === SIGN_OUT) {
      session.abort();
      session = new AbortController();
    }
    store.dispatch(action);
    save();
    for (const epic of epics.get(action.type) ?? []) {
      epic.run(action, epicStore);
    }
    return action;
  };
  const epicStore: EpicStore = {
    dispatch,
    getState: store.getState,
    getSession: () => session.signal,
  };

  const add = (added: readonly Slice[], stored: Readonly<Record<string, object>> = {}) => {
    root.add(added);
    for (const epic of added.flatMap(slice => slice.epics ?? [])) {
      epics.set(epic.type, [...(epics.get(epic.type) ?? []), epic]);
    }
    store.dispatch(put(getInitialStates(added)));
    store.dispatch(put(stored));
  };

  const restore = async () => {
    const stored = await persistence.restore(slices);
    store.dispatch(put(stored));
    saved = store.getState();
    isRestored = true;
  };

  const join = async (further: readonly Slice[]) => {
    const added = further.filter(({ mountPoint }) => !(mountPoint in store.getState()));
    const stored = await persistence.restore(added);
    add(added, firstSession.aborted ? signOut(added, stored) : stored);
    save();
  };

  add(slices);
  return { ...store, dispatch: dispatch as AppStore['dispatch'], restored: restore(), join };
};
