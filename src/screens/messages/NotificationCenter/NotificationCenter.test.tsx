import { act, screen } from '@testing-library/react-native';
import { openURL } from '@/platform/links/openURL';
import { navigate } from '@/routes/service';
import { postComments } from '@/state/comments/postComments';
import { notificationCenter } from '@/state/messages/notificationCenter';
import { post } from '@/state/posts/post';
import { aCustomer } from '~/service/builders/aCustomer';
import { type Happening, notify } from '~/service/world/messages/notifications';
import { hold } from '~/test/hold';
import { pullToRefresh, scrollListToEnd } from '~/test/lists';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { pressWhenReady } from '~/test/press';
import { eventually } from '~/test/startApp';
import NotificationCenter from '.';

jest.mock('@/platform/links/openURL');
beforeEach(() => jest.clearAllMocks());

const ann = aCustomer({ _id: 'ann', email: 'ann@mivo.test' });
const me = aCustomer({ _id: 'me' });
const LIST = 'GET /api/customer/notification/list/v2';
const MARK_ALL = 'PUT /api/customer/notification/mark-all-as-read/v1';
const MARK_ONE = 'POST /api/customer/notification/mark-as-read/v1/:id';
const COMMENTS = 'GET /api/advice/comments/list/:post/v1';
const LOOK = 'mira-after-work-1';
const SHOW = 'zola-slow-weekend';
const { selectors, creators } = notificationCenter;

const open = (options: Parameters<typeof openScreen>[1]) =>
  openScreen(<NotificationCenter />, { route: 'NotificationCenter', signedInAs: me, ...options });

/** These arrive, unread, while the screen is open. */
const openWith = async (...happenings: Happening[]) => {
  const app = await open({});
  const { service, store } = app;
  await eventually(() => expect(service.requestsTo(MARK_ALL)).toHaveLength(1));
  for (const happening of happenings) {
    notify(service.world, me._id, happening);
  }
  await act(() => new Promise(onSuccess => store.dispatch(creators.fetch({ onSuccess }))));
  return app;
};

test('the end asks for older entries, a pull for newer ones, and leaving marks those', async () => {
  const { store, service } = await open({ signedInAs: ann });
  await eventually(() => expect(service.requestsTo(MARK_ALL)).toHaveLength(1));
  expect(screen.getByText('You don’t have any notifications yet')).toBeOnTheScreen();
  await act(() => new Promise(onSuccess => store.dispatch(creators.fetch({ onSuccess }))));
  const last = selectors.selectLastRefreshedAt(store.getState());
  const first = selectors.selectFirstRefreshedAt(store.getState());

  await scrollListToEnd();
  await eventually(() => expect(selectors.selectCount(store.getState())).toBeGreaterThan(20));
  await scrollListToEnd();
  notify(service.world, 'ann', { type: 'follow', userId: 'dario' });
  await pullToRefresh();
  await eventually(() => expect(selectors.selectUnreadCount(store.getState())).toBe(1));
  // The page of newer entries says that there are older ones, so its end may ask once more.
  const queries = service.requestsTo(LIST).map(({ query }) => query);
  expect(queries.slice(0, 3)).toEqual([{}, { last }, { first }]);

  await pressWhenReady('Back');
  expect(selectors.selectUnreadCount(store.getState())).toBe(0);
  await eventually(() => expect(service.requestsTo(MARK_ALL)).toHaveLength(2));
});

test('older entries still come when a refresh overtakes them', async () => {
  const { store, service } = await open({ signedInAs: ann });
  await eventually(() => expect(service.requestsTo(MARK_ALL)).toHaveLength(1));
  await act(() => new Promise(onSuccess => store.dispatch(creators.fetch({ onSuccess }))));
  const limit = selectors.selectCount(store.getState());
  const release = hold({ service }, LIST);
  await scrollListToEnd();
  await eventually(() => expect(service.requestsTo(LIST).at(-1)?.query).toHaveProperty('last'));
  service.clearAnswers();

  // As when the customer comes back to the app.
  notify(service.world, 'ann', { type: 'follow', userId: 'dario' });
  const data = { limit };
  await act(() => new Promise(onSuccess => store.dispatch(creators.fetch({ data, onSuccess }))));
  release();
  await eventually(() => expect(selectors.selectCount(store.getState())).toBeGreaterThan(limit));
});

const context = 'notification_center';
const profileOf = (userId: string, params = {}) => ({
  name: 'UserProfile',
  params: { userId, ...params },
});

