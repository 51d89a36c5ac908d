import { comments } from '@/state/comments/comments';
import { createComment } from '@/state/comments/createComment';
import { postComments } from '@/state/comments/postComments';
import {
  commentLike,
  commentReport,
  commentUnlike,
  removeComment,
} from '@/state/comments/requests';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { aPerson } from '../../service/builders/aPerson';
import { aPost } from '../../service/builders/aPost';
import { type Row, testInAllWeathers, type WeatherApp } from './weather';

/** Under "look" stand "old", "hers" with the customer's "reply", and "mine". */
const prepare = ({ service: { world } }: WeatherApp) => {
  const zora = aPerson({ _id: 'zora' });
  const look = aPost({ _id: 'look', user: zora, commentsCount: 0 });
  world.looks.push(look);
  const write = (author: typeof zora, _id: string, replyTo: string | null = null) =>
    world.comments.add(look, {
      ...world.comments.draft(author, look, { commentBody: _id, replyTo }),
      _id,
    });
  write(zora, 'old');
  write(zora, 'hers');
  write(aPerson({ _id: 'me' }), 'reply', 'hers');
  write(aPerson({ _id: 'me' }), 'mine');
};

/** From the bottom up: the comments, the latest first, each after its replies. */
const seen = (state: AppState) => ({
  thread: postComments.selectors
    .selectMergedItems(state, 'look')
    .map(({ id }) => comments.selectors.selectHumanizedBody(state, id)),
  count: post.selectors.selectCommentsCount(state, 'look'),
});
const held = ({ service: { world } }: WeatherApp) => ({
  thread: world.comments
    .ofPost('look')
    .flatMap(comment => [...world.comments.repliesOf(comment._id), comment])
    .map(({ humanizedBody }) => humanizedBody),
  count: world.looks.find(({ _id }) => _id === 'look')?.commentsCount,
});

const THREAD = {
  prepare,
  read: [
    postComments.creators.fetch({ data: { postId: 'look' } }),
    post.creators.fetch({ data: 'look' }),
  ],
  readRoute: 'GET /api/advice/comments/list/:id/v1',
  seen,
  held,
} satisfies Partial<Row>;

const write =
  (commentBody: string, replyTo: string | null = null) =>
  () => [createComment.creators.fetch({ data: { postId: 'look', commentBody, replyTo } })];
const remove =
  (commentId: string, replyTo: string | null = null) =>
  () => [removeComment.creators.fetch({ data: { commentId, postId: 'look', replyTo } })];

const HERS = { data: { commentId: 'hers' } };
const getHers = ({ service }: WeatherApp) => service.world.comments.find('hers');
const report = (reason: string) => () => [
  commentReport.creators.fetch({ data: { commentId: 'hers', reason } }),
];

testInAllWeathers([
  {
    ...THREAD,
    name: 'a comment is written, and another one',
    act: write('one'),
    route: 'POST /api/advice/comments/v1',
    next: write('two'),
    expected: { thread: ['one', 'mine', 'reply', 'hers', 'old'], count: 5 },
    expectedNext: { thread: ['two', 'one', 'mine', 'reply', 'hers', 'old'], count: 6 },
  },
  {
    ...THREAD,
    name: 'a comment is answered, and the same written once more',
    act: write('one', 'old'),
    route: 'POST /api/advice/comments/v1',
    next: write('one', 'old'),
    expected: { thread: ['mine', 'reply', 'hers', 'one', 'old'], count: 5 },
    expectedNext: { thread: ['mine', 'reply', 'hers', 'one', 'one', 'old'], count: 6 },
  },
  {
    ...THREAD,
    name: 'a comment is deleted, and another one written',
    act: remove('mine'),
    route: 'DELETE /api/advice/comments/:id/v1',
    next: write('one'),
    expected: { thread: ['reply', 'hers', 'old'], count: 3 },
    expectedNext: { thread: ['one', 'reply', 'hers', 'old'], count: 4 },
  },
  {
    ...THREAD,
    name: 'an answer is deleted',
    act: remove('reply', 'hers'),
    route: 'DELETE /api/advice/comments/:id/v1',
    expected: { thread: ['mine', 'hers', 'old'], count: 3 },
  },
  {
    ...THREAD,
    name: 'a comment is liked, and not liked',
    act: () => [commentLike.creators.fetch(HERS)],
    route: 'POST /api/advice/comments/:id/react/v1',
    next: () => [commentUnlike.creators.fetch(HERS)],
    seen: state => [
      comments.selectors.selectIsLikedByMe(state, 'hers'),
      comments.selectors.selectLikesCount(state, 'hers'),
    ],
    held: app => [getHers(app)?.likedBy.has('me'), getHers(app)?.likedBy.size],
    expected: [true, 1],
    expectedNext: [false, 0],
  },
  {
    ...THREAD,
    name: 'a comment is reported, and reported for something else',
    act: report('spam'),
    route: 'PUT /api/advice/comments/:id/report/v1',
    next: report('inappropriate'),
    seen: undefined,
    held: app => getHers(app)?.reports.get('me'),
    expected: 'spam',
    expectedNext: 'inappropriate',
  },
]);
