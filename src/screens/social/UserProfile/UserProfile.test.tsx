import { StackActions } from '@react-navigation/native';
import { act, fireEvent, screen } from '@testing-library/react-native';
import type { UserRecord } from '@/api/records/social';
import { openURL } from '@/platform/links/openURL';
import { navigator } from '@/routes/service';
import { auth } from '@/state/account/auth';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { userPosts } from '@/state/social/userPosts';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aPost } from '~/service/builders/aPost';
import { answerAlert, shownAlert } from '~/test/alerts';
import { events } from '~/test/events';
import { scrollListToEnd } from '~/test/lists';
import { noticeOf } from '~/test/notice';
import { openScreen } from '~/test/openScreen';
import { press } from '~/test/press';
import { eventually } from '~/test/startApp';
import UserProfileScreen from '.';

jest.mock('@/platform/analytics/track');
jest.mock('@/platform/links/openURL');

const PROFILE = 'GET /api/customer/user-profile/profile/:id/v1';
const POSTS = 'GET /api/user-content/mixed/v2';
const FOLLOW = 'POST /api/v1/follow/:id';
const UNFOLLOW = 'DELETE /api/v1/follow/:id';

type Options = { params?: object; isGuest?: boolean; isFollowed?: boolean; looks?: number };

const open = async (
  fields: Partial<UserRecord> = {},
  { params, isGuest = false, isFollowed = false, looks = 1 }: Options = {},
) => {
  const names = { name: 'Ann', surname: 'Lee', username: 'annlee', gender: 'female' } as const;
  const ann = aPerson({ _id: 'u1', ...names, followers: 41, ...fields });
  const app = await openScreen(<UserProfileScreen />, {
    route: 'UserProfile',
    params: { userId: 'u1', ...params },
    signedInAs: isGuest ? undefined : aCustomer({ _id: 'me1' }),
    before: ({ service: { world } }) => {
      world.people.push(ann);
      if (isFollowed) {
        world.social.followedBy('me1').add('u1');
      }
      world.looks.push(
        ...Array.from({ length: looks }, (_, index) => aPost({ _id: `p${index}`, user: ann })),
      );
    },
  });
  await screen.findByText('Ann Lee');
  await eventually(() =>
    expect(user.selectors.selectItemLoading(app.store.getState(), 'u1')).toBe(false),
  );
  return app;
};

const getFollowers = () => screen.getByTestId('ProfileFollowers');

beforeEach(() => jest.clearAllMocks());

test('a follow shows at once, and the profile is fetched again only when it has ended', async () => {
  const { service, store } = await open(
    {},
    { params: { origin: 'feed swipe', context: 'post pic' } },
  );
  expect(screen.getByText('@annlee')).toBeTruthy();
  service.answer(FOLLOW, { delay: 100 });
  press('Follow');

  expect(screen.getByRole('button', { name: 'Following' })).toBeEnabled();
  expect(getFollowers()).toHaveTextContent('42');
  expect(user.selectors.selectItemLoading(store.getState(), 'u1')).toBe(false);
  await eventually(() => {
    expect(service.requestsTo(PROFILE)).toHaveLength(2);
    expect(user.selectors.selectItemLoading(store.getState(), 'u1')).toBe(false);
  });
  expect(getFollowers()).toHaveTextContent('42');
  const ann = { posterId: 'u1', posterName: 'Ann Lee', posterGender: 'female', followerCount: 41 };
  expect(events('poster_followed')).toEqual([
    { ...ann, context: 'user_profile', autofollow: 'no' },
  ]);
  expect(events('poster_profile_loaded')).toEqual([
    { ...ann, origin: 'public', context: 'post pic' },
  ]);
});

test('somebody private is asked, and the request can be taken back', async () => {
  const { service, store, opened } = await open({ isPublic: false, followers: 10 });
  await screen.findByText(/This account is private/);
  expect(screen.queryByText('Closet')).toBeNull();
  fireEvent.press(getFollowers());
  expect(opened).toEqual([]);

  press('Follow');
  expect(screen.getByText('Pending')).toBeTruthy();
  expect(getFollowers()).toHaveTextContent('10');
  await eventually(() => {
    expect(service.requestsTo(PROFILE)).toHaveLength(2);
    expect(screen.getByRole('button', { name: 'Pending' })).toBeEnabled();
  });

  // As after a new start: the server counts no request among those whom the customer follows.
  await act(async () => store.dispatch(auth.creators.fetch()));
  await eventually(() => expect(auth.selectors.selectUser(store.getState()).following).toBe(0));
  press('Pending');
  expect(shownAlert()).toMatchObject({
    title: 'Do you want to unfollow Ann Lee?',
    buttons: ['Cancel', 'OK'],
  });
  await answerAlert('OK');
  expect(screen.getByText('Follow')).toBeTruthy();
  expect(auth.selectors.selectFollowingCount(store.getState())).toBe(0);
  await eventually(() => expect(service.requestsTo(UNFOLLOW)).toHaveLength(1));
});

test('somebody private stays followed until the server has ended it', async () => {
  const { service } = await open({ isPublic: false }, { isFollowed: true });
  service.answer(UNFOLLOW, { delay: 500 });
  fireEvent.press(screen.getByTestId('followButton'));
  await answerAlert('OK');
  expect(screen.getByTestId('followButton')).toHaveTextContent('Following');
  await screen.findByRole('button', { name: 'Follow' });
  expect(screen.queryByText('Closet')).toBeNull();
});

