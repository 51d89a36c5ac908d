import type { Slice } from '../kit';
import { comment } from './comment';
import { commentReplies } from './commentReplies';
import { commentSiblings } from './commentSiblings';
import { comments } from './comments';
import { createComment } from './createComment';
import { brandMentions, userMentions } from './mentions';
import { postComments } from './postComments';
import { commentLike, commentReport, commentUnlike, removeComment } from './requests';

export const commentsSlices: readonly Slice[] = [
  brandMentions,
  comment,
  commentLike,
  commentReplies,
  commentReport,
  commentSiblings,
  comments,
  commentUnlike,
  createComment,
  postComments,
  removeComment,
  userMentions,
];
