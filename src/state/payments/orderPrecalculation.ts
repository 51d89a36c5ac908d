import { fetchOrderPrecalculation } from '@/api/endpoints/orders';
import type { OrderPrecalculation } from '@/api/records/orders';
import { type ApiResponse, getIsResponseOk } from '@/api/responses';
import { auth } from '../account/auth';
import { closetCart } from '../closet/closetCart';
import { productSize } from '../closet/productSize';
import { type AppState, defaultRetryStrategy, makeApiDuck } from '../kit';

/** What the price depends on, as the customer sees it. A line that is being removed has no units. */
const selectPricedCart = (state: AppState) => {
  const { area, city, state: region, postalCode } = auth.selectors.selectShippingAddress(state);
  const lines = closetCart.selectors
    .selectItems(state)
    .map(id => [id, productSize.selectors.selectQuantity(state, id)])
    .filter(([, quantity]) => quantity);
  return JSON.stringify([lines, area, city, region, postalCode]);
};

type Price = OrderPrecalculation & { cart?: string };

/** The server knows the cart. `cart` is what the screen shows, to see later if this is its price. */
const priceCart = async (cart?: string): Promise<ApiResponse<Price>> => {
  const response = await fetchOrderPrecalculation();
  return getIsResponseOk(response) ? { ...response, data: { ...response.data, cart } } : response;
};

const slice = makeApiDuck('orderPrecalculation', {
  endpoint: priceCart,
  switchMap: true,
  retryStrategy: defaultRetryStrategy,
  reads: 'closet',
});
const { selectData } = slice.selectors;

const selectNumber =
  (field: Exclude<keyof OrderPrecalculation, 'estimatedShipDate'>) => (state: AppState) =>
    selectData(state)?.[field] ?? 0;

const selectDiscountAmount = selectNumber('discountAmount');
const selectDiscountPercent = selectNumber('discountPercent');

/** What the cart would cost, in dollars. Only the newest request counts: an older one priced another cart. */
export const orderPrecalculation = {
  ...slice,
  selectors: {
    ...slice.selectors,
    selectTotal: selectNumber('total'),
    selectGrandTotal: selectNumber('grandTotal'),
    selectTotalDue: selectNumber('totalDue'),
    selectTaxValue: selectNumber('taxValue'),
    selectDiscountAmount,
    selectDiscountAmountFormatted: (state: AppState) => 0 - selectDiscountAmount(state),
    /** From 0 to 100, unlike an order's, which is a share of 1. */
    selectDiscountPercent,
    selectHasFullDiscount: (state: AppState) => selectDiscountPercent(state) === 100,
    selectEstimatedShipDate: (state: AppState) => selectData(state)?.estimatedShipDate,
    selectIsFetched: (state: AppState) => !!selectData(state),
    selectPricedCart,
    /** Whether this is what the cart on the screen costs. Nothing is ordered at any other price. */
    selectIsCurrent: (state: AppState) =>
      !slice.selectors.selectLoading(state) && selectData(state)?.cart === selectPricedCart(state),
  },
};
