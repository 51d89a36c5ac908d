import { notify } from '../messages/notifications';
import type { World } from '../world';
import type { HeldComment } from './comments';

/** Tells those whom a new comment concerns. Each hears of it once, for the closest reason. */
export const announceComment = (world: World, comment: HeldComment, time?: number) => {
  const { _id, postId, postAuthorId, commentAuthorId, replyTo, tags = [] } = comment;
  const parent = replyTo ? world.comments.find(replyTo) : undefined;
  const reasons = new Map([
    [postAuthorId, 'newCommentForPost'],
    ...tags
      .filter(({ type }) => type === 'user')
      .map(({ id }) => [id, 'userTaggedOnComment'] as const),
    [parent?.commentAuthorId, 'newReplyForComment'],
  ] as const);
  for (const [personId, type] of reasons) {
    notify(
      world,
      personId,
      { type, userId: commentAuthorId, postIds: [postId], commentId: _id },
      time,
    );
  }
};
