/*
 * Sends the app's own comment requests to the local service and compares the replies with the
 * world that the service holds. Each test starts an app with a signed-in customer and takes or
 * puts what it needs directly in the world. The requests then go through `read`, which hands back
 * the data alone. One test follows a thread outwards from a comment in its middle, the other looks
 * at who is notified of a reply.
 */
import {
  createPostComment,
  fetchCommentsSiblings,
  fetchPostComments,
} from '@/api/endpoints/comments';
import type { CommentRecord } from '@/api/records/comments';
import type { ApiResponse } from '@/api/responses';
import { getIsResponseOk } from '@/api/responses';
import { aCustomer } from '../service/builders/aCustomer';
import { aPerson } from '../service/builders/aPerson';
import { aPost } from '../service/builders/aPost';
import { startApp } from './startApp';

/**
 * A refusal throws with the service's answer in the message, so a test stops there and not at a
 * later comparison of missing data.
 */
const read = async <Data>(request: Promise<ApiResponse<Data>>) => {
  const response = await request;
  if (!getIsResponseOk(response)) {
    throw new Error(`Refused: ${JSON.stringify(response.data)}`);
  }
  return response.data;
};

/**
 * An absent page gives an empty list, so the result can be spread.
 */
const toIds = (page?: { data: CommentRecord[] }) => page?.data.map(({ id }) => id) ?? [];

test('the service pages the seeded thread both ways from a comment in its middle', async () => {
  const { world } = (await startApp({ signedInAs: aCustomer() })).service;
  const postId = world.looks[0]?._id ?? '';
  const all = world.comments.ofPost(postId).map(({ _id }) => _id);
  const commentId = all[8] ?? '';
  const { previousSiblings, nextSiblings } = await read(fetchCommentsSiblings({ commentId }));
  expect([previousSiblings?.isLast, nextSiblings?.isLast]).toEqual([false, false]);
  // The outer ids of this window are the cursors of the next two requests: the first is read
  // backward from, the last forward. A page must leave out its cursor's comment, or the joined ids
  // would hold it twice and differ from `all`.
  const window = [...toIds(previousSiblings), commentId, ...toIds(nextSiblings)];
  const before = await read(fetchPostComments({ postId, last: window[0], backward: true }));
  const after = await read(fetchPostComments({ postId, last: window.at(-1) }));
  expect([...toIds(before), ...window, ...toIds(after)]).toEqual(all);
  expect([before.isLast, after.isLast]).toEqual([true, true]);
});

test('a reply tells the poster, the one it answers and those it mentions, each once', async () => {
  const { world } = (await startApp({ signedInAs: aCustomer() })).service;
  const ids = ['poster', 'asker', 'friend'];
  const accounts = ids.map(_id => world.accounts.add(aCustomer({ _id })));
  const look = aPost({ user: aPerson({ _id: 'poster' }) });
  world.looks.push(look);
  const question = world.comments.draft({ _id: 'asker' }, look, { commentBody: 'Is it wool?' });
  world.comments.add(look, question);

  const { id: commentId } = await read(
    createPostComment({
      postId: look._id,
      replyTo: question._id,
      commentBody: '@asker ask @friend',
      tags: ['asker', 'friend'].map(id => ({ id, text: id, type: 'user' })),
    }),
  );
  // One list per account, in the order of `ids`. Array lengths are compared too, so a second
  // notification fails the test: the asker is both answered and tagged, yet gets only the reply's.
  expect(accounts.map(account => world.notifications.of(account))).toMatchObject([
    [{ type: 'newCommentForPost', commentId }],
    [{ type: 'newReplyForComment', commentId }],
    [{ type: 'userTaggedOnComment', commentId }],
  ]);
});