// biome-ignore format: a table
test.each<[Happening, RegExp | string, object[]]>([
  [{ type: 'chat', userId: 'mira' }, 'Go to Chat', [{ name: 'Chat' }]],
  [{ type: 'somethingNew', userId: 'mira' }, 'Mira Solberg', [profileOf('mira', { context: 'item', origin: context })]],
  [{ type: 'uploadLooks', userId: 'mira', postIds: [LOOK] }, 'Open the look', [profileOf('mira'), { name: 'UserPostPreview', params: { postId: LOOK, routeName: 'NotificationCenter' } }]],
  [{ type: 'gaveVote', userId: 'mira', postIds: [LOOK] }, 'Open the look', [{ name: 'Profile' }, { name: 'ProfilePostPreview', params: { postId: LOOK, userId: 'me' } }]],
  [{ type: 'newCommentForPost', userId: 'yuna', postIds: [LOOK] }, 'Open the look', [{ name: 'ProfilePostPreview' }, { name: 'Comments' }]],
  [{ type: 'newReplyForComment', userId: 'yuna', postIds: [LOOK] }, 'View', [{ name: 'UserPostPreview', params: { userId: 'mira' } }, { name: 'Comments' }]],
  [{ type: 'invitedToFittingRoom', userId: 'mira', showId: SHOW }, /watch My slow weekend edit LIVE hosted by Zola/, [profileOf('mira')]],
  [{ type: 'streamIsLive', userId: 'zola', showId: SHOW }, 'Watch', [{ name: 'StreamViewer', params: { liveId: SHOW, context } }]],
  [{ type: 'magicStream', showId: SHOW }, 'Open', [{ name: 'StreamViewer', params: { liveId: SHOW } }]],
  [{ type: 'magicUser', userId: 'zola' }, /Ostivan/, [profileOf('zola', { context })]],
  [{ type: 'magicPost', userId: 'mira', postIds: [LOOK] }, 'Open', [profileOf('mira'), { name: 'UserPostPreview', params: { postId: LOOK, context } }]],
  [{ type: 'generic', userId: 'zola' }, 'Open the profile', [profileOf('zola', { context, origin: context })]],
])('%j: "%s" opens its target', async (happening, name, targets) => {
  const { opened } = await openWith(happening);
  await pressWhenReady(name);
  await eventually(() => expect(opened).toMatchObject(targets));
});

test('a follower is marked read at the first press on them, and voters are gathered', async () => {
  const votes = ['tobin', 'elif', 'kiran', 'zola', 'yuna'].map(userId => ({
    type: 'gaveVote',
    userId,
    postIds: [LOOK],
  }));
  const { service, opened } = await openWith(...votes, { type: 'follow', userId: 'mira' });
  await screen.findByLabelText(/Yuna Seo, Zola Mbeki and 3 users gave you a vote/);
  await pressWhenReady(/started following you/);
  await eventually(() => expect(screen.getAllByTestId('unreadDot')).toHaveLength(1));
  expect(opened).toMatchObject([profileOf('mira')]);
  expect(service.requestsTo(MARK_ONE)).toHaveLength(1);
});

test('a product opens from both its rows', async () => {
  const { service, store, opened } = await openWith();
  const { _id: productId, sizelessSku } = service.world.shop.products[0] ?? {};
  for (const type of ['magicItem', 'waitListedProductItemIsInStock']) {
    notify(service.world, me._id, { type, productId });
  }
  await act(() => new Promise(onSuccess => store.dispatch(creators.fetch({ onSuccess }))));
  await pressWhenReady('Open');
  await pressWhenReady('Check');
  const product = { name: 'Product', params: { productId, sizelessSku, context } };
  expect(opened).toMatchObject([product, product]);
});

test('a link opens only with its hash, and misshapen entries leave the list standing', async () => {
  const { service, store } = await open({});
  service.answer(LIST, {
    data: [
      { id: 'a', type: 'magicAction', data: { action: { label: 'Go', shareHash: 'chat' } } },
      { id: 'b', type: 'generic', data: { action: { name: {}, title: 7 } } },
      { id: 'c', type: 'magicText', data: null },
      { id: 'd', type: 'gaveVote', refreshedAt: 5, data: { posts: 'x', votedSample: [{}] } },
      null,
    ],
  });
  await act(() => new Promise(onSuccess => store.dispatch(creators.fetch({ onSuccess }))));
  await pressWhenReady('Open');
  await pressWhenReady('Go');
  expect(jest.mocked(openURL).mock.calls).toEqual([['ostivan://chat']]);
});

describe('a link to a comment', () => {
  const params = { userId: 'mira', postId: LOOK, commentId: 'c1' };

  test('opens the post, then its comments', async () => {
    const { opened, store } = await open({ params });
    await eventually(() =>
      expect(opened).toMatchObject([
        { name: 'UserPostPreview', params: { postId: LOOK, userId: 'mira' } },
        { name: 'Comments', params: { postId: LOOK, isFromNotification: true } },
      ]),
    );
    expect(post.selectors.selectItem(store.getState(), LOOK)?.mentionedCommentId).toBe('c1');
  });

  test('leaves alone who has gone on before the comments came', async () => {
    const { opened, store, service } = await open({ params, blankRoutes: ['Feed'] });
    const release = hold({ service }, COMMENTS);
    await eventually(() => expect(service.requestsTo(COMMENTS)).toHaveLength(1));
    act(() => navigate('Feed'));
    release();
    await eventually(() =>
      expect(postComments.selectors.selectItemLoading(store.getState(), LOOK)).toBe(false),
    );
    await new Promise(done => setTimeout(done, 50));
    expect(opened).toEqual([]);
  });

  test('shows a notice and stays when the comments fail', async () => {
    const { opened, store } = await open({
      params,
      before: ({ service }) => service.answer(COMMENTS, { status: 400, body: { message: 'Gone' } }),
    });
    await eventually(() => expect(noticeOf(store)?.title).toBe('Gone'));
    expect(opened).toEqual([]);
  });

  test('shows only the list without the owner', async () => {
    const { service } = await open({ params: { ...params, userId: undefined } });
    await eventually(() => expect(service.requestsTo(MARK_ALL)).toHaveLength(1));
    expect(service.requestsTo(COMMENTS)).toEqual([]);
  });
});
