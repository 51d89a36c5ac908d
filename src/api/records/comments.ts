import {
  date,
  either,
  flag,
  keyed,
  later,
  list,
  needed,
  nullable,
  number,
  or,
  type RecordOf,
  record,
  type Shape,
  text,
  type ValueOf,
  word,
} from '../shape';
import { type Keyed, page } from './common';
import type { PostId } from './posts';

export type CommentId = string;

/** A mention. The body holds "@" and the id. */
const commentTag = record({
  id: needed(text),
  text: or(text, ''),
  type: or(word<'user' | 'brand'>(), 'user'),
  link: text,
});
export type CommentTag = ValueOf<typeof commentTag>;

const commentFields = {
  postId: text,
  postAuthorId: text,
  commentBody: text,
  /** The body as people read it. */
  humanizedBody: text,
  tags: list(commentTag),
  /** The comment above. A reply has no replies of its own. */
  replyTo: nullable(text),
  repliesCount: number,
  scoring: number,
  reactions: record({ like: number }),
  myReactions: record({ like: flag }),
  commentAuthorId: text,
  commentAuthorDisplayName: text,
  commentAuthorPicture: text,
  commentAuthorBlurHash: text,
  verifiedBuyer: flag,
  createdAt: either(date, number),
  /** "AwaitingMandatoryAccept" while the server holds the comment back. */
  moderationStatus: text,
};

export type CommentRecord = Keyed &
  RecordOf<typeof commentFields> & { topReplies?: CommentRecord[] };

export const comment: Shape<CommentRecord> = keyed({
  ...commentFields,
  topReplies: list(later(() => comment)),
});

export type CommentBody = {
  postId: PostId;
  commentBody: string;
  replyTo?: CommentId | null;
  tags?: CommentTag[] | null;
};

/** A comment with what stands around it and, for a reply, around its parent. */
export const siblingsAnswer = record({
  comment,
  parent: nullable(comment),
  nextSiblings: page(comment),
  previousSiblings: page(comment),
  nextParentSiblings: page(comment),
  previousParentSiblings: page(comment),
});
export type SiblingsAnswer = ValueOf<typeof siblingsAnswer>;

/** A person or a brand. */
export const mentionSuggestion = record({
  id: needed(text),
  name: text,
  username: text,
  picture: text,
  logoUrl: text,
  blurHash: text,
});
export type MentionSuggestion = ValueOf<typeof mentionSuggestion>;
