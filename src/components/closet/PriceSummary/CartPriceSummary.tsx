import { useLayoutEffect } from 'react';
import { LayoutAnimation, type StyleProp, type ViewStyle } from 'react-native';
import { useIsRefresh } from '@/hooks/core/render';
import { useAppSelector } from '@/hooks/core/store';
import { t } from '@/i18n/t';
import { orderPrecalculation } from '@/state/payments/orderPrecalculation';
import { ShimmerLoader } from '@/ui/ShimmerLoader/ShimmerLoader';
import { isToday, isTomorrow } from '@/utils/dates';
import { PriceRows, SubtotalRow } from './rows';
import { SummaryRow } from './SummaryRow';
import { usePrecalculationEffect } from './usePrecalculationEffect';

const prices = orderPrecalculation.selectors;

/** What the server says the cart costs. Nothing is added up here. */
export function CartPriceSummary({ style }: { style?: StyleProp<ViewStyle> }) {
  usePrecalculationEffect();
  const isLoading = !useAppSelector(prices.selectIsCurrent);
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
