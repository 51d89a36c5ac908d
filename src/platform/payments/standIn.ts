// The processor of a development build without a Stripe key: metro.config.js puts it in the place of
// the real one. It knows test numbers only, and its tokens mean something to the local service alone.
import { Config } from '@/config/build';
import { noPaySheet } from './noPaySheet';
import { toFailure } from './outcomes';
import { ProcessorError } from './ProcessorError';
import type { Processor } from './types';

const BRANDS: Readonly<Record<string, string>> = {
  '4242424242424242': 'visa',
  '5555555555554444': 'mastercard',
  '378282246310005': 'amex',
  '6011111111111117': 'discover',
  '36227206271667': 'diners',
  // Can be saved, and then its bank refuses every charge.
  '4000000000000341': 'visa',
};
const DECLINED_AT_ONCE = '4000000000000002';

export const processor: Processor = {
  ...noPaySheet,
  async createCardToken({ number, expMonth, expYear }) {
    if (number === DECLINED_AT_ONCE) {
      throw new ProcessorError('Your credit card declined', true);
    }
    const brand = BRANDS[number];
    if (!brand) {
      const message = 'The stand-in processor takes only test cards, such as 4242 4242 4242 4242.';
      throw new ProcessorError(message, true);
    }
    return { id: ['tok', brand, number.slice(-4), expMonth, expYear].join('_') };
  },
  async confirmPayment(clientSecret) {
    try {
      const url = `${Config.URL_API}processor/confirm/${encodeURIComponent(clientSecret)}`;
      const response = await fetch(url, { method: 'POST' });
      const { message } = await response.json();
      return response.ok ? { kind: 'paid' } : toFailure(new ProcessorError(message, true));
    } catch (error) {
      return toFailure(error);
    }
  },
};
