import { ACTION_NAMES, ACTION_NAMES_SINGULAR } from '@/platform/analytics/events';

/** The events of putting a size into the cart and of taking it out. */
export const ACTIONS = {
  REQUEST: ACTION_NAMES.REQUEST_SIMILAR,
  UNREQUEST: ACTION_NAMES.REQUEST_SIMILAR_REMOVED,
} as const;

export const ACTIONS_SINGULAR = { REQUEST: ACTION_NAMES_SINGULAR.REQUEST_SIMILAR } as const;

/** The three lists of the Cart tab. */
export const LABEL_TYPE = { CART: 'cart', WISH: 'wish', OWNED: 'owned' } as const;

/** Milliseconds from the start of a button's animation to the move that it announces. */
export const TOTAL_IN_TIMEOUT = 600;
