/*
 * Checks that the unread count of notifications and the chat badge catch up after the socket was
 * down. The two hooks run under SocketProvider with a mocked transport, the test flips the
 * connection flag by hand, and the store is compared before and after the gap.
 */
import { act, render } from '@testing-library/react-native';
import { useSocket } from '@/hooks/shell/socket';
import { badge } from '@/state/messages/badge';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { aCustomer } from '~/service/builders/aCustomer';
import { notify } from '~/service/world/messages/notifications';
import { eventually, startApp } from '~/test/startApp';
import { SocketProvider } from '../SocketProvider';
import { useFetchChatBadge, useNotificationCenterSync } from './accountData';

jest.mock('@/api/socket/transport');

const ann = aCustomer({ _id: 'ann', email: 'ann@mivo.test' });

/**
 * Holds the socket context of the latest render, so that the test can call its setter from outside
 * the tree.
 */
let socket: ReturnType<typeof useSocket> = {};
const Services = () => {
  socket = useSocket();
  useNotificationCenterSync();
  useFetchChatBadge();
  return null;
};

test('what the socket could not tell during a gap is asked for after it', async () => {
  const { service, store, wrapper } = await startApp({ signedInAs: ann });
  render(
    <SocketProvider>
      <Services />
    </SocketProvider>,
    { wrapper },
  );
  const setIsConnected = (is: boolean) => act(async () => socket.setIsConnected?.(is));
  const getUnread = () => [
    notificationCenter.selectors.selectUnreadCount(store.getState()),
    badge.selectors.selectBadgeNumber(store.getState()),
  ];
  await setIsConnected(true);
  await eventually(() => expect(getUnread()).toEqual([3, 1]));
  // One request per hook, both from the sign-in: the first connection follows no gap and adds
  // none.
  expect(service.requests).toHaveLength(2);

  await setIsConnected(false);
  const account = service.world.accounts.find(ann.email);
  if (account) {
    service.world.chats.add(account, { content: 'Did you see them?' });
  }
  notify(service.world, 'ann', { type: 'follow', userId: 'dario' });
  await setIsConnected(true);
  await eventually(() => expect(getUnread()).toEqual([4, 2]));
});
