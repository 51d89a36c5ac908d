import { act } from '@testing-library/react-native';
import type { VotesBody } from '@/api/records/posts';
import { track } from '@/platform/analytics/track';
import { auth } from '@/state/account/auth';
import { credentials } from '@/state/account/credentials';
import { guestVotes } from '@/state/feed/guestVotes';
import { vote } from '@/state/feed/vote';
import { votePolicy } from '@/state/feed/votePolicy';
import type { SwipeDirection } from '@/state/feed/votes';
import { votesQueue } from '@/state/feed/votesQueue';
import { post } from '@/state/posts/post';
import { aCustomer, type CustomerRecord } from '~/service/builders/aCustomer';
import { aPost } from '~/service/builders/aPost';
import { memoryStorage } from '~/test/memoryStorage';
import { eventually, startApp } from '~/test/startApp';

jest.mock('@/platform/analytics/track');

const VOTES = 'PUT /api/v1/post/vote';

const startVoting = async (options: Parameters<typeof startApp>[0] = {}) => {
  jest.mocked(track).mockClear();
  const app = await startApp(options);
  const { store, service } = app;
  return {
    ...app,
    cast: (id: string, direction: SwipeDirection) =>
      act(() => {
        const interaction = direction === 'top' ? undefined : 'swipe';
        const payload = { id, direction, interaction, access: 'public', feedPosition: 0 } as const;
        store.dispatch(vote.creators.vote(payload));
      }),
    signIn: (customer: CustomerRecord) =>
      act(() => {
        const { accounts } = service.world;
        const account = accounts.find(customer.email) ?? accounts.add(customer);
        store.dispatch(credentials.creators.setCredentials(accounts.issue(account)));
        store.dispatch({ type: auth.types.SET_DATA, payload: { data: { user: customer } } });
      }),
    signOut: () => act(() => store.dispatch(credentials.creators.clear())),
    getSent: () => service.requestsTo(VOTES).map(({ body }) => body as VotesBody),
    getQueue: () => votesQueue.selectors.selectState(store.getState()).data,
    getEvents: () =>
      jest
        .mocked(track)
        .mock.calls.filter(([name]) => name === 'upvoted' || name === 'downvoted')
        .map(([name, properties]) => [name, properties?.postId, properties?.creditsEarned]),
  };
};

const body = (votes: Partial<VotesBody>): VotesBody => ({
  recommended: [],
  disapproved: [],
  skipped: [],
  ...votes,
});

const makeIds = (count: number, name = 'p') => Array.from({ length: count }, (_, i) => name + i);

test('a vote counts at once, reaches the server and earns credits', async () => {
  const { store, service, cast, getSent, getQueue, getEvents } = await startVoting({
    signedInAs: aCustomer({ totalCredits: 3 }),
  });
  const look = aPost({ _id: 'a', recommendedCount: 10, disapprovedCount: 2, voted: 12 });
  store.dispatch(post.creators.updateData({ a: { ...look, user: 'u', item: 'i' } as never }));
  service.world.looks.push(look, aPost({ _id: 'b' }));

  cast('a', 'right');
  expect(post.selectors.selectItem(store.getState(), 'a')).toMatchObject({
    recommendedCount: 11,
    disapprovedCount: 2,
    voted: 13,
    myVote: 'recommended',
  });
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()).toEqual([body({ recommended: ['a'] })]);
  expect(auth.selectors.selectTotalCredits(store.getState())).toBe('3.05');
  await eventually(() => expect(getEvents()).toEqual([['upvoted', 'a', 5]]));

  // An answer that says the same as the last one is still the answer to another vote.
  cast('b', 'left');
  await eventually(() => expect(getEvents().slice(1)).toEqual([['downvoted', 'b', 5]]));
});

test('credits count once when the customer is fetched while a vote is on its way', async () => {
  const { store, service, cast, getQueue } = await startVoting({
    signedInAs: aCustomer({ totalCredits: 3 }),
  });
  service.answer(VOTES, { delay: 60 });
  cast(service.world.looks[0]?._id ?? '', 'right');
  await eventually(() => expect(service.requestsTo(VOTES)).toHaveLength(1));
  // The service has counted the vote: the record that it gives now holds what the vote earned.
  act(() => store.dispatch(auth.creators.fetch()));
  await eventually(() => {
    expect(getQueue()).toEqual({});
    expect(auth.selectors.selectTotalCredits(store.getState())).toBe('3.05');
  });
});

test('what is voted while a request runs follows it, a changed vote too', async () => {
  const { service, cast, getSent, getQueue } = await startVoting({ signedInAs: aCustomer() });
  service.delay(50);
  cast('a', 'right');
  cast('a', 'left');
  cast('b', 'right');
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()).toEqual([
    body({ recommended: ['a'] }),
    body({ disapproved: ['a'], recommended: ['b'] }),
  ]);
});

