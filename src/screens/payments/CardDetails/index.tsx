import { CardForm } from '@/components/payments/CardForm/CardForm';
import { useSaveCard } from '@/components/payments/CardForm/useSaveCard';
import { ADD_CARD_RULES, initialValues, STRIPE_ERROR } from '@/components/payments/CardForm/values';
import { useUpdateMe } from '@/hooks/account/updateMe';
import { useNavigation, useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { ADD_TYPE, useCardTracking } from '@/hooks/payments/tracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { auth } from '@/state/account/auth';
import { PAYMENT_METHOD_CODES } from '@/state/account/paymentMethodCodes';
import { cards } from '@/state/payments/cards';
import { useForm } from '@/ui/Form/useForm';

/** Adds a card to the account. */
export default function CardDetails() {
  const { replace, getState } = useNavigation();
  const close = useCloseScreen();
  const goBackOnSave = useNavigationParam('CardDetails', 'goBackOnSave');
  const setPaymentOnSave = useNavigationParam('CardDetails', 'setPaymentOnSave');
  const onSuccess = useNavigationParam('CardDetails', 'onSuccess');
  const hasCards = useAppSelector(cards.selectors.selectHasCards);
  const updateMe = useUpdateMe();
  const context = useNavigationParam('CardDetails', 'context') ?? TRACKING_CONTEXT.PAYMENT;
  const { trackAddSuccess, trackAddFailure } = useCardTracking(ADD_TYPE, context);
  const save = useSaveCard({ trackSuccess: trackAddSuccess, trackFailure: trackAddFailure });

  const form = useForm({
    initialValues: { ...initialValues, zipCode: useAppSelector(auth.selectors.selectPostalCode) },
    rules: ADD_CARD_RULES,
    onSubmit: async (values, { setError, setStatus }) => {
      const outcome = await save(values);
      if (outcome.kind === 'failed') {
        setError('number', t('form.cardNumberInvalid'));
        setStatus({ [STRIPE_ERROR]: outcome.error });
      }
      if (outcome.kind !== 'saved') {
        return;
      }
      if (hasCards || goBackOnSave) {
        close();
      } else if (getState()?.routes.at(-1)?.name === 'CardDetails') {
        replace('Payments');
      }
      onSuccess?.();
      if (setPaymentOnSave) {
        updateMe({ defaultPaymentMethodCode: PAYMENT_METHOD_CODES.CREDIT_CARD });
      }
    },
  });
  return <CardForm title={t('cardDetails.title')} form={form} />;
}
