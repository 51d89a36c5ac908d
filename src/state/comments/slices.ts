import type { Slice } from '../kit';
import { comments } from './comments';

export const commentsSlices: readonly Slice[] = [comments];
