import { allSlices } from '@/state/allSlices';
import { memoryStorage } from '~/test/memoryStorage';
import type { Post } from '../entities/records';
import { guestVotes } from '../feed/guestVotes';
import { votePosts } from '../feed/votePosts';
import type { Action } from '../kit';
import { createAppStore } from '../store';
import { post } from './post';

const { selectors } = post;

/** A store that holds one post, which starts no requests. */
const holdPost = (record: Post = {}) => {
  const store = createAppStore({ slices: allSlices, storage: memoryStorage() });
  const update = (fields: Post) =>
    store.dispatch(post.creators.updateData({ p: { _id: 'p', ...fields } }));
  update(record);
  return { ...store, update, getPost: () => selectors.selectItem(store.getState(), 'p') };
};

// As the pipeline of the votes request takes it, without the request.
const send = (votes: Partial<Record<'recommended' | 'disapproved' | 'skipped', string[]>>) => ({
  type: votePosts.types.FETCH,
  payload: { data: { recommended: [], disapproved: [], skipped: [], ...votes } },
});

const fresh = { myVote: null, recommendedCount: 10, disapprovedCount: 2, voted: 12 };

test.each([
  {
    name: 'a first vote adds a voter and a vote',
    record: fresh,
    sent: [{ recommended: ['p'] }],
    expected: { recommendedCount: 11, disapprovedCount: 2, voted: 13, myVote: 'recommended' },
  },
  {
    name: 'a changed vote moves, also when it is sent twice',
    record: fresh,
    sent: [{ recommended: ['p'] }, { disapproved: ['p'] }, { disapproved: ['p'] }],
    expected: { recommendedCount: 10, disapprovedCount: 3, voted: 13, myVote: 'disapproved' },
  },
  { name: 'a skip changes nothing', record: fresh, sent: [{ skipped: ['p'] }], expected: fresh },
  {
    name: 'without word of an earlier vote no voter is added',
    record: { recommendedCount: 1, voted: 5 },
    sent: [{ recommended: ['p', 'unknown'] }],
    expected: { recommendedCount: 2, voted: 5, myVote: 'recommended' },
  },
])('$name', ({ record, sent, expected }) => {
  // Only the table: the votes themselves go nowhere.
  let state: ReturnType<typeof post.reducer> = { data: { p: record as Post } };
  for (const votes of sent) {
    state = post.reducer(state, send(votes));
  }
  expect(state.data).toEqual({ p: expected });
});

test('a guest sees the own vote counted, once, before and after it is sent', () => {
  const { dispatch, getState, update } = holdPost({ recommendedCount: 5, myVote: null });
  const read = () => [
    selectors.selectRecommendedCount(getState(), 'p'),
    selectors.selectVotesCount(getState(), 'p'),
    selectors.selectMyVote(getState(), 'p'),
  ];
  dispatch(guestVotes.creators.voteAsGuest({ data: { recommended: ['p'] } }));
  expect(read()).toEqual([6, 6, 'recommended']);
  // The lists are still full when the sent vote has already moved the record's own count.
  update({ recommendedCount: 6, myVote: 'recommended' });
  expect(read()).toEqual([6, 6, 'recommended']);
});

test('comments move their count, and what only the phone knows survives the server', () => {
  const { dispatch, update, getPost } = holdPost();
  const add = (id: string, moderationStatus?: string) => ({
    type: '@COMMENT/CREATE_SET_DATA',
    request: { payload: { postId: 'p' } },
    payload: { data: { id, postId: 'p', moderationStatus } },
  });
  dispatch(add('c1'));
  dispatch(add('c2', 'AwaitingMandatoryAccept'));
  expect(getPost()).toMatchObject({ commentsCount: 1, mostRecentComment: 'c1' });

  dispatch(post.creators.setMentionedComment({ postId: 'p', commentId: 'c9' }));
  update({ commentsCount: 10 });
  const request = { payload: { postId: 'p', repliesCount: 3 } };
  dispatch({ type: '@COMMENT/REMOVE_SET_DATA', payload: { data: {} }, request } as Action);
  expect(getPost()).toMatchObject({
    commentsCount: 6,
    mostRecentComment: 'c1',
    mentionedCommentId: 'c9',
  });
});

test('an answer that says nothing new changes nothing that is drawn', () => {
  const { getState, update } = holdPost({ ...fresh, votedUsersSamples: ['ann'], image: 'a.jpg' });
  const read = () => [
    getState(),
    selectors.selectPopulatedIds(getState()),
    selectors.selectImagesToPrefetch(getState(), ['p', 'unknown']),
  ];
  const before = read();
  expect(before.slice(1)).toEqual([['p'], ['a.jpg']]);
  update({ ...fresh, votedUsersSamples: ['ann'] });
  for (const [i, value] of read().entries()) {
    expect(value).toBe(before[i]);
  }

  // Other facts of the post don't touch the lists that are made of it.
  update({ views: 7 });
  expect(selectors.selectPopulatedIds(getState())).toBe(before[1]);
});

test('voting closes by the clock', () => {
  const soon = new Date(Date.now() + 1000).toISOString();
  const { getState, update } = holdPost({ expiresAt: soon });
  const getIsClosed = () => selectors.selectIsVotingClosed(getState(), 'p');
  expect(getIsClosed()).toBe(false);
  jest.spyOn(Date, 'now').mockReturnValue(Date.parse(soon) + 1);
  expect(getIsClosed()).toBe(true);
  update({ extended: true });
  expect(getIsClosed()).toBe(false);
  jest.restoreAllMocks();
});

test.each([
  ['https://mivo.test/feabcd1234', 'abcd1234'],
  ['https://mivo.test/item/xxabcd1234567', 'abcd1234'],
  ['https://mivo.test/f', ''],
  [undefined, ''],
])('the hash of %p is %p', (shareLink, hash) => {
  const { getState } = holdPost({ shareLink });
  expect(selectors.selectUniqueHash(getState(), 'p')).toBe(hash);
});
