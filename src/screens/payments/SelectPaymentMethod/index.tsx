import { PaymentOptions } from '@/components/payments/PaymentMethodPicker/PaymentOptions';
import { useLayout } from '@/hooks/core/layout';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAction, useAppSelector } from '@/hooks/core/store';
import { usePaymentMethodChangeTracking } from '@/hooks/payments/tracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { payment } from '@/state/payments/payment';
import { BackButton } from '@/ui/BackButton/BackButton';
import { ScreenHeader } from '@/ui/ScreenHeader/ScreenHeader';

/** How this cart is paid. The account's default method stays as it is. */
export default function SelectPaymentMethod() {
  const { navigate } = useNavigation();
  const context = useNavigationParam('SelectPaymentMethod', 'context');
  const current = useAppSelector(payment.selectors.selectPaymentMethod);
  const setPaymentMethod = useAction(payment.creators.setPaymentMethod);
  const trackChange = usePaymentMethodChangeTracking();
  const addCard = () => navigate('CardDetails', { context, goBackOnSave: true });
  return (
    <ScreenHeader title={t('paymentInformation.title')} headerLeft={BackButton}>
      <PaymentOptions
        scope="cart"
        bottomInset={useLayout().bottomInset}
        onChoose={code => {
          trackChange({ from: current, to: code });
          setPaymentMethod(code);
        }}
        onEditCard={cardId =>
          navigate('EditCardDetails', { cardId, context: TRACKING_CONTEXT.CONFIRM_ORDER_SUMMARY })
        }
        onAddFirstCard={addCard}
        onAddAnotherCard={addCard}
      />
    </ScreenHeader>
  );
}
