import type { CommentRecord, CommentTag } from '@/api/records/comments';
import { aCustomer } from '~/service/builders/aCustomer';
import { aPerson } from '~/service/builders/aPerson';
import { aPost } from '~/service/builders/aPost';
import { eventually, startApp } from '~/test/startApp';
import { post } from '../posts/post';
import { commentReplies } from './commentReplies';
import { commentSiblings } from './commentSiblings';
import { comments } from './comments';
import { createComment } from './createComment';
import { brandMentions } from './mentions';
import { parseCommentTags } from './parseCommentTags';
import { postComments } from './postComments';
import { commentLike, commentUnlike, removeComment } from './requests';

const tag = (id: string): CommentTag => ({ id, text: `<${id}>`, type: 'user' });

test.each([
  ['hi @u1', [], ['hi @u1']],
  ['hi @u1 and @b2', [tag('u1'), tag('b2'), tag('x')], ['hi ', '<u1>', ' and ', '<b2>', '']],
  ['@123 @12', [tag('12'), tag('123')], ['', '<123>', ' ', '<12>', '']],
  ['a @( @xy', [tag('('), tag('.+')], ['a ', '<(>', ' @xy']],
  ['a @ b', [tag('')], ['a @ b']],
])('the body %j with its tags', (body, tags, values) => {
  expect(parseCommentTags(body, tags).map(({ value }) => value)).toEqual(values);
});

const start = () => startApp({ signedInAs: aCustomer() });
const LIST = 'GET /api/advice/comments/list/:id/v1';
const REPLIES = 'GET /api/advice/comments/replies/:id/v1';
const REMOVE = 'DELETE /api/advice/comments/:id/v1';

test('a comment that comes twice shows once, below its replies from the newest on', async () => {
  const { store, service } = await start();
  const topReplies = [
    { id: 'old', createdAt: 1000 },
    { id: 'new', createdAt: '2024-01-01T00:00:00Z' },
  ];
  service.answer(LIST, { data: [{ id: 'c1', topReplies }, { id: 'c2' }], isLast: false });
  store.dispatch(postComments.creators.fetchMore({ data: { postId: 'p1' } }));
  store.dispatch(postComments.creators.fetchMore({ data: { postId: 'p1' } }));
  await eventually(() => {
    expect(service.requestsTo(LIST)).toHaveLength(2);
    expect(postComments.selectors.selectCount(store.getState(), 'p1')).toBe(2);
  });
  const items = postComments.selectors.selectMergedItems(store.getState(), 'p1');
  expect(items.map(({ id }) => id)).toEqual(['new', 'old', 'c1', 'c2']);
});

test('a thread that is fetched again keeps its further pages while they follow on', async () => {
  const { store, service } = await start();
  const load = async (type: 'fetch' | 'fetchMore', ids: string, isLast: boolean) => {
    const data = Array.from(ids, id => ({ id }));
    service.answer(LIST, { data, isLast });
    const { creators, selectors } = postComments;
    await new Promise(onOutcome =>
      store.dispatch(creators[type]({ data: { postId: 'p1' }, onOutcome })),
    );
    const state = store.getState();
    return [selectors.selectItems(state, 'p1').join(''), selectors.selectIsLast(state, 'p1')];
  };
  await load('fetch', 'abc', false);
  expect(await load('fetchMore', 'def', true)).toEqual(['abcdef', true]);
  expect(await load('fetch', 'xab', false)).toEqual(['xabcdef', false]);
  expect(await load('fetch', 'uvw', false)).toEqual(['uvw', false]);

  // A notification opened it in its middle.
  const data = { data: [...'wxyz'], isLast: false, isLastBackward: false };
  store.dispatch(postComments.creators.syncSiblingsComments({ parentId: 'p1', data }));
  expect(await load('fetch', 'uvw', false)).toEqual(['uvwxyz', false]);
  expect(postComments.selectors.selectCanLoadMoreBackward(store.getState(), 'p1')).toBe(false);
});

test('replies that were read stay until others may be missing between them and the newest', async () => {
  const { store, service } = await start();
  const show = (newest: string, repliesCount: number) => {
    store.dispatch(comments.creators.updateData({ c1: { topReplies: [...newest], repliesCount } }));
    return commentReplies.selectors.selectItems(store.getState(), 'c1').join('');
  };
  show('ab', 5);
  service.answer(REPLIES, { data: [{ id: 'c' }, { id: 'd' }], isLast: false });
  await new Promise(onOutcome =>
    store.dispatch(commentReplies.creators.fetchMore({ data: { commentId: 'c1' }, onOutcome })),
  );
  expect(show('ab', 5)).toBe('abcd');
  expect(show('xa', 6)).toBe('xabcd');
  expect(show('yz', 9)).toBe('yz');
});

