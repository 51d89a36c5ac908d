import { CardForm } from '@/components/payments/CardForm/CardForm';
import { STRIPE_ERROR } from '@/components/payments/CardForm/failures';
import { EDIT_CARD_RULES } from '@/components/payments/CardForm/values';
import { useNavigationParam } from '@/hooks/core/navigation';
import { useAppSelector } from '@/hooks/core/store';
import { useCloseScreen } from '@/hooks/core/useCloseScreen';
import { t } from '@/i18n/t';
import { cards } from '@/state/payments/cards';
import { useForm } from '@/ui/Form/useForm';
import { useEditCard } from './useEditCard';

const { selectInitialValues, selectCardEditable, selectCardLast4 } = cards.selectors;

/** Replaces the details of a saved card. */
export default function EditCardDetails() {
  const close = useCloseScreen();
  const cardId = useNavigationParam('EditCardDetails', 'cardId') ?? '';
  const onSuccess = useNavigationParam('EditCardDetails', 'onSuccess');
  const saved = useAppSelector(state => selectInitialValues(state, cardId));
  const isEditable = useAppSelector(state => selectCardEditable(state, cardId) !== false);
  const last4 = useAppSelector(state => selectCardLast4(state, cardId));
  const editCard = useEditCard(cardId);

  const form = useForm({
    // An expiry in the form asks for the rest of the card.
    initialValues: isEditable ? saved : { ...saved, expiration: '' },
    rules: EDIT_CARD_RULES,
    validateOnMount: true,
    initialTouched: { number: true, cvc: true },
    onSubmit: async (values, { setStatus }) => {
      const outcome = await editCard(values);
      if (outcome.isCardValid) {
        close();
        onSuccess?.();
      } else {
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
