import type { Slice } from '../kit';
import { comments } from './comments';
import { createComment, removeComment } from './requests';

export const commentsSlices: readonly Slice[] = [comments, createComment, removeComment];
