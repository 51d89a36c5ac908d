import { createStore as createReduxStore, type Store } from 'redux';
import { SENTRY_ENABLED } from '@/config/build';
import { storage as phoneStorage, type Storage } from '@/platform/storage';
import { accountSlices } from './account/slices';
import { appSlices } from './app/slices';
import { catalogueSlices } from './catalogue/slices';
import { closetSlices } from './closet/slices';
import { commentsSlices } from './comments/slices';
import { discoverSlices } from './discover/slices';
import { feedSlices } from './feed/slices';
import { type Action, type AppState, SIGN_OUT, type Slice } from './kit';
import type { Epic, EpicStore } from './kit/types';
import { liveSlices } from './live/slices';
import { messagesSlices } from './messages/slices';
import { onboardingSlices } from './onboarding/slices';
import { ordersSlices } from './orders/slices';
import { paymentsSlices } from './payments/slices';
import { createPersistence } from './persistence';
import { postsSlices } from './posts/slices';
import { reportActions } from './reportActions';
import { createRootReducer, RESTORE } from './rootReducer';
import { shellSlices } from './shell/slices';
import { socialSlices } from './social/slices';
import { statisticsSlices } from './statistics/slices';

export const allSlices: readonly Slice[] = [
  ...accountSlices,
  ...appSlices,
  ...catalogueSlices,
  ...closetSlices,
  ...commentsSlices,
  ...discoverSlices,
  ...feedSlices,
  ...liveSlices,
  ...messagesSlices,
  ...onboardingSlices,
  ...ordersSlices,
  ...paymentsSlices,
  ...postsSlices,
  ...shellSlices,
  ...socialSlices,
  ...statisticsSlices,
];

export type AppStore = Store<AppState, Action> & {
  /** Ends once everything that the phone kept is back in the store. */
  restored: Promise<void>;
};

const groupByType = (slices: readonly Slice[]) => {
  const byType = new Map<string, Epic[]>();
  for (const epic of slices.flatMap(({ epics }) => epics ?? [])) {
    byType.set(epic.type, [...(byType.get(epic.type) ?? []), epic]);
  }
  return byType;
};

type Options = {
  slices?: readonly Slice[];
  storage?: Storage;
};

/** The one store: every slice, its requests, and what is kept between runs. */
export const createAppStore = ({
  slices = allSlices,
  storage = phoneStorage,
}: Options = {}): AppStore => {
  const store = createReduxStore(createRootReducer(slices)) as Store<AppState, Action>;
  const persistence = createPersistence(slices, storage);
  const epics = groupByType(slices);
  const report = SENTRY_ENABLED ? reportActions(store.getState) : undefined;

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

  const restore = async () => {
    const stored = await persistence.restore();
    store.dispatch({ type: RESTORE, payload: stored });
    saved = store.getState();
    isRestored = true;
  };
  return { ...store, dispatch: dispatch as AppStore['dispatch'], restored: restore() };
};
