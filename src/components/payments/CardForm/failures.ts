import { t } from '@/i18n/t';
import { captureException } from '@/platform/errorReporting/report';
import { ProcessorError } from '@/platform/payments/ProcessorError';
import { getErrorMessage } from '@/utils/errors';

/** The key, in the form's status, of the text that stands above Save. */
export const STRIPE_ERROR = 'stripeError';

const stripeReplacedErrors = new Map([
  ["Your card's number is invalid", t('cardDetails.invalidCard')],
  ['Your credit card declined', t('cardDetails.declined')],
]);

export const replaceProcessorText = (text: string) => stripeReplacedErrors.get(text) ?? text;

const shouldTrackError = (error: unknown) =>
  !(error instanceof ProcessorError && error.isCardError);

/** Reports what a save threw, unless the card itself was at fault, and gives its text. */
export const readThrown = (error: unknown) => {
  if (shouldTrackError(error)) {
    captureException(error);
  }
  return getErrorMessage(error);
};
