import { editUserCard } from '@/api/endpoints/payments';
import { getIsResponseOk } from '@/api/responses';
import {
  readThrown,
  replaceProcessorText,
  type SaveOutcome,
} from '@/components/payments/CardForm/failures';
import {
  type CardValues,
  getStripeData,
  isTokenRequired,
} from '@/components/payments/CardForm/values';
import { useNavigationParam } from '@/hooks/core/navigation';
import { EDIT_TYPE, useCardTracking } from '@/hooks/payments/useCardTracking';
import { useRefetchCards } from '@/hooks/payments/useRefetchCards';
import { useApiWithErrorNotification } from '@/hooks/shell/notices';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { getErrorMessage } from '@/utils/errors';

/** Saves the ZIP code, with a new token when the card itself was entered. */
export const useEditCard = (cardId: string) => {
  const context = useNavigationParam('EditCardDetails', 'context') ?? TRACKING_CONTEXT.PAYMENT;
  const { trackEditSuccess, trackEditFailure } = useCardTracking(EDIT_TYPE, context);
  const send = useApiWithErrorNotification(editUserCard);
  const refetch = useRefetchCards();

  return async (values: CardValues): Promise<SaveOutcome> => {
    try {
      const token = isTokenRequired(values) ? await getStripeData(values) : undefined;
      const response = await send({ postalCode: values.zipCode, cardToken: token?.id }, cardId);
      if (!getIsResponseOk(response)) {
        const error = getErrorMessage(response);
        trackEditFailure(error);
        return { isCardValid: false, error };
      }
    } catch (thrown) {
      const error = readThrown(thrown);
      trackEditFailure(error);
      return { isCardValid: false, error: replaceProcessorText(error) };
    }
    refetch();
    trackEditSuccess();
    return { isCardValid: true };
  };
};