test('a guest is sent to sign in, and sees no other list than the posts', async () => {
  const { service, opened } = await open({}, { isGuest: true, looks: 0 });
  await screen.findByText('No mivos! When Ann Lee publishes a mivo, you’ll find it here');
  expect(screen.queryByText('Closet')).toBeNull();
  press('Follow');
  expect(opened).toMatchObject([{ name: 'SignIn', params: { context: 'following' } }]);
  expect(service.requestsTo(FOLLOW)).toEqual([]);
});

test('without posts the closet shows instead, once', async () => {
  const { service } = await openScreen(<UserProfileScreen />, {
    route: 'UserProfile',
    params: { userId: 'u1' },
    signedInAs: aCustomer(),
    before: ({ service: { world }, store }) => {
      world.people.push(aPerson({ _id: 'u1' }));
      store.dispatch(user.creators.updateData({ u1: { isPublic: true } }));
    },
  });
  await screen.findByText('The user doesn’t have any item in their closet');
  fireEvent.press(await screen.findByText('Mivos'));
  await screen.findByText(/No mivos! When u1 publishes/);
  fireEvent.press(screen.getByText('Brands'));
  await screen.findByText(/The user is not following\s+any brands/);
  expect(service.requestsTo('GET /api/customer/user-profile/closet/:user/v1')).toHaveLength(1);
  expect(events('user_profile_category_tapped')).toEqual([
    { categoryTapped: 'posts', isFollowing: 'no' },
    { categoryTapped: 'brands', isFollowing: 'no' },
  ]);
});

test('the post that the route names opens once, and the grid pages on', async () => {
  const { service, store, opened } = await open({}, { params: { postId: 'p3' }, looks: 25 });
  expect(opened).toMatchObject([
    { name: 'UserPostPreview', params: { postId: 'p3', userId: 'u1', routeName: 'UserProfile' } },
  ]);
  expect(navigator.current?.getCurrentRoute()?.params).toMatchObject({ postId: null });
  await eventually(() =>
    expect(userPosts.selectors.selectIsInitialized(store.getState(), 'u1')).toBe(true),
  );
  await scrollListToEnd();
  await eventually(() => {
    expect(service.requestsTo(POSTS).map(({ query }) => query)).toEqual([
      { userId: 'u1', limit: '20' },
      { userId: 'u1', last: 'p19' },
    ]);
  });
});

test('the grid keeps its pages when the same profile opens once more above it', async () => {
  const { service, store } = await open({}, { looks: 65 });
  const count = () => userPosts.selectors.selectItemsLength(store.getState(), 'u1');
  await eventually(() => expect(count()).toBe(20));
  await scrollListToEnd();
  await eventually(() => expect(count()).toBe(40));
  act(() => navigator.dispatch(StackActions.push('UserProfile', { userId: 'u1' })));
  await eventually(() => expect(service.requestsTo(POSTS)).toHaveLength(3));
  await eventually(() =>
    expect(userPosts.selectors.selectItemLoading(store.getState(), 'u1')).toBe(false),
  );
  expect(count()).toBe(40);
});

test('a profile that does not exist says so, and leaves no error behind', async () => {
  const { store } = await openScreen(<UserProfileScreen />, {
    route: 'UserProfile',
    params: { userId: 'nobody' },
  });
  await eventually(() =>
    expect(noticeOf(store)).toMatchObject({
      title: "User is not active or doesn't exist",
    }),
  );
  expect(user.selectors.selectItemError(store.getState(), 'nobody')).toBeNull();
});

test('a handle leads to its own page only', async () => {
  await open({ social: { instagram: '../accounts?x', tikTok: 'ann.lee_1' } });
  press('Instagram');
  press('TikTok');
  expect(jest.mocked(openURL).mock.calls).toEqual([
    ['https://www.instagram.com/..%2Faccounts%3Fx'],
    ['https://www.tiktok.com/@ann.lee_1'],
  ]);
});

test.each<[fields: object, button: RegExp, hasBadge: boolean, opens: object]>([
  [
    { onlineLiveFittingRoomId: 's2', liveFittingRoomId: 's1', customBoxId: 'b1' },
    /Watch Show/,
    true,
    { name: 'StreamViewer', params: { liveId: 's2', userId: 'u1', context: 'user_profile' } },
  ],
  [{ liveFittingRoomId: 's1' }, /Watch Show/, false, { params: { liveId: 's1' } }],
  [
    { customBoxId: 'b1', customBoxWasOrdered: true },
    /Ordered/,
    false,
    { name: 'CustomBox', params: { boxId: 'b1', context: 'user_profile' } },
  ],
])('beside the follow button of %j', async (fields, button, hasBadge, opens) => {
  const { opened } = await openScreen(<UserProfileScreen />, {
    route: 'UserProfile',
    params: { userId: 'u1' },
    before: ({ service }) => service.answer(PROFILE, { _id: 'u1', ...fields }),
  });
  fireEvent.press(await screen.findByRole('button', { name: button }));
  expect(!!screen.queryByText('LIVE')).toBe(hasBadge);
  expect(opened).toMatchObject([opens]);
});

test('the way back leads to the comment that the profile was opened from', async () => {
  const goBackCommentData = { postId: 'p0', commentId: 'c1' };
  const { store, opened } = await open({}, { params: { goBackCommentData } });
  press('Back');
  expect(post.selectors.selectMentionedComment(store.getState(), 'p0')).toBe('c1');
  await eventually(() =>
    expect(opened).toMatchObject([
      { name: 'Comments', params: { postId: 'p0', isFromGoBack: true } },
    ]),
  );
});
