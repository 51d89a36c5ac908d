import { weakMapMemoize } from 'reselect';
import { isEquals } from '@/utils/equality';
import { formatAmount, formatAmountShort } from '@/utils/money';
import { auth } from '../account/auth';
import {
  getCartLimit,
  getImage,
  getIsOverCartLimit,
  getListPrice,
  getMaxQuantity,
  getSizeId,
  getSizeLabel,
  getSpecialPrice,
} from '../entities/readProduct';
import type { ProductSize } from '../entities/records';
import type { AppState } from '../kit';

type ProductId = string | null | undefined;
type Sizes = Readonly<Record<string, ProductSize>> | null | undefined;
type BaseSelectors = {
  selectItem: (state: AppState, id: ProductId) => ProductSize | undefined;
  selectData: (state: AppState) => Sizes;
};

const NO_PRODUCT: ProductSize = {};

/** Unlike the cart's limit, this one has no default for a missing `maxQuantity`. */
const getCannotBeOrdered = ({ quantity = 0, stock, maxQuantity }: ProductSize) =>
  typeof stock === 'number' && quantity > Math.min(stock, maxQuantity ?? stock);

const getSoldOutItems = weakMapMemoize(
  (sizes: Sizes, ids: readonly string[]) => ids.filter(id => sizes?.[id]?.quantity === 0),
  { resultEqualityCheck: isEquals },
);

/** How the app reads one size of a product. */
export const createProductSelectors = <Base extends BaseSelectors>(base: Base) => {
  const from =
    <Result>(read: (size: ProductSize) => Result) =>
    (state: AppState, id: ProductId) =>
      read(base.selectItem(state, id) ?? NO_PRODUCT);
  const selectCannotBeOrdered = from(getCannotBeOrdered);

  return {
    ...base,
    selectId: from(getSizeId),
    selectSku: from(({ sku }) => sku),
    selectSizelessSku: from(({ sizelessSku }) => sizelessSku),
    selectDescription: from(({ description }) => description),
    selectSize: from(getSizeLabel),
    selectImage: from(getImage),
    selectBlurHash: from(({ blurHash }) => blurHash),
    selectRequestedCount: from(({ requestedCount }) => requestedCount),
    selectSearchInsights: from(({ searchInsights }) => searchInsights),
    selectVideoPostId: from(({ videoPostId }) => videoPostId),

    selectInitialPriceRaw: from(getListPrice),
    selectInitialPrice: from(size => formatAmount(getListPrice(size))),
    selectInitialPriceShort: from(size => formatAmountShort(getListPrice(size))),
    selectSpecialPriceRaw: from(getSpecialPrice),
    selectSpecialPrice: from(size => formatAmount(getSpecialPrice(size))),
    selectSpecialPriceShort: from(size => formatAmountShort(getSpecialPrice(size))),

    /** Units in the signed-in customer's cart, or on the line of the wish list. */
    selectQuantity: from(({ quantity }) => quantity ?? 0),
    selectRequested: from(({ quantity }) => (quantity ?? 0) > 0),
    selectWish: from(({ wish }) => wish),
    selectIsOnWishList: (state: AppState, id: ProductId) =>
      base.selectItem(state, id)?.wish === true && auth.selectors.selectIsAuthenticated(state),

    selectStock: from(({ stock }) => stock),
    selectIsSoldOut: from(({ stock }) => stock === 0),
    selectMaxQuantity: from(getMaxQuantity),
    selectLimit: from(getCartLimit),
    selectIsOverLimit: from(getIsOverCartLimit),
    /** The customer wants more of some size than can be had. */
    selectIsAnySoldOut: (state: AppState, ids: readonly string[]) =>
      ids.some(id => selectCannotBeOrdered(state, id)),
    /** The sizes of which the customer has exactly 0 units, whatever their stock. */
    selectSoldOutItems: (state: AppState, ids: readonly string[]) =>
      getSoldOutItems(base.selectData(state), ids),
  };
};
