/*
 * Serves the comments under looks: reading them by page, writing, deleting, reporting and liking.
 * Comments stand on two levels, those on the post and the replies to them, and each level is read
 * through the same cut around a score. The score is thus the reader's place in the list, and the
 * list must run from the highest score to the lowest. Changes go straight to the comment objects
 * held by the world, which later reads then show.
 */
import type { CommentBody, CommentRecord, SiblingsAnswer } from '@/api/records/comments';
import type { Page } from '@/api/records/common';
import { Refusal } from '../../http/refusal';
import { type Call, type Route, readBody, readQuery, route, signedIn } from '../../http/route';
import { announceComment } from '../../world/comments/announce';
import type { HeldComment } from '../../world/comments/comments';
import { findLook } from '../../world/world';

/**
 * Used when the request gives no limit, a limit of 0 or one that is not a number.
 */
const PAGE_SIZE = 10;
/** On each side of the comment that a notification points to. */
const SIBLINGS = 3;

/** A comment with this word waits for a moderator, who never comes. */
const BAD_WORD = /\bscam\b/i;

/**
 * Gives the held comment itself, not a copy made for display, so the report and like routes can
 * change it in place.
 */
const findComment = ({ world }: Call, id: string) => {
  const comment = world.comments.find(id);
  if (!comment) {
    throw new Refusal(404, 'CO404', 'This comment is gone.');
  }
  return comment;
};

/**
 * The score is the edge of the cut and is itself left out. Backward means towards higher scores,
 * which stand earlier in the list.
 */
type Cut = { score: number; backward?: boolean; limit: number };

/** The comments next to a score, on one side of it and in the list's order. */
const cutPage = (
  { world, account }: Call,
  comments: readonly HeldComment[],
  { score, backward, limit }: Cut,
): Page<CommentRecord> => {
  // Both comparisons are strict, so the comment at the edge is not repeated on the next page.
  const side = comments.filter(({ scoring }) => (backward ? scoring > score : scoring < score));
  // Going backward, the nearest comments are at the end of the side, hence the negative slice.
  // With scores 9, 8, 7, 6, 5, an edge of 5 and a limit of 3, it takes 8, 7, 6, and isLast is
  // false because 9 is left over.
  const page = backward ? side.slice(-limit) : side.slice(0, limit);
  return {
    data: page.map(comment => world.comments.show(comment, account)),
    isLast: side.length <= limit,
  };
};

/**
 * The edge is lastScore if given, else the score of the comment named by last. With neither, it is
 * infinity, so a forward read starts at the top of the list.
 */
const answerPage = (call: Call, comments: readonly HeldComment[]) =>
  cutPage(call, comments, {
    score:
      Number(readQuery(call, 'lastScore')) ||
      (call.world.comments.scoreOf(readQuery(call, 'last')) ?? Number.POSITIVE_INFINITY),
    backward: readQuery(call, 'backward') === 'true',
    limit: Number(readQuery(call, 'limit')) || PAGE_SIZE,
  });

/** What stands before a comment on its own level, and what after it. */
const findSiblings = (call: Call, { postId, replyTo, scoring }: HeldComment) => {
  const { comments } = call.world;
  // A reply is compared with the other replies to its parent, a top comment with the others on its
  // post.
  const level = replyTo ? comments.repliesOf(replyTo) : comments.ofPost(postId);
  // The order matters: the caller takes the first page as the previous siblings and the second as
  // the next ones.
  return [true, false].map(backward =>
    cutPage(call, level, { score: scoring, backward, limit: SIBLINGS }),
  );
};

export const commentRoutes: readonly Route[] = [
  route('GET /api/advice/comments/list/:post/v1', call =>
    answerPage(call, call.world.comments.ofPost(call.values.post)),
  ),
  route('GET /api/advice/comments/replies/:id/v1', call =>
    answerPage(call, call.world.comments.repliesOf(call.values.id)),
  ),
  route('GET /api/advice/comments/siblings/:id/v1', (call): SiblingsAnswer => {
    const { world, account } = call;
    const comment = findComment(call, call.values.id);
    // A reply whose parent cannot be found is refused as a whole. A top comment has no parent, so
    // both lists of parent siblings stay undefined.
    const parent = comment.replyTo ? findComment(call, comment.replyTo) : undefined;
    const [previousSiblings, nextSiblings] = findSiblings(call, comment);
    const [previousParentSiblings, nextParentSiblings] = parent ? findSiblings(call, parent) : [];
    return {
      comment: world.comments.show(comment, account),
      // The siblings stand in the place of its newest replies.
      parent: parent && { ...world.comments.show(parent, account), topReplies: [] },
      ...{ previousSiblings, nextSiblings, previousParentSiblings, nextParentSiblings },
    };
  }),

  route('POST /api/advice/comments/v1', (call): CommentRecord => {
    const { world } = call;
    const account = signedIn(call);
    const { postId = '', commentBody = '', replyTo, tags } = readBody<CommentBody>(call);
    const look = findLook(world, postId);
    const parent = replyTo ? findComment(call, replyTo) : undefined;
    // A reply must be on the same post as its parent, and the parent must be a top comment. This
    // keeps the comments at two levels, which findSiblings relies on.
    const isMisplaced = parent && (parent.postId !== postId || parent.replyTo);
    // A missing look, closed comments, a blank text and a misplaced reply all get the same
    // refusal. A parent that is gone has been refused with a 404 before this.
    if (!look?.commentsEnabled || !commentBody.trim() || isMisplaced) {
      throw new Refusal(400, 'CO001', 'The comment could not be added.');
    }
    const body = { commentBody, replyTo, tags };
    const comment = world.comments.draft(account.user, look, body, world.clock.now());
    // The word must stand alone in any case: "Scam!" is held, "scammer" is not. A held comment is
    // neither added to the look nor announced, but its author still gets it back with its status.
    if (BAD_WORD.test(commentBody)) {
      comment.moderationStatus = 'AwaitingMandatoryAccept';
    } else {
      announceComment(world, world.comments.add(look, comment));
    }
    return world.comments.show(comment, account);
  }),
  route('DELETE /api/advice/comments/:id/v1', call => {
    const { world } = call;
    const { _id, postId, commentAuthorId, postAuthorId } = findComment(call, call.values.id);
    // Both the comment's author and the owner of the post may delete it.
    if (![commentAuthorId, postAuthorId].includes(signedIn(call).user._id)) {
      throw new Refusal(403, 'CO002', 'This comment is not yours.');
    }
    world.comments.remove(findLook(world, postId), _id);
    return {};
  }),

  route('PUT /api/advice/comments/:id/report/v1', call => {
    const { reason = '' } = readBody<{ reason: string }>(call);
    // Reports are keyed by account, so a second one from the same person replaces the first
    // reason.
    findComment(call, call.values.id).reports.set(signedIn(call).user._id, reason);
    return {};
  }),
  route('POST /api/advice/comments/:id/react/v1', call => {
    // Likes are kept by user id, so liking twice counts once.
    findComment(call, call.values.id).likedBy.add(signedIn(call).user._id);
    return {};
  }),
  route('DELETE /api/advice/comments/:id/react/v1', call => {
    findComment(call, call.values.id).likedBy.delete(signedIn(call).user._id);
    return {};
  }),
];
