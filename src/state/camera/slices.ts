import type { Slice } from '../kit';
import { createReview } from './createReview';
import { orderReview } from './orderReview';

export const cameraSlices: readonly Slice[] = [createReview, orderReview];
