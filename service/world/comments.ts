import type { CommentBody, CommentRecord } from '@/api/records/comment';
import { newId } from '../builders/ids';
import type { Account } from './accounts';

type HeldComment = CommentRecord & { _id: string; postId: string; likedBy: Set<string> };

/** What people wrote under the looks, newest first. */
export const createComments = () => {
  let comments: HeldComment[] = [];

  const repliesOf = (id: string) => comments.filter(({ replyTo }) => replyTo === id);

  const show = ({ likedBy, ...comment }: HeldComment, reader: Account | null): CommentRecord => {
    const replies = repliesOf(comment._id);
    return {
      ...comment,
      repliesCount: replies.length,
      topReplies: replies.slice(0, 1).map(reply => show(reply, reader)),
      reactions: { like: likedBy.size },
      myReactions: { like: reader !== null && likedBy.has(reader.user._id) },
    };
  };

  return {
    show,
    find: (id: string) => comments.find(({ _id }) => _id === id),
    ofPost: (id: string) => comments.filter(({ postId, replyTo }) => postId === id && !replyTo),
    repliesOf,
    add({ user }: Account, { postId, commentBody, replyTo, tags }: CommentBody) {
      const comment: HeldComment = {
        _id: newId('comment'),
        postId,
        commentBody,
        humanizedBody: commentBody,
        replyTo: replyTo ?? null,
        tags: tags ?? [],
        commentAuthorId: user._id,
        commentAuthorDisplayName: user.username,
        commentAuthorPicture: user.picture ?? undefined,
        createdAt: new Date().toISOString(),
        moderationStatus: 'Accepted',
        likedBy: new Set(),
      };
      comments = [comment, ...comments];
      return comment;
    },
    /** Its replies go with it. */
    remove(id: string) {
      comments = comments.filter(({ _id, replyTo }) => _id !== id && replyTo !== id);
    },
  };
};

export type Comments = ReturnType<typeof createComments>;
