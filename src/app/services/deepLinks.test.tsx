/*
 * Sends deep links through the app's navigation and store and checks where they lead. The start
 * helper boots the app, catches the handler that useDeepLinks subscribes, and returns functions
 * that feed it links, end the splash, sign a customer in and read the current route. Answers of
 * the backend are set in each test. Analytics is mocked, so that the tests can also check what it
 * is told and what must be kept from it.
 */
import { act, render } from '@testing-library/react-native';
import { useDeepLinks } from '@/navigation/links/useDeepLinks';
import { NavigationRoot } from '@/navigation/NavigationRoot';
import { track } from '@/platform/analytics/track';
import { links } from '@/platform/links';
import type { LinkEvent } from '@/platform/links/types';
import { navigate, navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { post } from '@/state/posts/post';
import { app as appSlice } from '@/state/shell/app';
import { gates } from '@/state/shell/gates';
import { referral } from '@/state/shell/referral';
import { aCustomer } from '~/service/builders/aCustomer';
import { eventually, startApp } from '~/test/startApp';
import { watchActions } from '~/test/watchActions';

// A pattern with two alternatives, so that links with the web address and links with the app's own
// scheme are both recognized. The doubled backslash leaves an escaped dot in the expression.
jest.mock('@/config/buildValues', () => ({
  buildValues: { ENV: 'TEST', URI_PREFIX: '^(https://mivo\\.test/|ostivan://)' },
}));
jest.mock('@/platform/analytics/track');

jest.mock('@/platform/payments/stripeSdk', () => ({
  ...jest.requireActual('@/platform/payments/stripeSdk'),
  // Jest moves this factory above the const below. The name has to begin with "mock" to be allowed
  // here, and it is read only when the SDK is loaded, by which time the const has its value.
  loadStripeSdk: async () => ({ handleURLCallback: mockHandleURLCallback }),
}));
const mockHandleURLCallback = jest.fn();

// A Feed that renders nothing keeps its own requests out of the tests that look at what was
// requested.
jest.mock('@/screens/feed/Feed', () => ({ __esModule: true, default: () => null }));

const ann = aCustomer({ _id: 'ann', email: 'ann@mivo.test' });

const Links = () => {
  useDeepLinks();
  return null;
};

const start = async (options: Parameters<typeof startApp>[0] & { duringSplash?: boolean } = {}) => {
  // The mock is shared by the whole file, so calls of an earlier test would otherwise be counted
  // here.
  jest.mocked(track).mockClear();
  const { duringSplash, ...rest } = options;
  const app = await startApp(rest);
  const { store, wrapper } = app;
  const { notices } = watchActions(store);
  let send: (event: LinkEvent) => void = () => {};
  // Must be in place before the render, because the hook subscribes while mounting. From then on
  // send is the app's own handler; before that it does nothing.
  jest.spyOn(links, 'subscribe').mockImplementation(onLink => {
    send = onLink;
    return () => {};
  });
  render(
    <NavigationRoot>
      <Links />
    </NavigationRoot>,
    { wrapper },
  );
  // There are two splash gates, and both are closed here. Unless a test asks for duringSplash,
  // this happens before it gets control.
  const endSplash = () =>
    act(async () => {
      store.dispatch(gates.creators.setIsSplashVisible(false));
      store.dispatch(gates.creators.setIsBootSplashVisible(false));
    });
  if (!duringSplash) {
    await endSplash();
  }
  return {
    ...app,
    endSplash,
    // The extra params are spread last, so a test can add marks to the link or replace the link
    // itself.
    open: (path: string, params: object = {}) =>
      act(async () => send({ params: { '+non_branch_link': `ostivan://${path}`, ...params } })),
    sendEvent: (event: LinkEvent) => act(async () => send(event)),
    // Puts the customer straight into the auth slice, without a sign-in request.
    signIn: (customer = ann) =>
      act(async () => store.dispatch(auth.creators.updateData({ user: customer as never }))),
    getRoute: () => {
      const { name, params } = navigator.getCurrentRoute() ?? {};
      return [name, params];
    },
    notices,
  };
};

const HASH = 'abcd1234';

test('a link waits for the splash, then for the sign-in, and opens once', async () => {
  const { open, endSplash, signIn, getRoute } = await start({ duringSplash: true });
  await open('chat');
  expect(getRoute()[0]).toBe('Feed');

  await endSplash();
  expect(getRoute()).toEqual(['SignIn', { context: 'discover_menu_chat' }]);
  await signIn();
  // Chat was opened beneath the sign-in screen, so one step back shows it. The next step back
  // reaches the Feed, which proves that the link opened Chat just once.
  await act(async () => navigator.goBack());
  expect(getRoute()[0]).toBe('Chat');
  await act(async () => navigator.goBack());
  expect(getRoute()[0]).toBe('Feed');
});

test('the code of a reset link opens the reset and reaches no event', async () => {
  const { open, sendEvent, getRoute } = await start();
  // The code also sits percent-encoded in the query of the referring link, so cleaning the plain
  // path alone would not pass.
  const referring = 'https://x.test/?to=https%3A%2F%2Fmivo.test%2Fuser%2Fnew-password%2Ftok123';
  await open('user/new-password/tok123', { '~referring_link': referring });
  expect(getRoute()).toEqual(['ForgotPassword', { token: 'tok123' }]);

  const uri = 'https://mivo.test/user/new-password/tok123?a=b';
  // This event carries the code in three places: the uri, an array nested in the params and the
  // text of the error. Only the code itself is replaced, and the query a=b stays.
  await sendEvent({ uri, params: { custom: { deep: [uri] } }, error: `no answer for ${uri}` });
  const events = jest.mocked(track).mock.calls;
  expect(events.map(([name]) => name)).toEqual(['deeplink_handled', 'deeplink_error']);
  expect(events[1]?.[1]).toMatchObject({
    uri: 'https://mivo.test/user/new-password/[removed]?a=b',
  });
  expect(JSON.stringify(events)).not.toContain('tok123');
});

test('a gift card’s code waits for the sign-in, and analytics never sees it', async () => {
  const { open, store } = await start();
  await open('redeem-card/GIFT123');
  // The code has to survive in the store for use after the sign-in, while the events must not
  // contain it.
  expect(referral.selectors.selectActionOnAuthSuccess(store.getState())).toMatchObject({
    params: { initialValue: 'GIFT123' },
  });
  expect(track).toHaveBeenCalledWith('deeplink_handled', expect.anything());
  expect(JSON.stringify(jest.mocked(track).mock.calls)).not.toContain('GIFT123');
});

test('a link tells analytics what it carries, but not the marks of its service', async () => {
  const { open, store } = await start();
  // Of the marks, '~tag' is passed on, the canonical URL is dropped, and the first-session flag
  // turns into deferred: 'yes'. The male gender in the query also becomes the guest's preference
  // 'for-men'.
  await open('feed?gender=male', { '+is_first_session': true, $canonical_url: '', '~tag': 'x' });
  expect(track).toHaveBeenCalledWith('deeplink_handled', {
    url: 'ostivan://feed?gender=male',
    '~tag': 'x',
    deferred: 'yes',
  });
  const { selectAnonymousUserFeedPreference } = appSlice.selectors;
  expect(selectAnonymousUserFeedPreference(store.getState())).toBe('for-men');
});

test('an e-mail is confirmed by the code alone', async () => {
  const { open, service, notices } = await start({ signedInAs: ann });
  service.answer('PUT /api/auth/confirm', {});
  await open('confirm-email/abc123?utm=mail');
  await eventually(() => expect(service.requestsTo('GET /api/user/me/v2')).toHaveLength(1));
  // The exact comparison fails if the query utm=mail gets into the code or the body. The request
  // for the customer's data, awaited above, shows that a confirmation reloads it.
  expect(service.requestsTo('PUT /api/auth/confirm')[0]?.body).toEqual({ confirmCode: 'abc123' });

  service.answer('PUT /api/auth/confirm', { status: 400, body: { message: 'Code expired' } });
  await open('confirm-email/abc123');
  await eventually(() => expect(notices).toMatchObject([{ title: 'Code expired' }]));
});

test('a start without a link, and a malformed one, end the wait for a referral', async () => {
  const { sendEvent, open, store, getRoute } = await start();
  const { selectIsLoading, selectState } = referral.selectors;
  expect(selectIsLoading(store.getState())).toBe(true);
  await sendEvent({});
  expect(selectIsLoading(store.getState())).toBe(false);
  const before = selectState(store.getState());
  // The first path ends in an incomplete percent sequence, which decodeURIComponent throws on; the
  // second has a thousand segments. The state is compared by identity, so even an equal copy would
  // fail.
  await open('%E0%A4%A/%');
  await open('a/'.repeat(1000));
  expect(getRoute()[0]).toBe('Feed');
  expect(selectState(store.getState())).toBe(before);
});

test('a share link opens what the server says it stands for', async () => {
  const { open, service, store, getRoute } = await start();
  service.answer('GET /api/v1/brand/by-hash/:hash', { data: { _id: 'b1' } });
  // The two letters in front choose the kind of content and the hash is looked up on the server:
  // br with abcd1234 becomes brand b1.
  await open(`br${HASH}`);
  await eventually(() => expect(getRoute()[0]).toBe('Brand'));
  expect(getRoute()[1]).toMatchObject({ brandId: 'b1', context: 'deeplink' });

  // Sixteen characters follow the two letters. The route gets them whole, while the referral slice
  // splits them into the post's eight, abcd1234, and the last eight, efgh5678.
  await open(`fe${HASH}efgh5678`);
  await eventually(() => expect(getRoute()[0]).toBe('Feed'));
  expect(getRoute()[1]).toMatchObject({ hash: `${HASH}efgh5678` });
  expect(referral.selectors.selectState(store.getState())).toMatchObject({
    postHash: HASH,
    authHash: 'efgh5678',
  });
});

test('a share link that leads nowhere, or out of its place, says so', async () => {
  const { open, service, notices, getRoute } = await start();
  // The value decodes to two parent steps with a slash between them. The request must encode that
  // slash again, so that the value remains one segment of the path and can't point to another
  // endpoint.
  await open('go?u=..%2F..');
  await eventually(() =>
    expect(notices).toMatchObject([{ title: "Link is invalid or content doesn't exist" }]),
  );
  expect(getRoute()[0]).toBe('Feed');
  expect(service.requests.at(-1)?.path).toBe(
    '/api/customer/user-profile/profile/by-hash/..%2F../v1',
  );
});

test("a guest's link to a category opens after the sign-in", async () => {
  const { open, service, signIn, store, getRoute } = await start();
  service.answer('GET /api/discover/custom-filters/by-hash/:hash/v1', { data: { id: 'c1' } });
  await open(`cf${HASH}`);
  const { selectActionOnAuthSuccess } = referral.selectors;
  // The hash is resolved while the customer is still a guest. What waits for the sign-in is the
  // finished action with c1, and until then the route doesn't change.
  await eventually(() => expect(selectActionOnAuthSuccess(store.getState())).toBeTruthy());
  expect(getRoute()[0]).toBe('Feed');
  await signIn();
  expect(getRoute()[0]).toBe('Collection');
  expect(getRoute()[1]).toMatchObject({ collectionId: 'c1', isCollection: false });
});

test('nobody is led to their own profile, nor a guest past the sign-in', async () => {
  const { open, service, store, getRoute } = await start({ signedInAs: ann });
  const profile = 'GET /api/customer/user-profile/profile/by-hash/:hash/v1';
  service.answer(profile, { _id: 'ann' });
  await open(`us${HASH}`);
  await eventually(() => expect(service.requestsTo(profile)).toHaveLength(1));
  // Staying on the Feed gives no signal to wait for, so a wrong navigation gets 50 ms after the
  // request to show itself.
  await act(() => new Promise(resolve => setTimeout(resolve, 50)));
  expect(getRoute()[0]).toBe('Feed');

  // Clearing the credentials turns the same running app into a guest's.
  await act(async () => store.dispatch(credentials.creators.clear()));
  await open('payout-refresh');
  expect(getRoute()[0]).toBe('SignIn');
});

// The link is about post p1 of user u1. It leads to the comments only from a screen that already
// shows this post; the same post under u2, or post p2, leads to the notification center.
test.each([
  ['UserPostPreview', { postId: 'p1', userId: 'u1' }, 'Comments'],
  ['ProfilePostPreview', { postId: 'p1', userId: 'u1' }, 'Comments'],
  ['Comments', { postId: 'p1' }, 'Comments'],
  ['UserPostPreview', { postId: 'p1', userId: 'u2' }, 'NotificationCenter'],
  ['Comments', { postId: 'p2' }, 'NotificationCenter'],
] as const)('from %s %j a link to a comment leads to %s', async (from, params, to) => {
  const { open, store, getRoute } = await start({ signedInAs: ann });
  store.dispatch(post.creators.updateData({ p1: { user: 'u1' } }));
  await act(async () => navigate(from, params));
  await open('notificationCenter?postId=p1&userId=u1&commentId=c1');

  const link = { postId: 'p1', userId: 'u1', commentId: 'c1' };
  // The comment is marked as mentioned in the post slice only on the way to Comments. The
  // notification center gets the link's three ids as params and no mark is set.
  expect([...getRoute(), post.selectors.selectMentionedComment(store.getState(), 'p1')]).toEqual(
    to === 'Comments'
      ? [to, { postId: 'p1', isFromNotification: true }, 'c1']
      : [to, link, undefined],
  );
});

test("the return from a bank's check goes to Stripe, and its secret into no event", async () => {
  const { open } = await start({ signedInAs: ann });
  const path = 'safepay?payment_intent_client_secret=pi_1_secret_2';
  await open(path);
  // Stripe must get the link whole, with the secret in its query, whereas the events are searched
  // for any trace of it.
  expect(mockHandleURLCallback).toHaveBeenCalledWith(`ostivan://${path}`);
  expect(JSON.stringify(jest.mocked(track).mock.calls)).not.toContain('secret');
});
