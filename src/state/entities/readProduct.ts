import type { ProductSize, ProductSizeless } from './records';

// The server has two names for some fields, and sends 0 where there is no price.

type Size = ProductSize | undefined;
type Sizeless = ProductSizeless | undefined;

const MAX_QUANTITY = 5;

export const getSizeId = (size: Size) => size?.id || size?._id;
export const getListPrice = (size: Size) => size?.rrp || size?.price || undefined;
export const getSpecialPrice = (size: Size) =>
  size?.specialPrice || size?.special_price || undefined;
/** What one unit adds to a total. */
export const getCurrentPrice = (size: Size) => getSpecialPrice(size) ?? getListPrice(size) ?? 0;
export const getImage = (size: Size) => size?.imageUrl || size?.image;

/** "50ml", or the size's own label. */
export const getSizeLabel = (size: Size) =>
  size?.volumeValue ? `${size.volumeValue}${size.volumeUnit ?? ''}` : size?.size;

/** The most units of a size in one order. */
export const getMaxQuantity = (size: Size) => size?.maxQuantity ?? MAX_QUANTITY;
/** The most units that the cart may hold. A size that came without its stock has no limit. */
export const getCartLimit = (size: Size) =>
  typeof size?.stock === 'number' ? Math.min(size.stock, getMaxQuantity(size)) : undefined;
export const getIsOverCartLimit = (size: Size) =>
  (size?.quantity ?? 0) > (getCartLimit(size) ?? Infinity);

export const getBrandId = (product: Sizeless) => product?.itemBrand || product?.brandId;
export const getBrandName = (product: Sizeless) => product?.brand || product?.brandName;
