import { orderReview } from '@/state/camera/orderReview';
import { reviewUpload } from '@/state/camera/reviewUpload';
import { shareMode } from '@/state/camera/shareMode';
import type { AppState } from '@/state/kit';

/** The queued clip of the item in the record button's ring. */
export const selectActiveClip = (state: AppState) =>
  reviewUpload.selectors.selectItem(state, orderReview.selectors.selectActiveItem(state));

/** The active item has a clip, which plays in the place of the camera's picture. */
export const selectShowsClip = (state: AppState) =>
  shareMode.selectors.selectIsVideoMode(state) && selectActiveClip(state) !== undefined;
