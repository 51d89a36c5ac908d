import type {
  CommentBody,
  CommentRecord,
  MentionSuggestion,
  SiblingsAnswer,
} from '@/api/records/comment';
import type { Page } from '@/api/records/common';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { findLook, listPeople } from '../../world/world';
import { pageAfterLast } from '../paging';

const findComment = ({ world, values }: Call<{ id: string }>) => {
  const comment = world.comments.find(values.id);
  if (!comment) {
    throw new Refusal(404, 'CO404', 'This comment is gone.');
  }
  return comment;
};

const show = ({ world, account }: Call, comments: ReturnType<typeof world.comments.ofPost>) =>
  comments.map(comment => world.comments.show(comment, account));

export const commentRoutes: readonly Route[] = [
  route(
    'GET /api/advice/comments/list/:post/v1',
    (call): Page<CommentRecord> =>
      pageAfterLast(call, show(call, call.world.comments.ofPost(call.values.post))),
  ),
  route(
    'GET /api/advice/comments/replies/:id/v1',
    (call): Page<CommentRecord> =>
      pageAfterLast(call, show(call, call.world.comments.repliesOf(call.values.id))),
  ),
  route('GET /api/advice/comments/siblings/:id/v1', (call): SiblingsAnswer => {
    const { world, account } = call;
    const comment = findComment(call);
    const parent = comment.replyTo ? world.comments.find(comment.replyTo) : undefined;
    const beside = show(
      call,
      parent ? world.comments.repliesOf(parent._id) : world.comments.ofPost(comment.postId),
    );
    const place = beside.findIndex(({ _id }) => _id === comment._id);
    return {
      comment: world.comments.show(comment, account),
      parent: parent && world.comments.show(parent, account),
      previousSiblings: { data: beside.slice(0, place), isLast: true },
      nextSiblings: { data: beside.slice(place + 1), isLast: true },
    };
  }),

  route('POST /api/advice/comments/v1', (call): CommentRecord => {
    const { world } = call;
    const account = signedIn(call);
    const { postId = '', commentBody = '', replyTo, tags } = readBody<CommentBody>(call);
    const look = findLook(world, postId);
    if (!look || !commentBody) {
      throw new Refusal(400, 'CO001', 'The comment could not be added.');
    }
    look.commentsCount = (look.commentsCount ?? 0) + 1;
    const comment = world.comments.add(account, { postId, commentBody, replyTo, tags });
    return world.comments.show(comment, account);
  }),
  route('DELETE /api/advice/comments/:id/v1', call => {
    const { world } = call;
    const comment = findComment(call);
    if (comment.commentAuthorId !== signedIn(call).user._id) {
      throw new Refusal(403, 'CO002', 'This comment is not yours.');
    }
    const look = findLook(world, comment.postId);
    if (look) {
      const removed = 1 + world.comments.repliesOf(comment._id).length;
      look.commentsCount = (look.commentsCount ?? removed) - removed;
    }
    world.comments.remove(comment._id);
    return {};
  }),

  route('PUT /api/advice/comments/:id/report/v1', () => ({})),
  route('POST /api/advice/comments/:id/react/v1', call => {
    findComment(call).likedBy.add(signedIn(call).user._id);
    return {};
  }),
  route('DELETE /api/advice/comments/:id/react/v1', call => {
    findComment(call).likedBy.delete(signedIn(call).user._id);
    return {};
  }),

  route('GET /api/advice/comments/suggest/:type/v1', (call): { data: MentionSuggestion[] } => {
    const wanted = readQuery(call, 'query').toLowerCase();
    const { world } = call;
    const suggestions: MentionSuggestion[] =
      call.values.type === 'brands'
        ? world.shop.brands.map(({ _id, name, logoUrl }) => ({ id: _id, name, logoUrl }))
        : listPeople(world).map(({ _id, username, picture }) => ({
            id: _id,
            username: username ?? '',
            picture: picture ?? undefined,
          }));
    const suits = ({ name, username }: MentionSuggestion) =>
      `${name ?? username}`.toLowerCase().includes(wanted);
    return { data: suggestions.filter(suits).slice(0, 10) };
  }),
];
