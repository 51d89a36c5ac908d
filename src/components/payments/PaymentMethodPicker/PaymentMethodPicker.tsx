import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigation } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { usePaymentMethodChangeTracking } from '@/hooks/payments/tracking';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { PaymentOptions } from './PaymentOptions';

type Props = {
  bottomInset?: number;
  /** Both are for the customer's first card: after any other, the card's form just closes. */
  goBackOnSave?: boolean;
  onSuccess?: () => void;
};

const NEW_CARD = { context: TRACKING_CONTEXT.PAYMENT, goBackOnSave: true, setPaymentOnSave: true };

/** Where the customer chooses how the account pays by default. */
export function PaymentMethodPicker({ bottomInset = 0, goBackOnSave = true, onSuccess }: Props) {
  const { navigate } = useNavigation();
  const updateMe = useUpdateMe();
  const trackChange = usePaymentMethodChangeTracking();
  const current = useAppSelector(auth.selectors.selectDefaultPaymentMethodCode);
  return (
    <PaymentOptions
      scope="account"
      bottomInset={bottomInset}
      onChoose={code => {
        trackChange({ from: current, to: code });
        updateMe({ _prevDefaultPaymentMethodCode: current, defaultPaymentMethodCode: code });
      }}
      onEditCard={cardId => navigate('EditCardDetails', { cardId })}
      onAddFirstCard={() => navigate('CardDetails', { ...NEW_CARD, goBackOnSave, onSuccess })}
      onAddAnotherCard={() => navigate('CardDetails', NEW_CARD)}
    />
  );
}
