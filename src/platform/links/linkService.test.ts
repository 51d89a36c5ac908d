/*
 * Checks that links from the phone and from Branch reach a subscriber without doubles. The start
 * address comes from a mocked Linking, and Branch is a fake whose listener the tests call by hand.
 * Both tests share one copy of the module, so its memory of a told start link carries over between
 * subscriptions.
 */
import { AppState, Linking } from 'react-native';
import { linkService } from './linkService';
import { toEvent } from './ownLinks';
import type { LinkEvent } from './types';

type Listeners = { onOpenComplete(event: { params: object; uri?: string }): void };
/**
 * Jest lifts the mock above this line, and lets its factory use an outer variable only if the name
 * begins with "mock".
 */
let mockListeners: Listeners | undefined;
jest.mock('react-native-branch', () => ({
  default: {
    subscribe: (listeners: Listeners) => {
      mockListeners = listeners;
      return () => {};
    },
  },
  BranchSubscriber: class {
    subscribe() {}
    unsubscribe() {}
  },
}));

const start = async (url: string) => {
  jest.mocked(Linking.getInitialURL).mockResolvedValue(url);
  const events: LinkEvent[] = [];
  const stop = linkService.subscribe(event => events.push(event));
  // The start address arrives through a promise, so the subscriber hears of it only after a turn.
  await new Promise(process.nextTick);
  return { events, stop };
};

const chat = toEvent('ostivan://chat');
const shop = toEvent('ostivan://shop');
const tellFromBranch = (params: object = {}) => mockListeners?.onOpenComplete({ params });

test('an own link comes once, from the phone; Branch tells of all others', async () => {
  const { events, stop } = await start('ostivan://chat');
  tellFromBranch(chat.params);
  expect(events).toEqual([chat]);

  jest.mocked(Linking.addEventListener).mock.lastCall?.[1]({ url: 'ostivan://shop' });
  // This one is not the app's own, so the phone's report of it is dropped and left to Branch.
  jest.mocked(Linking.addEventListener).mock.lastCall?.[1]({ url: 'https://mivo.test/x' });
  tellFromBranch(shop.params);
  // The app comes back to the front.
  tellFromBranch(shop.params);
  expect(events).toEqual([chat, shop]);

  const shared = { $canonical_url: 'https://mivo.test/feed' };
  tellFromBranch(shared);
  expect(events.at(-1)).toMatchObject({ params: shared });
  stop();
});

test('a link that opens the closed app anew is told, and none again when the app only redraws', async () => {
  AppState.currentState = 'background';
  // Stopping in the background forgets that a start was told, so the shop link below counts as a
  // new start. Stopping while active keeps that memory, and the last subscription hears nothing.
  (await start('ostivan://chat')).stop();
  AppState.currentState = 'active';
  const opened = await start('ostivan://shop');
  expect(opened.events).toEqual([shop]);
  opened.stop();
  expect((await start('ostivan://shop')).events).toEqual([]);
});
