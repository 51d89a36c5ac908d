import type { Slice } from '../kit';
import { camera } from './camera';
import { createReview } from './createReview';
import { orderReview } from './orderReview';
import { photo } from './photo';
import { reviewUpload } from './reviewUpload';
import { shareMode } from './shareMode';
import { sharePost } from './sharePost';

export const cameraSlices: readonly Slice[] = [
  camera,
  createReview,
  orderReview,
  photo,
  reviewUpload,
  shareMode,
  sharePost,
];
