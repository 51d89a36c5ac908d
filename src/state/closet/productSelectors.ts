import { formatAmountShort } from '@/utils/money';
import { auth } from '../account/auth';
import type { ProductSize } from '../entities/records';
import type { AppState } from '../kit';

type ProductId = string | null | undefined;
type BaseSelectors = { selectItem: (state: AppState, id: ProductId) => ProductSize | undefined };

const NO_PRODUCT: ProductSize = {};

/** The most units of a size in one order, where the server names no number. */
const MAX_QUANTITY = 5;

const getMaxQuantity = ({ maxQuantity }: ProductSize) => maxQuantity ?? MAX_QUANTITY;
// A price of 0 is none.
const getInitialPrice = ({ rrp, price }: ProductSize) => rrp || price;
const getSpecialPrice = (size: ProductSize) => size.specialPrice || size.special_price;

/** How the app reads one size of a product. */
export const createProductSelectors = <Base extends BaseSelectors>(base: Base) => {
  const from =
    <Result>(read: (size: ProductSize) => Result) =>
    (state: AppState, id: ProductId) =>
      read(base.selectItem(state, id) ?? NO_PRODUCT);

  return {
    ...base,
    selectSku: from(({ sku }) => sku),
    selectSizelessSku: from(({ sizelessSku }) => sizelessSku),
    selectDescription: from(({ description }) => description),
    selectImage: from(({ imageUrl, image }) => imageUrl || image),
    selectBlurHash: from(({ blurHash }) => blurHash),
    selectSearchInsights: from(({ searchInsights }) => searchInsights),
    selectInitialPriceShort: from(size => formatAmountShort(getInitialPrice(size))),
    selectSpecialPriceShort: from(size => formatAmountShort(getSpecialPrice(size) || null)),
    /** Units in the signed-in customer's cart, or on the line of the wish list. */
    selectQuantity: from(({ quantity }) => quantity ?? 0),
    selectStock: from(({ stock }) => stock),
    selectMaxQuantity: from(getMaxQuantity),
    selectIsOverLimit: from(
      size =>
        size.stock !== undefined &&
        (size.quantity ?? 0) > Math.min(size.stock, getMaxQuantity(size)),
    ),
    selectIsOnWishList: (state: AppState, id: ProductId) =>
      base.selectItem(state, id)?.wish === true && auth.selectors.selectIsAuthenticated(state),
  };
};
