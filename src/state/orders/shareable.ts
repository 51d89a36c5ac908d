import type { AppState } from '../kit';
import { order } from './order';
import { searchKeptItems } from './searchKeptItems';

/** The customer has something to post about: a box at home, or what they kept of earlier ones. */
export const selectHasItemsToShare = (state: AppState) =>
  order.selectors.selectHasOrdersWithMe(state) || searchKeptItems.selectors.selectHasItems(state);