test('a failed like is taken back, and one that was taken back is not', async () => {
  const { store, service } = await start();
  service.answer('POST /api/advice/comments/:id/react/v1', { status: 400 });
  service.answer('DELETE /api/advice/comments/:id/react/v1', { body: {} });
  store.dispatch(comments.creators.updateData({ c1: { reactions: { like: 2 } } }));
  const data = { commentId: 'c1' };
  const read = () => [
    comments.selectors.selectLikesCount(store.getState(), 'c1'),
    comments.selectors.selectIsLikedByMe(store.getState(), 'c1'),
  ];
  const like = () =>
    new Promise(onError => store.dispatch(commentLike.creators.fetch({ data, onError })));

  const first = like();
  expect(read()).toEqual([3, true]);
  await first;
  expect(read()).toEqual([2, false]);

  store.dispatch(commentLike.creators.fetch({ data }));
  await new Promise(onOutcome => store.dispatch(commentUnlike.creators.fetch({ data, onOutcome })));
  expect(read()).toEqual([2, false]);
});

test('after two taps of which neither arrived, the heart shows what the server has', async () => {
  const { store, service } = await start();
  const look = aPost({ _id: 'p1' });
  const { comments: held } = service.world;
  const { _id: commentId } = held.add(look, held.draft(aPerson(), look, { commentBody: 'Hi' }));
  service.answer('POST /api/advice/comments/:id/react/v1', { connection: 'lost' });
  service.answer('DELETE /api/advice/comments/:id/react/v1', { status: 400 });
  store.dispatch(commentLike.creators.fetch({ data: { commentId } }));
  store.dispatch(commentUnlike.creators.fetch({ data: { commentId } }));
  await eventually(() =>
    expect(commentSiblings.selectors.selectIsLoaded(store.getState(), commentId)).toBe(true),
  );
  expect(comments.selectors.selectIsLikedByMe(store.getState(), commentId)).toBe(false);
  expect(comments.selectors.selectLikesCount(store.getState(), commentId)).toBe(0);
});

test.each([
  [undefined, 1],
  [5, 0],
])('removing a comment with %s replies from 2 leaves %i', async (repliesCount, left) => {
  const { store, service } = await start();
  service.answer(REMOVE, { body: {} });
  store.dispatch(post.creators.updateData({ p1: { commentsCount: 2 } }));
  store.dispatch(
    removeComment.creators.fetch({ data: { commentId: 'c1', postId: 'p1', repliesCount } }),
  );
  await eventually(() =>
    expect(post.selectors.selectCommentsCount(store.getState(), 'p1')).toBe(left),
  );
});

test('the window around a reply follows what is written and removed', async () => {
  const { store, service } = await start();
  const page = (id: string): { data: CommentRecord[] } => ({ data: [{ id }] });
  service.answer('GET /api/advice/comments/siblings/:id/v1', {
    ...{ comment: { id: 'r5' }, previousSiblings: page('r4'), nextSiblings: page('r6') },
    ...{ parent: { id: 'c3' }, previousParentSiblings: page('c2'), nextParentSiblings: page('c4') },
  });
  service.answer(REMOVE, { body: {} });
  const thread = { postId: 'p1', mentionedComment: 'r5' };
  const write = (id: string, replyTo?: string) => {
    service.answer('POST /api/advice/comments/v1', { body: { id, postId: 'p1' }, times: 1 });
    const data = { ...thread, commentBody: id, replyTo };
    return new Promise(onSuccess =>
      store.dispatch(createComment.creators.fetch({ data, onSuccess })),
    );
  };
  const remove = (commentId: string) =>
    new Promise(onSuccess =>
      store.dispatch(removeComment.creators.fetch({ data: { ...thread, commentId }, onSuccess })),
    );
  const { selectors } = commentSiblings;
  store.dispatch(commentSiblings.creators.fetch({ data: { commentId: 'r5' } }));
  await eventually(() => expect(selectors.selectIsLoaded(store.getState(), 'r5')).toBe(true));

  await write('top');
  await write('reply', 'c3');
  await write('elsewhere', 'c2');
  await remove('c4');
  await remove('r6');
  expect(selectors.selectCombinedCommentsItems(store.getState(), 'r5')).toEqual([
    'top',
    'c2',
    'c3',
  ]);
  expect(selectors.selectCombinedSiblingsItems(store.getState(), 'r5')).toEqual([
    'reply',
    'r4',
    'r5',
  ]);

  await remove('c3');
  expect(selectors.selectIsLoaded(store.getState(), 'r5')).toBe(false);
});

test('the answer to an older search for brands is dropped', async () => {
  const { store, service } = await start();
  const SUGGEST = 'GET /api/advice/comments/suggest/brands/v1';
  service.answer(SUGGEST, ({ query }) => (query.query === 'mar' ? { delay: 300 } : undefined));
  const search = (query: string, onSuccess: (answer: unknown) => void) =>
    store.dispatch(brandMentions.creators.fetch({ data: { query, postId: 'p1' }, onSuccess }));
  const onOlder = jest.fn();
  search('mar', onOlder);
  await new Promise(done => search('ost', done));
  expect(service.requestsTo(SUGGEST).map(({ query }) => query)).toContainEqual({ query: 'ost' });
  expect(brandMentions.selectors.selectItems(store.getState(), 'p1')).toMatchObject([
    { id: 'ostrelle' },
  ]);
  // As slow as the first and sent later: by its end the first has been answered.
  await new Promise(done => search('mar', done));
  expect(onOlder).not.toHaveBeenCalled();
});
