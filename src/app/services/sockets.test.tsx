/*
 * Runs the socket hooks over a real connection to a test service; of the transport only the
 * address is replaced. `start` boots the app, renders the providers with `Sockets` inside and
 * returns once the socket is connected. `Sockets` puts the hook's newest value into `socket` at
 * each render. The tests send events with `service.tell` and look for the effect in the watched
 * actions and notices, the route, the store or the service's list of requests. Each test unmounts
 * its tree at the end.
 */
import { act, render } from '@testing-library/react-native';
import { type SocketConnection, useSocket } from '@/hooks/shell/socket';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { captureException } from '@/platform/errorReporting/report';
import { navigate, navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { video } from '@/state/feed/video';
import { post } from '@/state/posts/post';
import { gates } from '@/state/shell/gates';
import { network } from '@/state/shell/network';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { watchActions } from '~/test/watchActions';
import { SocketProvider } from '../SocketProvider';
import { useSocketEvents } from './useSocketEvents';

// React Native's WebSocket does not exist under Jest.
globalThis.WebSocket = require('ws');

/**
 * Read when the transport runs, not when it is mocked, because the address is known only after
 * `startApp` has returned.
 */
let mockUrl = '';
jest.mock('@/api/socket/transport', () => {
  const transport = jest.requireActual('@/api/socket/transport');
  // Our address comes last in the spread and so wins over the one the app passes.
  return { ...transport, run: (to: object) => transport.run({ ...to, url: mockUrl }) };
});
// Nor does dynamic `import()`.
jest.mock('@/api/socket/loadClient', () => ({
  loadClient: async () => require('socket.io-client'),
}));
jest.mock('@/screens/feed/Feed', () => ({ __esModule: true, default: () => null }));
jest.mock('@/platform/errorReporting/report');

const ann = aCustomer({ _id: 'ann', email: 'ann@mivo.test', assignedStylist: 'mira' });

/**
 * Partial because it is empty until `Sockets` has rendered for the first time.
 */
let socket: Partial<SocketConnection> = {};
const Sockets = () => {
  socket = useSocket();
  useSocketEvents();
  return null;
};

const start = async (options: Parameters<typeof startApp>[0] = {}) => {
  const app = await startApp(options);
  const { store, service, wrapper } = app;
  mockUrl = service.url;
  // Watching begins before the render, so what the mounting dispatches is recorded too.
  const { actions: told, notices } = watchActions(store);
  store.dispatch(gates.creators.setIsSplashVisible(false));

  const view = render(
    <SocketProvider>
      <NavigationRoot>
        <Sockets />
      </NavigationRoot>
    </SocketProvider>,
    { wrapper },
  );
  await eventually(() => expect(socket.isConnected).toBe(true));
  return {
    ...app,
    ...view,
    notices,
    told,
    // A function, because each render replaces the value; a socket kept in a test's own variable
    // would show an old `isConnected`.
    getSocket: () => socket as SocketConnection,
    getRouteName: () => navigator.getCurrentRoute()?.name,
  };
};

/**
 * Lets real time pass, for checks that something does not happen: those have no event to wait for.
 */
const wait = (ms: number) => act(() => new Promise(resolve => setTimeout(resolve, ms)));

test('a message goes to the stylist and comes back, and the answer is announced', async () => {
  const { service, getSocket, notices, getRouteName, unmount } = await start({ signedInAs: ann });
  await act(async () => getSocket().sendMessage('Hello'));
  // The flag stays up until the service has sent the message back and the chat has been fetched.
  expect(getSocket().isSocketSending).toBe(true);
  await eventually(() => expect(getSocket().isSocketSending).toBe(false));
  // The badge request follows a successful chat fetch, so one request shows that the returned
  // message was handled to its end.
  await eventually(() =>
    expect(service.requestsTo('GET /api/v2/chat/badge-number')).toHaveLength(1),
  );
  // The customer's own message is not announced.
  expect(notices).toEqual([]);

  // For a photo the notice has a fixed text; the address in `content` is not shown.
  service.tell('message', { fromRole: 'stylist', messageType: 'photo', content: 'https://x' });
  await eventually(() => expect(notices).toHaveLength(1));
  expect(notices[0]).toMatchObject({ title: 'New message from us', body: 'Photo was sent' });
  await act(async () => notices[0]?.onNotificationPress?.());
  expect(getRouteName()).toBe('Chat');
  // There is no `error` in the payload, so the notice falls back to the default text.
  service.tell('messageError', {});
  await eventually(() => expect(notices[1]?.title).toBe('Something went wrong. Please try again.'));
  unmount();
});

test('a message is awaited until it is there itself, whatever else comes', async () => {
  const { service, getSocket, unmount } = await start({ signedInAs: ann });
  const CHAT = 'GET /api/v2/chat/user/my';
  // The flag is raised by hand and nothing is sent, so no message comes back on its own to lower
  // it.
  await act(async () => getSocket().setIsSocketSending(true));
  service.tell('message', { fromRole: 'stylist', messageType: 'text', content: 'Hi' });
  service.tell('message', { fromCustomer: true, messageType: 'photo', content: 'https://x' });
  // Both messages make the app load the chat, and the two requests prove that they have been
  // handled. The further wait leaves time for the answers, which must not lower the flag.
  await eventually(() => expect(service.requestsTo(CHAT)).toHaveLength(2));
  await wait(100);
  expect(getSocket().isSocketSending).toBe(true);
  // The same sender as before, but a text: this is what the flag has been waiting for.
  service.tell('message', { fromCustomer: true, messageType: 'text', content: 'Hello' });
  await eventually(() => expect(getSocket().isSocketSending).toBe(false));
  unmount();
});

test('of a misshapen notice only the texts are shown', async () => {
  const { service, notices, getRouteName, unmount } = await start({ signedInAs: ann });
  const noText = { en: 'Hello' };
  // The content is an object where a text belongs. The message is still announced, but without a
  // body.
  service.tell('message', { messageType: 'text', content: noText });
  service.tell('messageError', { error: { message: noText } });
  await eventually(() =>
    expect(notices.map(({ title, body }) => [title, body])).toEqual([
      ['New message from us', undefined],
      ['Something went wrong. Please try again.', undefined],
    ]),
  );

  service.tell('modalNotification', {
    title: noText,
    subTitle: 'Your box is on its way',
    image: 7,
    secondaryActionLabel: [noText],
  });
  await eventually(() => expect(getRouteName()).toBe('GenericSlideupModal'));
  // The object, the number and the list are gone from the params, and only the one text is left.
  expect(navigator.getCurrentRoute()?.params).toEqual({ subTitle: 'Your box is on its way' });
  await act(async () => navigator.goBack());
  unmount();
});

test('nothing that the server sends can stop the app', async () => {
  const { service, getSocket, told, unmount } = await start();
  const events = [
    'userEmailVerified',
    'messageError',
    'modalNotification',
    'notification',
    'transmissionStarted',
    'viewersUpdated',
    'liveCommentAdded',
    'liveReactionAdded.Like',
  ];
  // Seven payloads for each of eight events make 56 messages: no payload, wrong types, an empty
  // list and records with wrong fields.
  for (const payload of [undefined, null, 'text', 7, [], { id: 7 }, { id: 'x', user: [null] }]) {
    for (const event of events) {
      service.tell(event, payload);
    }
  }
  // A well-formed event closes the series. Events of one socket arrive in order, so once its
  // action is seen the others have been handled, and the checks below don't come too early.
  service.tell('liveReactionAdded.Like', { fittingRoom: { id: 'last' } });
  await eventually(() =>
    expect(told).toContainEqual({
      type: '@LIVE_REACTIONS_ADD_REACTION',
      payload: expect.objectContaining({ fittingRoom: { id: 'last' } }),
    }),
  );
  expect(captureException).not.toHaveBeenCalled();
  // A connection that had dropped because of a payload would show here.
  expect(getSocket().isConnected).toBe(true);
  unmount();
});

test('a show changes when its video gets there, and never back', async () => {
  const { service, store, unmount } = await start();
  const getTitle = () => post.selectors.selectItem(store.getState(), 's')?.title;
  // Gives moments a few seconds apart, such as `1970-01-01T00:00:02.000Z` for 2; only their order
  // matters to the test.
  const at = (second: number) => new Date(1000 * second).toISOString();
  const watch = (currentTime: number) =>
    store.dispatch(
      video.creators.setProgress({
        progressKey: 's',
        currentTime,
        seekableDuration: 100,
        viewTimestamp: 1,
      }),
    );
  // Puts the video at 10 s, the position of 10000 ms against which the updates below are measured.
  await act(async () => watch(10));
  const tell = (title: string, updatedAt: string, videoTimestamp: number) =>
    service.tell('viewersUpdated', {
      id: 's',
      title,
      updatedAt,
      videoTimestamp,
      user: { _id: 'h' },
    });
  // 10300 - 10000 leaves 300 ms to wait, while the next update lies 5000 ms back and is applied
  // without delay. So `past` shows first although it was told second, and `late`, being newer,
  // replaces it.
  tell('late', at(2), 10_300);
  tell('past', at(1), 5000);
  await eventually(() => expect(getTitle()).toBe('past'));
  await eventually(() => expect(getTitle()).toBe('late'));
  // Not delayed either, but its date of 1 s is before the stored 2 s, so it is dropped.
  tell('older', at(1), 5000);
  await wait(100);
  expect(getTitle()).toBe('late');

  // While the host is away no video plays, so their return waits for none.
  const away = { status: 1, externalMediaStatus: 'transmission', isHostConnected: false } as const;
  await act(async () => store.dispatch(post.creators.updateData({ s: away })));
  // Measured by the video this would wait 600000 - 10000 = 590000 ms, almost ten minutes; with the
  // host away it is applied at once.
  tell('back', at(3), 600_000);
  await eventually(() => expect(getTitle()).toBe('back'));
  unmount();
});

test('the socket follows who uses the app', async () => {
  const { service, store, told, getSocket, getRouteName, unmount } = await start({
    signedInAs: ann,
  });
  const account = service.world.accounts.find(ann.email);
  if (!account) {
    throw new Error('Ann has no account');
  }
  // Addressed to Ann's account, whose socket is the connected one, so it leads to a fetch of the
  // account.
  service.tell('userEmailVerified', { emailVerified: true }, account);
  await eventually(() => expect(told.some(({ type }) => type === '@AUTH_FETCH')).toBe(true));

  // Clearing the credentials signs Ann out, and her socket is closed by the time `act` returns.
  await act(async () => store.dispatch(credentials.creators.clear()));
  expect(getSocket().isConnected).toBe(false);
  // Called while nothing is connected; the wait that follows is for the guest's socket.
  getSocket().joinRoom('s');
  await eventually(() => expect(getSocket().isConnected).toBe(true));
  // Emptied in place, since the watcher goes on writing to this same array. Ann's earlier fetch
  // would otherwise spoil the check below.
  told.length = 0;
  // Meant for Ann, while the socket now belongs to a guest, so it must cause no fetch.
  service.tell('userEmailVerified', { emailVerified: true }, account);
  service.tell('modalNotification', { title: 'Hi' });
  // The notice was sent second, so its effect on the route shows that the time for the first event
  // has passed. A guest lands on the sign-in screen instead of the modal.
  await eventually(() => expect(getRouteName()).toBe('SignIn'));
  expect(told.filter(({ type }) => type === '@AUTH_FETCH')).toEqual([]);
  await act(async () => navigate('Feed'));
  unmount();
});

test('who signs out while requests fail leaves no socket behind', async () => {
  const { service, store, notices, unmount } = await start({ signedInAs: ann });
  // The connection is reported as lost first, so the sign-out takes place while requests fail.
  await act(async () => store.dispatch(network.creators.connectionChanged(false)));
  await act(async () => store.dispatch(credentials.creators.clear()));
  // If Ann's socket were still open, this message would be announced within the wait.
  service.tell('message', { messageType: 'text', content: 'For Ann' });
  await wait(100);
  expect(notices).toEqual([]);
  unmount();
});

test('a guest who is let in and then turned away does not come back at once for ever', async () => {
  const { service, getSocket, unmount } = await start();
  const turnAway = () => service.tell('error', { message: 'Wrong token' });
  turnAway();
  // The first time the socket is back before anyone could look.
  await wait(500);
  await eventually(() => expect(getSocket().isConnected).toBe(true));
  // The second refusal must leave the socket closed. It is looked at twice, half a second apart,
  // because a new attempt would come only after the first look.
  turnAway();
  await eventually(() => expect(getSocket().isConnected).toBe(false));
  await wait(500);
  expect(getSocket().isConnected).toBe(false);
  unmount();
});

test('a refused token is renewed, and tried only so often', async () => {
  const { service, store, getSocket, unmount } = await start({ signedInAs: ann });
  const { accounts } = service.world;
  // The app still holds the old token, so the next connection is made with one that the service
  // refuses.
  accounts.expireTokens();
  await act(async () => getSocket().connectManually(true));
  // The manual attempt itself ends without a connection; the socket comes back a little later with
  // the renewed token.
  expect(getSocket().isConnected).toBe(false);
  await eventually(() => expect(getSocket().isConnected).toBe(true));
  expect(getSocket().isConnectingManually).toBe(false);
  // One renewal was enough, and the refusal has not signed Ann out.
  expect(service.requestsTo('POST /api/auth/token')).toHaveLength(1);
  expect(auth.selectors.selectIsAuthenticated(store.getState())).toBe(true);

  // The server grants no new token, so the old one is refused again and again.
  accounts.expireTokens();
  service.answer('POST /api/auth/token', { status: 503, body: {} });
  await act(async () => getSocket().connectManually(true));
  // The count includes the renewal from the first half, so 2 means one new attempt. The same
  // number after another 500 ms shows that the failed renewal is not repeated in a loop.
  await eventually(() => expect(service.requestsTo('POST /api/auth/token')).toHaveLength(2));
  await wait(500);
  expect(service.requestsTo('POST /api/auth/token')).toHaveLength(2);
  expect(getSocket().isConnected).toBe(false);
  unmount();
});
