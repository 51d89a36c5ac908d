import type { ReactNode } from 'react';
import { View } from 'react-native';
import { dividerHeight } from '@/config/screen';
import { useLayout } from '@/hooks/core/layout';
import { useOrderSelector } from '@/hooks/orders/useOrderSelector';
import { t } from '@/i18n/t';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { order } from '@/state/orders/order';
import { COLORS } from '@/theme/colors';
import { ACCESSIBILITY } from '@/theme/ids';
import { createStyles, setTheme } from '@/theme/theme';
import { Divider } from '@/ui/Divider/Divider';
import { LoaderPlaceholder } from '@/ui/ShimmerLoader/LoaderPlaceholder';
import { LightText, SemiBoldText } from '@/ui/Text/Text';
import { formatAmount } from '@/utils/money';

/** Dollars. A line that may be missing is left out at 0. */
type OrderTotalsProps = {
  total?: number;
  taxes?: number;
  taxPercentage: string;
  pickupFee?: number;
  totalPrice?: number;
  /** Negative. */
  discount?: number;
  discountPercentage: string;
  credits?: number;
  totalDue?: number;
  children?: ReactNode;
};

type BlockProps = OrderTotalsProps & { bottomInset?: number; bottomInfoLabel?: string };

/** What an order costs. Inside a loading `ShimmerLoader` its lines are bars. */
function OrderTotals({
  total,
  taxes,
  taxPercentage,
  pickupFee,
  totalPrice,
  discount,
  discountPercentage,
  credits,
  totalDue,
  bottomInset,
  bottomInfoLabel,
  children,
}: BlockProps) {
  const styles = useStyles();
  return (
    <View style={[styles.block, { paddingBottom: bottomInset || 24 }]}>
      <OrderTotalsLine look="charge" label={t('confirmOrderSummary.totalValue')} amount={total} />
      <OrderTotalsLine
        look="charge"
        label={t('orders.taxes', { percentage: taxPercentage })}
        amount={taxes}
      />
      {!!pickupFee && (
        <OrderTotalsLine
          look="charge"
          label={t('orders.pickupFee')}
          amount={pickupFee}
          testID={ACCESSIBILITY.SummaryPickupFee}
        />
      )}
      {!!totalPrice && (
        <OrderTotalsLine
          look="charge"
          label={t('orders.grandTotal')}
          amount={totalPrice}
          testID={ACCESSIBILITY.SummaryGrandTotal}
        />
      )}
      <Divider style={styles.divider} />
      {!!discount && (
        <OrderTotalsLine
          look="credit"
          label={t('orders.discount', { percentage: discountPercentage })}
          amount={discount}
        />
      )}
      {!!credits && (
        <OrderTotalsLine look="credit" label={t('orders.fromCredit')} amount={credits} />
      )}
      <OrderTotalsLine look="sum" label={t('orders.totalDue')} amount={totalDue} />
      {bottomInfoLabel ? (
        <LightText fontSize={12} color={COLORS.grey5} style={styles.info}>
          {bottomInfoLabel}
        </LightText>
      ) : null}
      {children}
    </View>
  );
}

type LineProps = {
  label: string;
  amount: number | undefined;
  look: 'charge' | 'credit' | 'sum';
  testID?: string;
};

function OrderTotalsLine({ label, amount, look, testID }: LineProps) {
  const styles = useStyles();
  return (
    <View accessible style={styles.line}>
      <LoaderPlaceholder height={8} marginBottom={0} wrapperStyles={styles.texts}>
        <SemiBoldText style={look === 'sum' ? styles.sum : styles.label}>{label}</SemiBoldText>
        <SemiBoldText testID={testID} style={styles[look]}>
          {formatAmount(amount)}
        </SemiBoldText>
      </LoaderPlaceholder>
    </View>
  );
}

/** How an order was paid at its start. A plain card order has no text: it is charged at its end. */
const INFO_LABELS = new Map<string | undefined, string>([
  [PAYMENT_METHOD_CODES.KLARNA, t('summary.klarnaPayInfo')],
  [PAYMENT_METHOD_CODES.NATIVE, t('summary.applePayInfo')],
  [PAYMENT_METHOD_CODES.CREDIT_CARD_INSTANT, t('summary.ccInstantInfo')],
]);

type FooterProps = OrderTotalsProps & { paymentMethod?: string };

/** The totals at the foot of a screen, with how the order was paid. */
function OrderTotalsFooter({ paymentMethod, ...totals }: FooterProps) {
  return (
    <OrderTotals
      {...totals}
      bottomInset={useLayout().bottomInset}
      bottomInfoLabel={INFO_LABELS.get(paymentMethod)}
    />
  );
}

const of = order.selectors;

type Props = { withPickupFee?: boolean; children?: ReactNode };

/** The totals of the route's order. */
export function OrderSummaryTotals({ withPickupFee = true, children }: Props) {
  const pickupFee = useOrderSelector(of.selectPickupFee);
  return (
    <OrderTotalsFooter
      total={useOrderSelector(of.selectTotal)}
      taxes={useOrderSelector(of.selectTaxes)}
      taxPercentage={useOrderSelector(of.selectTaxPercentage)}
      pickupFee={withPickupFee ? pickupFee : undefined}
      totalPrice={useOrderSelector(of.selectTotalPrice)}
      discount={useOrderSelector(of.selectDiscountFormatted)}
      discountPercentage={useOrderSelector(of.selectDiscountPercentage)}
      credits={useOrderSelector(of.selectCredits)}
      totalDue={useOrderSelector(of.selectTotalDue)}
      paymentMethod={useOrderSelector(of.selectPaymentMethod)}
    >
      {children}
    </OrderTotalsFooter>
  );
}

const useStyles = createStyles({
  block: {
    alignSelf: 'stretch',
    paddingTop: 12,
    paddingHorizontal: 16,
    borderTopWidth: dividerHeight,
    borderColor: setTheme(COLORS.grey2, COLORS.grey24),
  },
  line: { height: 28, flexDirection: 'row', alignItems: 'center' },
  texts: { flexDirection: 'row', justifyContent: 'space-between' },
  label: { color: COLORS.grey5 },
  charge: { color: setTheme(COLORS.primary, COLORS.white) },
  credit: { color: COLORS.lightGreen },
  sum: { fontSize: 18 },
  divider: { marginVertical: 8 },
  info: { marginTop: 4 },
});
