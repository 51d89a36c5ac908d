import { CardForm } from '@/components/payments/CardForm/CardForm';
import { useSaveCard } from '@/components/payments/CardForm/useSaveCard';
import { EDIT_CARD_RULES, STRIPE_ERROR } from '@/components/payments/CardForm/values';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector, useSelectorFor } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { EDIT_TYPE, useCardTracking } from '@/hooks/payments/tracking';
import { t } from '@/i18n/t';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { cards } from '@/state/payments/cards';
import { useForm } from '@/ui/Form/useForm';

const { selectInitialValues, selectCardEditable, selectCardLast4 } = cards.selectors;

/** Replaces the details of a saved card. */
export default function EditCardDetails() {
  const close = useCloseScreen();
  const cardId = useNavigationParam('EditCardDetails', 'cardId') ?? '';
  const onSuccess = useNavigationParam('EditCardDetails', 'onSuccess');
  const saved = useSelectorFor(selectInitialValues, cardId);
  const isEditable = useAppSelector(state => selectCardEditable(state, cardId) !== false);
  const last4 = useSelectorFor(selectCardLast4, cardId);
  const context = useNavigationParam('EditCardDetails', 'context') ?? TRACKING_CONTEXT.PAYMENT;
  const { trackEditSuccess, trackEditFailure } = useCardTracking(EDIT_TYPE, context);
  const tracking = { trackSuccess: trackEditSuccess, trackFailure: trackEditFailure };
  const save = useSaveCard(tracking, cardId);

  const form = useForm({
    // `EDIT_CARD_RULES` want the whole card as soon as one of its fields is filled, the expiry too.
    initialValues: isEditable ? saved : { ...saved, expiration: '' },
    rules: EDIT_CARD_RULES,
    validateOnMount: true,
    initialTouched: { number: true, cvc: true },
    onSubmit: async (values, { setStatus }) => {
      const outcome = await save(values);
      if (outcome.kind === 'saved') {
        close();
        onSuccess?.();
      } else if (outcome.kind === 'failed') {
        setStatus({ [STRIPE_ERROR]: outcome.error });
      }
    },
  });
  return (
    <CardForm
      title={t('cardDetails.editTitle')}
      form={form}
      last4={last4}
      isEditable={isEditable}
    />
  );
}
