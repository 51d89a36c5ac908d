import { fetchOrderPrecalculation } from '@/api/endpoints/orders';
import type { OrderPrecalculation } from '@/api/records/payment';
import { type AppState, makeApiDuck } from '../kit';

const slice = makeApiDuck('orderPrecalculation', {
  endpoint: fetchOrderPrecalculation,
  switchMap: true,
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
  },
};
