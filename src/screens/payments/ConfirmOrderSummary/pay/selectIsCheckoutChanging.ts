import { updateMe } from '@/state/account/updateMe';
import type { AppState } from '@/state/kit';
import { cards, setPrimaryCard } from '@/state/payments/cards';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';

/** A new default card was refused or went unanswered, and the server has not told since which one pays. */
const selectIsCardUnknown = (state: AppState) =>
  !!setPrimaryCard.selectors.selectError(state) && !!cards.selectors.selectError(state);

/**
 * The screen shows another address, card or cart before the server has it, and the cart before it has
 * a price. The order names none of them: it is placed with what the customer sees, or not at all.
 */
export const selectIsCheckoutChanging = (state: AppState) =>
  !orderPrecalculation.selectors.selectIsCurrent(state) ||
  selectIsCardUnknown(state) ||
  [updateMe, setPrimaryCard, cards].some(({ selectors }) => selectors.selectLoading(state));
