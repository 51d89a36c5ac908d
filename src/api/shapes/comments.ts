import type {
  CommentRecord,
  CommentTag,
  MentionSuggestion,
  SiblingsAnswer,
} from '../records/comment';
import { page } from './common';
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
  record,
  type Shape,
  text,
} from './shape';

export const comment: Shape<CommentRecord> = keyed({
  postId: text,
  postAuthorId: text,
  commentBody: text,
  humanizedBody: text,
  commentAuthorId: text,
  commentAuthorDisplayName: text,
  commentAuthorPicture: text,
  commentAuthorBlurHash: text,
  moderationStatus: text,
  tags: list(
    record<CommentTag>({
      id: needed(text),
      text: or(text, ''),
      type: or(text, 'user'),
      link: text,
    }),
  ),
  replyTo: nullable(text),
  repliesCount: number,
  scoring: number,
  topReplies: list(later(() => comment)),
  reactions: record({ like: number }),
  myReactions: record({ like: flag }),
  verifiedBuyer: flag,
  createdAt: either(date, number),
});

export const siblingsAnswer = record<Partial<SiblingsAnswer>>({
  comment,
  parent: nullable(comment),
  nextSiblings: page(comment),
  previousSiblings: page(comment),
  nextParentSiblings: page(comment),
  previousParentSiblings: page(comment),
});

export const mentionSuggestion = record<MentionSuggestion>({
  id: needed(text),
  name: text,
  username: text,
  picture: text,
  logoUrl: text,
  blurHash: text,
});
