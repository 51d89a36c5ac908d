import { linkService } from './linkService';
import { toEvent } from './ownLinks';
import type { LinkEvent } from './types';

type Listeners = {
  onOpenStart(event: { uri: string }): void;
  onOpenComplete(event: { params: object; uri?: string }): void;
};
let mockListeners: Listeners | undefined;
jest.mock('react-native-branch', () => ({
  default: {
    subscribe: (listeners: Listeners) => {
      mockListeners = listeners;
      return () => {};
    },
  },
}));

test('an own link comes once, also when its opening began before the app listened', () => {
  const events: LinkEvent[] = [];
  linkService.subscribe(event => events.push(event));
  const own = toEvent('ostivan://chat');
  const params = own.params ?? {};

  mockListeners?.onOpenComplete({ params, uri: own.uri });
  expect(events).toEqual([own]);
  mockListeners?.onOpenStart({ uri: 'ostivan://chat' });
  mockListeners?.onOpenComplete({ params, uri: own.uri });
  expect(events).toEqual([own, own]);

  const shared = { $canonical_url: 'https://mivo.test/feed' };
  mockListeners?.onOpenStart({ uri: 'https://mivo.test/x' });
  mockListeners?.onOpenComplete({ params: shared });
  expect(events.at(-1)).toEqual({ params: shared });
});
