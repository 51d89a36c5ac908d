import { memoryStorage } from '~/test/memoryStorage';
import { allSlices } from './allSlices';
import { type Action, batch, createLocalSlice, SIGN_OUT } from './kit';
import { watchMadeSlices } from './kit/madeSlices';
import type { SliceCore } from './kit/types';
import { newOrder } from './payments/newOrder';
import { startSlices } from './startSlices';
import { createAppStore } from './store';

const made = new Map<string, SliceCore>();
watchMadeSlices(slice => made.set(slice.mountPoint, slice));

const HEARD = 'HEARD';
const hear = (word: string): Action => ({ type: HEARD, payload: word });

/** Keeps the words that it hears, and "sends" each. */
const makeListener = (name: string, persisted?: SliceCore['persisted']) => {
  const sent: unknown[] = [];
  const slice = createLocalSlice(name, {
    initialState: { words: [] as unknown[] },
    actions: {},
    reactions: { [HEARD]: ({ words }, { payload }: Action) => ({ words: [...words, payload] }) },
    persisted,
  });
  return {
    ...slice,
    sent,
    epics: [{ type: HEARD, run: (action: Action) => sent.push(action.payload) }],
  };
};

const start = (storage = memoryStorage()) => {
  let arrive = (_slice: SliceCore) => {};
  const store = createAppStore({
    slices: [],
    storage,
    watchLateSlices: take => {
      arrive = take;
    },
  });
  return { store, arrive };
};

test('a slice whose module runs late catches up, and takes the very next action', async () => {
  const { store, arrive } = start();
  const listener = makeListener('listener');
  store.dispatch(hear('one'));
  store.dispatch(batch('words', [hear('two')]));
  arrive(listener);
  store.dispatch(hear('three'));
  expect(listener.sent).toEqual(['one', 'three']);

  await store.join([listener]);
  expect(listener.selectors.selectState(store.getState()).words).toEqual(['one', 'two', 'three']);
  expect(listener.sent).toEqual(['one', 'three']);
});

test('epics that a slice adds to what the kit made catch up as well', async () => {
  const { store, arrive } = start();
  const listener = makeListener('extended');
  arrive({ ...listener, epics: [] });
  store.dispatch(hear('one'));
  await store.join([listener]);
  expect(listener.sent).toEqual(['one']);
});

test('a late slice keeps and sends nothing of a customer who has signed out', async () => {
  const storage = memoryStorage();
  const listener = makeListener('kept', {});
  await storage.write(
    listener.mountPoint,
    JSON.stringify({ version: 0, state: { words: ['old'] } }),
  );
  const { store } = start(storage);
  store.dispatch(hear('hers'));
  store.dispatch({ type: SIGN_OUT });
  store.dispatch(hear('his'));
  await store.join([listener]);
  expect(listener.selectors.selectState(store.getState()).words).toEqual(['his']);
  expect(listener.sent).toEqual(['his']);
});

const lateSlices = allSlices.filter(slice => !startSlices.includes(slice));
const toNames = (slices: readonly SliceCore[]) => slices.map(({ mountPoint }) => mountPoint);

test('every persisted slice that more than lazy screens read is in startSlices', () => {
  expect(toNames(lateSlices.filter(slice => slice.persisted))).toEqual([newOrder.mountPoint]);
});

test('a slice that replaces the reducer that the kit made is in startSlices', () => {
  const isReplaced = ({ mountPoint, reducer }: SliceCore) =>
    (made.get(mountPoint)?.reducer ?? reducer) !== reducer;
  expect(toNames(lateSlices.filter(isReplaced))).toEqual([]);
});
