import type { Slice } from '../kit';
import { vote } from './vote';
import { votePosts } from './votePosts';

export const feedSlices: readonly Slice[] = [vote, votePosts];
