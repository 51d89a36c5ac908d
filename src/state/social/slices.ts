import type { Slice } from '../kit';
import { followRequest } from './followRequest';
import { user } from './user';
import { userPosts } from './userPosts';

export const socialSlices: readonly Slice[] = [followRequest, user, userPosts];
