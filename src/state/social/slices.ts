import type { Slice } from '../kit';
import { followRequest } from './followRequest';
import { user } from './user';

export const socialSlices: readonly Slice[] = [followRequest, user];
