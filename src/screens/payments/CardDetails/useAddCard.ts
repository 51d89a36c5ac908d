import { addUserCard } from '@/api/endpoints/payments';
import { getIsResponseOk } from '@/api/responses';
import {
  readThrown,
  replaceProcessorText,
  type SaveOutcome,
} from '@/components/payments/CardForm/failures';
import { type CardValues, getStripeData } from '@/components/payments/CardForm/values';
import { useNavigationParam } from '@/hooks/core/navigation';
import { ADD_TYPE, useCardTracking } from '@/hooks/payments/useCardTracking';
import { useRefetchCards } from '@/hooks/payments/useRefetchCards';
import { useApiWithErrorNotification } from '@/hooks/shell/notices';
import { TRACKING_CONTEXT } from '@/platform/analytics/eventValues';
import { getErrorMessage } from '@/utils/errors';

/** Has the processor make a token of the card, and saves that. */
export const useAddCard = () => {
  const context = useNavigationParam('CardDetails', 'context') ?? TRACKING_CONTEXT.PAYMENT;
  const { trackAddSuccess, trackAddFailure } = useCardTracking(ADD_TYPE, context);
  const send = useApiWithErrorNotification(addUserCard);
  const refetch = useRefetchCards();

  const fail = (text: string): SaveOutcome => {
    trackAddFailure(text);
    return { isCardValid: false, error: replaceProcessorText(text) };
  };
  return async (values: CardValues): Promise<SaveOutcome> => {
    try {
      const { id } = await getStripeData(values);
      const response = await send({ cardToken: id, postalCode: values.zipCode });
      if (!getIsResponseOk(response)) {
        return fail(getErrorMessage(response));
      }
    } catch (error) {
      return fail(readThrown(error));
    }
    refetch();
    trackAddSuccess();
    return { isCardValid: true };
  };
};
