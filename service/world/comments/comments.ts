import type { CommentBody, CommentRecord, CommentTag } from '@/api/records/comments';
import type { PersonRecord } from '../../builders/aPerson';
import type { LookRecord } from '../../builders/aPost';
import { newId } from '../../builders/ids';
import type { Account } from '../accounts';

export type HeldComment = CommentRecord & {
  _id: string;
  postId: string;
  /** Lists are ordered by it, the highest first. Here a later comment scores higher. */
  scoring: number;
  likedBy: Set<string>;
  reports: Map<string, string>;
};

type Author = Pick<PersonRecord, '_id' | 'name' | 'surname' | 'username' | 'picture'>;

/** How many of its newest replies come with a comment. */
const TOP_REPLIES = 2;

export const getDisplayName = ({ name, surname, username }: Author) =>
  [name, surname].filter(Boolean).join(' ') || username || '';

const humanize = (body: string, tags: readonly CommentTag[]) =>
  [...tags]
    .sort((a, b) => b.id.length - a.id.length)
    .reduce((text, tag) => text.split(`@${tag.id}`).join(`@${tag.text}`), body);

/** What people wrote under the looks, the highest score first. */
export const createComments = () => {
  let comments: HeldComment[] = [];
  /** Of removed comments too: the app may still page from one. */
  const scores = new Map<string, number>();

  const repliesOf = (id: string) => comments.filter(({ replyTo }) => replyTo === id);

  const show = (
    { likedBy, reports: _reports, ...comment }: HeldComment,
    reader: Account | null,
  ): CommentRecord => {
    const replies = repliesOf(comment._id);
    return {
      ...comment,
      id: comment._id,
      repliesCount: replies.length,
      topReplies: replies.slice(0, TOP_REPLIES).map(reply => show(reply, reader)),
      reactions: { like: likedBy.size },
      myReactions: { like: reader !== null && likedBy.has(reader.user._id) },
    };
  };

  /** A comment that nobody sees yet. */
  const draft = (
    author: Author,
    look: LookRecord,
    { commentBody, replyTo, tags }: Omit<CommentBody, 'postId'>,
    time = Date.now(),
  ): HeldComment => ({
    _id: newId('comment'),
    postId: look._id,
    postAuthorId: look.user?._id,
    commentBody,
    humanizedBody: humanize(commentBody, tags ?? []),
    replyTo: replyTo ?? null,
    tags: tags ?? [],
    scoring: scores.size + 1,
    commentAuthorId: author._id,
    commentAuthorDisplayName: getDisplayName(author),
    commentAuthorPicture: author.picture ?? undefined,
    createdAt: new Date(time).toISOString(),
    likedBy: new Set(),
    reports: new Map(),
  });

  return {
    show,
    draft,
    find: (id: string) => comments.find(({ _id }) => _id === id),
    scoreOf: (id: string) => scores.get(id),
    ofPost: (id: string) => comments.filter(({ postId, replyTo }) => postId === id && !replyTo),
    ofAuthor: (id: string) => comments.filter(({ commentAuthorId }) => commentAuthorId === id),
    repliesOf,
    /** Publishes a draft, and counts it on its look. */
    add(look: LookRecord, comment: HeldComment) {
      scores.set(comment._id, comment.scoring);
      comments = [comment, ...comments];
      look.commentsCount = (look.commentsCount ?? 0) + 1;
      return comment;
    },
    /** Its replies go with it. */
    remove(look: LookRecord | undefined, id: string) {
      const before = comments.length;
      comments = comments.filter(({ _id, replyTo }) => _id !== id && replyTo !== id);
      if (look) {
        look.commentsCount = Math.max(0, (look.commentsCount ?? 0) - (before - comments.length));
      }
    },
  };
};

export type Comments = ReturnType<typeof createComments>;
