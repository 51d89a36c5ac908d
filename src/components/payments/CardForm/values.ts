import { isHighDensityScreen, isScreenSmall } from '@/config/screen';
import { t } from '@/i18n/t';
import { processor } from '@/platform/payments';
import { extractFromMask } from '@/ui/InputMask/maskText';
import { getExpirationMonthAndYear, isValidExpirationDate } from '@/utils/cardExpiration';
import { CARD_DETAILS, deriveNextCardIndex } from '@/utils/masks';
import {
  CARD_NUMBER_VALIDATOR,
  CVC_CODE_VALIDATOR,
  ifFilled,
  inOrder,
  required,
  type Validator,
  ZIP_CODE_VALIDATOR,
} from '@/utils/validators';

/** The number is digits alone; the expiry is "MM/YY". */
export const initialValues = { number: '', expiration: '', cvc: '', zipCode: '' };

export type CardValues = typeof initialValues;

/** The key, in the form's status, of the text that stands above Save. */
export const STRIPE_ERROR = 'stripeError';

/** The type follows the number, whether that was typed, pasted or scanned. */
export const getCardDetails = (number: string) => CARD_DETAILS[deriveNextCardIndex(number)];

export const isTokenRequired = ({ number, expiration, cvc }: CardValues) =>
  !!(number || expiration || cvc);

const EXPIRATION_INVALID = t(
  isScreenSmall || isHighDensityScreen
    ? 'form.expirationDateInvalidSmall'
    : 'form.expirationDateInvalid',
);

const CARD_EXPIRATION_VALIDATOR: Validator = text =>
  text && /^\d\d\/\d\d$/.test(text) && isValidExpirationDate(text) ? undefined : EXPIRATION_INVALID;

const makeRules = (needsCard: (values: CardValues) => boolean) => {
  const rule =
    (missing: string, getValidator: (values: CardValues) => Validator) =>
    (value: string, values: CardValues) => {
      const validate = getValidator(values);
      return (needsCard(values) ? inOrder(required(missing), validate) : ifFilled(validate))(value);
    };
  return {
    number: rule(t('form.cardNumberRequired'), ({ number }) =>
      CARD_NUMBER_VALIDATOR(getCardDetails(number)),
    ),
    expiration: rule(t('form.expirationDateRequired'), () => CARD_EXPIRATION_VALIDATOR),
    cvc: rule(t('form.cvcRequired'), ({ number }) => CVC_CODE_VALIDATOR(getCardDetails(number))),
    zipCode: ZIP_CODE_VALIDATOR,
  };
};

export const ADD_CARD_RULES = makeRules(() => true);
/** Either the whole card anew, or the ZIP code alone. */
export const EDIT_CARD_RULES = makeRules(isTokenRequired);

/** Has Stripe make a token of the card. The ZIP code goes to our own server only. */
export const getStripeData = ({ number, expiration, cvc }: CardValues) => {
  const [expMonth, expYear] = getExpirationMonthAndYear(expiration);
  // As the field shows it: a fourth digit may be left from an Amex card's number.
  const shownCvc = extractFromMask(getCardDetails(number).cvcMask, cvc);
  return processor.createCardToken({ number, expMonth, expYear, cvc: shownCvc });
};
