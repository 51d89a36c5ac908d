import { IS_IOS } from '@/config/build';
import {
  FOLLOW_SCREEN_OFFSET,
  HALF_SCREEN_NO_HEAD_OFFSET,
  KLARNA_MODAL_OFFSET,
  REDUCED_TOP_OFFSET_MODAL,
  TOP_OFFSET_MODAL,
} from '@/config/layout';
import { screenHeight, shouldSaveVerticalSpace } from '@/config/screen';
import { MODAL_NAMES } from '@/routes/names';

const FULL_SCREEN_MODALS: ReadonlySet<string> = new Set([
  MODAL_NAMES.ORDERS_SHARE,
  MODAL_NAMES.COMMENTS,
]);

/** Sheets that no swipe closes. */
export const GESTURE_DISABLED_MODALS: ReadonlySet<string> = new Set([
  MODAL_NAMES.EDIT_COSMETICS_PREFERENCE_SELECT,
]);

/** How far below a sheet's top edge a swipe that closes it may start. */
export const gestureResponseDistance = { vertical: IS_IOS ? 135 : screenHeight };

/** Points between the top of the screen and a sheet's top edge. */
export const getTopOffset = (name: string) => {
  if (FULL_SCREEN_MODALS.has(name)) {
    return 0;
  }
  switch (name) {
    case MODAL_NAMES.VERIFY_PHONE:
      return shouldSaveVerticalSpace ? REDUCED_TOP_OFFSET_MODAL : TOP_OFFSET_MODAL;
    case MODAL_NAMES.FOLLOW:
      return FOLLOW_SCREEN_OFFSET;
    case MODAL_NAMES.PAYOUT_MODAL:
      return HALF_SCREEN_NO_HEAD_OFFSET;
    case MODAL_NAMES.KLARNA_PAYMENT:
      return KLARNA_MODAL_OFFSET;
    default:
      return TOP_OFFSET_MODAL;
  }
};

export const getRadius = (name: string) =>
  FULL_SCREEN_MODALS.has(name) || name === MODAL_NAMES.SHOP_CATEGORY_FILTERS ? 0 : 32;
