import { updateMe } from '@/state/account/updateMe';
import {
  addToCart,
  countRunning,
  moveToWish,
  orderAmbassadorCartCleanUp,
  removeFromCart,
  updateProduct,
} from '@/state/closet/requests';
import type { AppState } from '@/state/kit';
import { cards, setPrimaryCard } from '@/state/payments/cards';

/**
 * The screen shows another address, card or cart before the server has it. The order names none of
 * them, so one that overtook the change would be placed with the old ones.
 */
export const selectIsCheckoutChanging = (state: AppState) =>
  countRunning(state, [addToCart, updateProduct, removeFromCart, moveToWish]) > 0 ||
  [updateMe, setPrimaryCard, cards, orderAmbassadorCartCleanUp].some(({ selectors }) =>
    selectors.selectLoading(state),
  );
