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
} from '../shape';
import { type Keyed, type Page, page } from './common';
import type { PostId } from './posts';

export type CommentId = string;

/** A mention. The body holds "@" and the id. */
export type CommentTag = { id: string; text: string; type: 'user' | 'brand'; link?: string };

export type CommentRecord = Keyed & {
  postId?: PostId;
  postAuthorId?: string;
  commentBody?: string;
  /** The body as people read it. */
  humanizedBody?: string;
  tags?: CommentTag[];
  /** The comment above. A reply has no replies of its own. */
  replyTo?: CommentId | null;
  repliesCount?: number;
  topReplies?: CommentRecord[];
  scoring?: number;
  reactions?: { like?: number };
  myReactions?: { like?: boolean };
  commentAuthorId?: string;
  commentAuthorDisplayName?: string;
  commentAuthorPicture?: string;
  commentAuthorBlurHash?: string;
  verifiedBuyer?: boolean;
  createdAt?: string | number;
  /** "AwaitingMandatoryAccept" while the server holds the comment back. */
  moderationStatus?: string;
};

export type CommentBody = {
  postId: PostId;
  commentBody: string;
  replyTo?: CommentId | null;
  tags?: CommentTag[] | null;
};

/** A comment with what stands around it and, for a reply, around its parent. */
export type SiblingsAnswer = {
  comment: CommentRecord;
  parent?: CommentRecord | null;
  nextSiblings?: Page<CommentRecord>;
  previousSiblings?: Page<CommentRecord>;
  nextParentSiblings?: Page<CommentRecord>;
  previousParentSiblings?: Page<CommentRecord>;
};

/** A person or a brand. */
export type MentionSuggestion = {
  id: string;
  name?: string;
  username?: string;
  picture?: string;
  logoUrl?: string;
  blurHash?: string;
};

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
