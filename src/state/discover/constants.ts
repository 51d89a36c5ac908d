import type { Gender } from '@/api/records/social';

// What a row, a tab or a search lists, as the server names it.
export const _postsType = 'post';
export const _productsType = 'product';
export const _brandsType = 'brand';
export const _collectionType = 'collection';
export const _userType = 'user';
export const _liveType = 'liveShoppingShow';
/** @public */
export const _liveFittingRoomGroupType = 'liveFittingRoomGroup';
export const _departmentType = 'department';

/** A row of live shows that is drawn with wide cards. */
export const _liveWideComponentType = 'liveWide';

/** Whom the shop serves when the feed preference doesn't say. */
export const DEFAULT_GENDER: Gender = 'female';

/** On a tab of this type, `shop.selectType` decides what is listed. */
export const OVERWRITABLE_TYPE = _productsType;

/** The size of a page whose server didn't say, and the most that a row shows. */
export const DEFAULT_LIMIT = 20;

/** The colour of a product that has several. */
export const multi = 'Multi';
