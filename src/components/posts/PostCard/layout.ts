import { TAB_BAR_HEIGHT } from '@/config/layout';
import { isScreenSmall } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';

/** The product section, in points: its height and the gap below it. */
export const HEIGHT = 80;
export const BOTTOM_MARGIN = 8;

/** The votes at the foot of preview pages: the row, and the rest of the room kept for them. */
export const VOTES_SECTION_HEIGHT = 34;
const VOTES_SECTION_MARGIN = 24;

/** How far the avatar's lower edge lies below the middle of the product section. */
const POSTER_AVATAR_SIZE = isScreenSmall ? 40 : 20;
export const POSTER_AVATAR_MARGIN = HEIGHT / 2 + BOTTOM_MARGIN - POSTER_AVATAR_SIZE;

/** The room at a page's foot, above the bottom inset: for the tab bar, or for the votes. */
export const getFootHeight = (inUserProfile: boolean) =>
  inUserProfile ? VOTES_SECTION_MARGIN + VOTES_SECTION_HEIGHT : TAB_BAR_HEIGHT;

/** From the bottom of the page to the product section. */
export const useProductSectionMargin = (inUserProfile: boolean) =>
  getFootHeight(inUserProfile) + useLayout().bottomInset + BOTTOM_MARGIN;
