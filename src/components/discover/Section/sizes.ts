import { BRAND_SIZE } from '@/components/catalogue/BrandBannerTile/sizes';
import { SMALL_PRODUCT_SLIDE_SIZE } from '@/components/catalogue/ProductCard/sizes';
import { screenWidth } from '@/config/screen';
import type { SearchType } from '@/state/discover/searches';
import { HORIZONTAL_POST_SLIDE_SIZE } from '@/state/posts/constants';

const THIRD = Math.floor(screenWidth / 3);

export const COLLECTION_ITEM_HEIGHT = 168;
export const COLLECTION_ITEM_SLIDE_SIZE = { height: COLLECTION_ITEM_HEIGHT, width: THIRD };
export const LIVE_GROUP_ITEM_HEIGHT = 176;
export const LIVE_GROUP_ITEM_SLIDE_SIZE = { height: 168, width: THIRD };
export const AVATAR_SIZE = 88;
export const MIVOSTAR_ITEM_SIZE = { height: 164, width: AVATAR_SIZE };
export const LIVE_SLIDER_ITEM_SIZE = { height: 200, width: THIRD };
export const LIVE_SLIDE_ITEM_WIDE_SIZE = { height: 325, width: Math.floor(screenWidth / 1.8) };

/** The size of a tile in each type of row. */
export const SECTION_SIZES: Readonly<Record<SearchType, { height: number; width: number }>> = {
  product: SMALL_PRODUCT_SLIDE_SIZE,
  post: HORIZONTAL_POST_SLIDE_SIZE,
  brand: BRAND_SIZE,
  collection: COLLECTION_ITEM_SLIDE_SIZE,
  // With the room between two people.
  user: { ...MIVOSTAR_ITEM_SIZE, width: AVATAR_SIZE + 16 },
  liveShoppingShow: LIVE_SLIDER_ITEM_SIZE,
  liveFittingRoomGroup: LIVE_GROUP_ITEM_SLIDE_SIZE,
};
