import { PaymentMethodPicker } from '@/components/payments/PaymentMethodPicker/PaymentMethodPicker';
import { useLayout } from '@/hooks/core/layout';
import { usePreload } from '@/hooks/core/preload';
import { t } from '@/i18n/t';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

/** The account's ways to pay. */
export default function PaymentInformation() {
  usePreload(['CardDetails', 'EditCardDetails']);
  return (
    <ScreenHeader title={t('paymentInformation.title')} headerLeft={BackButton}>
      <PaymentMethodPicker bottomInset={useLayout().bottomInset} />
    </ScreenHeader>
  );
}
