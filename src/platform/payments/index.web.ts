import { noPaySheet } from './noPaySheet';
import { toFailure } from './outcomes';
import { createCardToken, postToStripe } from './stripeApi';
import type { Processor } from './types';

export const processor: Processor = {
  ...noPaySheet,
  createCardToken,
  /** A payment for which the bank wants a check of its own stays unconfirmed. */
  async confirmPayment(clientSecret) {
    const [intentId = ''] = clientSecret.split('_secret_');
    try {
      const result = await postToStripe(`payment_intents/${encodeURIComponent(intentId)}/confirm`, {
        client_secret: clientSecret,
      });
      return result.status === 'succeeded' ? { kind: 'paid' } : { kind: 'unconfirmed', result };
    } catch (error) {
      return toFailure(error);
    }
  },
};
