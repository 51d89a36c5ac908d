import { act, render } from '@testing-library/react-native';
import { useSocket } from '@/hooks/shell/socket';
import { badge } from '@/state/messages/badge';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { stylist } from '@/state/messages/stylist';
import { network } from '@/state/shell/network';
import { aCustomer } from '~/service/builders/aCustomer';
import { notify } from '~/service/world/messages/notifications';
import { eventually, startApp } from '~/test/startApp';
import { SocketProvider } from '../SocketProvider';
import {
  useFetchAssignedStylist,
  useFetchChatBadge,
  useNotificationCenterSync,
} from './accountData';

jest.mock('@/api/socket/transport');

const ann = aCustomer({ _id: 'ann', email: 'ann@mivo.test', assignedStylist: 'mira' });
const ASKED_AT_START = [
  'GET /api/customer/notification/list/v2',
  'GET /api/v2/chat/badge-number',
  'GET /api/user/:id',
] as const;

let socket: ReturnType<typeof useSocket> = {};
const Services = () => {
  socket = useSocket();
  useFetchAssignedStylist();
  useNotificationCenterSync();
  useFetchChatBadge();
  return null;
};

test('what was missed without a connection is asked for when it is back', async () => {
  const { service, store, wrapper } = await startApp({ signedInAs: ann });
  for (const route of ASKED_AT_START) {
    service.answer(route, { status: 400, body: {}, times: 1 });
  }
  render(
    <SocketProvider>
      <Services />
    </SocketProvider>,
    { wrapper },
  );
  const setIsConnected = (is: boolean) => act(async () => socket.setIsConnected?.(is));
  const setIsOnline = (is: boolean) =>
    act(async () => store.dispatch(network.creators.connectionChanged(is)));
  const getUnread = () => [
    notificationCenter.selectors.selectUnreadCount(store.getState()),
    badge.selectors.selectBadgeNumber(store.getState()),
    stylist.selectors.selectStylistName(store.getState()),
  ];
  await eventually(() => expect(service.requests).toHaveLength(3));
  await setIsOnline(false);
  expect(getUnread()).toEqual([0, 0, '']);
  await setIsOnline(true);
  await setIsConnected(true);
  await eventually(() => expect(getUnread()).toEqual([3, 1, 'Mira']));

  await setIsConnected(false);
  const account = service.world.accounts.find(ann.email);
  if (account) {
    service.world.chats.add(account, { content: 'Did you see them?' });
  }
  notify(service.world, 'ann', { type: 'follow', userId: 'dario' });
  await setIsConnected(true);
  await eventually(() => expect(getUnread()).toEqual([4, 2, 'Mira']));
});
