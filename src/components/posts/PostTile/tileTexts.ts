import { t } from '@/i18n/t';
import { productSize } from '@/state/closet/productSize';
import type { AppState } from '@/state/kit';
import { post } from '@/state/posts/post';
import { user } from '@/state/social/user';
import { getRoundNumber } from '@/utils/roundNumber';

const { selectors } = post;

/** A video's views, or a photo's votes. */
export const selectCountText = (state: AppState, postId: string) => {
  if (selectors.selectIsVideo(state, postId)) {
    return getRoundNumber(selectors.selectSeenCount(state, postId));
  }
  const votes =
    selectors.selectVotesCount(state, postId) || selectors.selectVoted(state, postId) || 0;
  return t('postVotesCount', { count: votes === 1 ? votes : getRoundNumber(votes) });
};

/** Nothing until the server has a result. */
export const selectResultText = (state: AppState, postId: string) => {
  const result = selectors.selectVoteResult(state, postId);
  return result == null ? undefined : `${result}%`;
};

/** What a screen reader says of a tile: whose look it is, and of what. */
export const selectTileLabel = (state: AppState, postId: string) => {
  const name = user.selectors.selectFullName(state, selectors.selectUser(state, postId));
  const productId = selectors.selectProduct(state, postId);
  const product = productSize.selectors.selectDescription(state, productId);
  const look = name ? t('post.lookBy', { name }) : t('post.look');
  return product ? `${look}, ${product}` : look;
};
