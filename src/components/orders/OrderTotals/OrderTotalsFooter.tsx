import { useLayout } from '@/hooks/core/layout';
import { t } from '@/i18n/t';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { OrderTotals, type OrderTotalsProps } from './OrderTotals';

/** A plain card order has none: it is paid at its end. */
const INFO_LABELS = new Map<string | undefined, string>([
  [PAYMENT_METHOD_CODES.KLARNA, t('summary.klarnaPayInfo')],
  [PAYMENT_METHOD_CODES.NATIVE, t('summary.applePayInfo')],
  [PAYMENT_METHOD_CODES.CREDIT_CARD_INSTANT, t('summary.ccInstantInfo')],
]);

type Props = OrderTotalsProps & { paymentMethod?: string };

/** The totals at the foot of a screen, with how the order was paid. */
export function OrderTotalsFooter({ paymentMethod, ...totals }: Props) {
  return (
    <OrderTotals
      {...totals}
      bottomInset={useLayout().bottomInset}
      bottomInfoLabel={INFO_LABELS.get(paymentMethod)}
    />
  );
}
