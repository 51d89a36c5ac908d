import { useEffect, useLayoutEffect } from 'react';
import { LayoutAnimation, type StyleProp, type ViewStyle } from 'react-native';
import { useAppReopened } from '@/hooks/core/appState';
import { useIsFocused } from '@/hooks/core/navigation';
import { useIsRefresh } from '@/hooks/core/render';
import { useActions, useAppSelector } from '@/hooks/core/store';
import { useTryAgain } from '@/hooks/core/useTryAgain';
import { useCheckConnection } from '@/hooks/shell/useCheckConnection';
import { t } from '@/i18n/t';
import { updateMe } from '@/state/account/updateMe';
import { closetCart } from '@/state/closet/closetCart';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { isToday, isTomorrow } from '@/utils/dates';
import { PriceRows, SubtotalRow, SummaryRow } from './rows';

const { selectPricedCart, selectError } = orderPrecalculation.selectors;

/**
 * Has the cart priced when the customer comes to see it, and whenever it costs something else. A price
 * waits for the running changes of the cart by itself, but not for a new address.
 */
const usePrecalculationEffect = () => {
  const [fetchCart, fetchPrice] = useActions([
    closetCart.creators.fetch,
    orderPrecalculation.creators.fetch,
  ]);
  const cart = useAppSelector(selectPricedCart);
  const count = useAppSelector(closetCart.selectors.selectItemsLength);
  const isMoving = !!useAppSelector(updateMe.selectors.selectLoading);
  const isWanted = useIsFocused() && count > 0 && !isMoving;
  useEffect(() => {
    if (isWanted) {
      fetchPrice({ data: cart });
    }
  }, [isWanted, cart, fetchPrice]);

  // The shop's prices may have changed while the app was in the background.
  useAppReopened(() => {
    if (isWanted) {
      fetchCart();
      fetchPrice({ data: cart });
    }
  });

  const hasFailed = !!useAppSelector(selectError);
  useTryAgain(isWanted && hasFailed, () => fetchPrice({ data: cart }));
  // A change of the cart waits for the network, and otherwise for up to a minute longer.
  useTryAgain(isWanted && cart === undefined, useCheckConnection());
};

const prices = orderPrecalculation.selectors;

/**
 * What the server says the cart costs. Nothing is added up here. A cart that is priced again though it
 * has not changed keeps its price on the screen: placeholders for a moment would only flicker.
 */
export function CartPriceSummary({ style }: { style?: StyleProp<ViewStyle> }) {
  usePrecalculationEffect();
  const isLoading = !useAppSelector(prices.selectIsOfShownCart);
  const hasJustLoaded = useIsRefresh(isLoading);
  useLayoutEffect(() => {
    if (hasJustLoaded) {
      LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
    }
  }, [hasJustLoaded]);

  return (
    <ShimmerLoader isLoading={isLoading} style={style}>
      <PriceRows
        total={useAppSelector(prices.selectTotal)}
        taxValue={useAppSelector(prices.selectTaxValue)}
        grandTotal={useAppSelector(prices.selectGrandTotal)}
        discountPercent={useAppSelector(prices.selectDiscountPercent)}
        discountAmount={useAppSelector(prices.selectDiscountAmountFormatted)}
      />
      <SubtotalRow amount={useAppSelector(prices.selectTotalDue)} />
      <ShipDateLine />
    </ShimmerLoader>
  );
}

function ShipDateLine() {
  const date = useAppSelector(prices.selectEstimatedShipDate);
  if (!date || !(isToday(date) || isTomorrow(date))) {
    return null;
  }
  return (
    <SummaryRow
      label={t(isToday(date) ? 'orders.shipsToday' : 'orders.shipsTomorrow')}
      highlighted
    />
  );
}