test('a refused vote stays, and goes out with the next one', async () => {
  const { service, cast, getSent, getQueue } = await startVoting({ signedInAs: aCustomer() });
  service.answer(VOTES, { status: 400, body: {} });
  cast('a', 'right');
  await eventually(() => expect(getSent()).toHaveLength(1));
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(getSent()).toHaveLength(1);

  service.clearAnswers();
  cast('b', 'top');
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()[1]).toEqual(body({ recommended: ['a'], skipped: ['b'] }));
});

test('nothing of one customer is sent for the next', async () => {
  const { store, service, cast, signOut, signIn, getSent } = await startVoting({
    signedInAs: aCustomer({ _id: 'ann' }),
  });
  service.answer(VOTES, { status: 400, body: {} });
  cast('a', 'right');
  await eventually(() => expect(getSent()).toHaveLength(1));
  signOut();
  expect(guestVotes.selectors.selectVotesAndSkippedCount(store.getState())).toBe(0);
  signIn(aCustomer({ _id: 'bea' }));
  await new Promise(resolve => setTimeout(resolve, 50));
  expect(getSent()).toHaveLength(1);
});

test("a guest's votes earn by the policy, and wait for the sign-in", async () => {
  const { store, service, cast, signIn, getSent, getQueue, getEvents } = await startVoting();
  service.world.votes.policy = [
    { votes: 10, credits: 0.05, visibleVotes: 10 },
    { votes: 30, credits: 0.02, visibleVotes: 30 },
  ];
  store.dispatch(votePolicy.creators.fetch({ data: { mobileVersion: '1' } }));
  const { selectVotePolicy } = votePolicy.selectors;
  await eventually(() => expect(selectVotePolicy(store.getState())).toHaveLength(2));

  const ids = makeIds(15);
  act(() => {
    // Two votes in one moment, before anything is drawn: neither may be missed.
    cast('p0', 'left');
    cast('p1', 'right');
  });
  for (const id of ids.slice(2)) {
    cast(id, 'top');
  }
  expect(auth.selectors.selectTotalCredits(store.getState())).toBeCloseTo(0.6);
  cast('q', 'right');
  await eventually(() => expect(getEvents().at(-1)).toEqual(['upvoted', 'q', 2]));
  expect(getSent()).toEqual([]);

  const eventsAsGuest = getEvents();
  signIn(aCustomer());
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()).toEqual([
    body({ disapproved: ['p0'], recommended: ['p1', 'q'], skipped: ids.slice(2) }),
  ]);
  // The guest's votes were tracked when they were cast.
  expect(getEvents()).toEqual(eventsAsGuest);
});

test('of a guest’s changed vote only the last counts, and reaches the account', async () => {
  const { store, service, cast, signIn, getSent, getQueue } = await startVoting();
  service.world.looks.push(aPost({ _id: 'a' }), aPost({ _id: 'b' }));
  cast('a', 'right');
  cast('b', 'left');
  cast('a', 'left');
  cast('b', 'right');
  expect(guestVotes.selectors.selectVotesCount(store.getState())).toBe(2);

  signIn(aCustomer());
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()).toEqual([body({ recommended: ['b'], disapproved: ['a'] })]);
});

const guestStorage = (lists: Partial<VotesBody>) => {
  const data = Object.fromEntries(
    Object.entries(lists).flatMap(([kind, ids]) => ids.map(id => [id, { vote: kind }])),
  );
  return memoryStorage({
    '@state/guestVotes': JSON.stringify({ version: 0, state: body(lists) }),
    '@state/votesQueue': JSON.stringify({ version: 0, state: { data, lastVoteId: null } }),
  });
};

test('many guest votes go out in parts, each id once', async () => {
  const recommended = makeIds(150);
  const skipped = makeIds(20, 's');
  const { service, signIn, getSent, getQueue } = await startVoting({
    storage: guestStorage({ recommended, skipped }),
  });
  // The first answer empties the lists while the others are still on their way.
  service.answer(VOTES, ({ body: sent }: { body: unknown }) => ({
    body: { posts: [], creditAdded: 0 },
    delay: (sent as VotesBody).recommended.length === 100 ? 0 : 100,
  }));
  signIn(aCustomer());
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()).toHaveLength(3);
  expect(getSent()).toEqual(
    expect.arrayContaining([
      body({ recommended: recommended.slice(0, 100) }),
      body({ recommended: recommended.slice(100) }),
      body({ skipped }),
    ]),
  );
});

test('a part of the guest votes that was refused is sent again from the queue', async () => {
  const recommended = makeIds(100);
  const disapproved = makeIds(5, 'd');
  const { service, signIn, getSent, getQueue } = await startVoting({
    storage: guestStorage({ recommended, disapproved }),
  });
  let refusals = 0;
  service.answer(VOTES, ({ body: sent }: { body: unknown }) =>
    (sent as VotesBody).disapproved.length > 0 && refusals++ === 0
      ? { status: 400, body: {}, delay: 50 }
      : { posts: [], creditAdded: 0 },
  );
  signIn(aCustomer());
  await eventually(() => expect(getQueue()).toEqual({}));
  expect(getSent()).toHaveLength(3);
  expect(getSent()[2]).toEqual(body({ disapproved }));
});
