import { getApiError } from '@/api/responses';
import { useSend } from '@/hooks/core/send';
import { useNotification } from '@/hooks/shell/notices';
import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { ProcessorError } from '@/platform/payments/ProcessorError';
import { saveCard } from '@/state/payments/cards';
import { getErrorMessage } from '@/utils/errors';
import { type CardValues, getStripeData, isTokenRequired } from './values';

const stripeReplacedErrors = new Map([
  ["Your card's number is invalid", t('cardDetails.invalidCard')],
  ['Your credit card declined', t('cardDetails.declined')],
]);

const replaceProcessorText = (text: string) => stripeReplacedErrors.get(text) ?? text;

const shouldTrackError = (error: unknown) =>
  !(error instanceof ProcessorError && error.isCardError);

/** Reports what a save threw, unless the card itself was at fault, and gives its text. */
const readThrown = (error: unknown) => {
  if (shouldTrackError(error)) {
    captureException(error);
  }
  return getErrorMessage(error);
};

type Tracking = { trackSuccess: () => void; trackFailure: (error: string) => void };

/** `error` is the text to show. "left": the form was closed before the server had answered. */
type SaveOutcome = { kind: 'saved' } | { kind: 'failed'; error: string } | { kind: 'left' };

/** Has the processor make a token of the card, when one was entered, and saves that. */
export const useSaveCard = ({ trackSuccess, trackFailure }: Tracking, cardId?: string) => {
  const send = useSend(saveCard.creators.fetch);
  const { show } = useNotification();
  return async (values: CardValues): Promise<SaveOutcome> => {
    let token: { id: string } | undefined;
    try {
      token = !cardId || isTokenRequired(values) ? await getStripeData(values) : undefined;
    } catch (thrown) {
      const error = readThrown(thrown);
      trackFailure(error);
      return { kind: 'failed', error: replaceProcessorText(error) };
    }
    const data = { cardId, cardToken: token?.id, postalCode: values.zipCode };
    const outcome = await send({ data, onSuccess: trackSuccess });
    if (outcome.kind !== 'failed') {
      return { kind: outcome.kind === 'done' ? 'saved' : 'left' };
    }
    const { failure } = outcome;
    const problem = typeof failure === 'string' ? failure : null;
    show(getApiError({ ok: false, problem, data: failure }));
    const error = getErrorMessage(failure);
    trackFailure(error);
    return { kind: 'failed', error: replaceProcessorText(error) };
  };
};
