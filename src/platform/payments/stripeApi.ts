import { Config } from '@/config/build';
import { t } from '@/i18n/t';
import { ProcessorError } from './ProcessorError';
import type { Processor } from './types';

const TIMEOUT = 30_000;

type Answer = { id?: string; status?: string; error?: { type?: string; message?: string } };

/** One of the requests that Stripe takes with the publishable key. */
export const postToStripe = async (path: string, fields: Record<string, string | number>) => {
  if (!Config.STRIPE_KEY) {
    throw new ProcessorError(t('payments.unavailable'));
  }
  const controller = new AbortController();
  const timer = setTimeout(() => controller.abort(), TIMEOUT);
  let answer: Answer;
  try {
    const response = await fetch(`https://api.stripe.com/v1/${path}`, {
      method: 'POST',
      headers: {
        Authorization: `Bearer ${Config.STRIPE_KEY}`,
        'Content-Type': 'application/x-www-form-urlencoded',
      },
      body: Object.entries(fields)
        .map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(value)}`)
        .join('&'),
      signal: controller.signal,
    });
    answer = await response.json();
  } catch {
    throw new ProcessorError(t('api.noInternetTitle'));
  } finally {
    clearTimeout(timer);
  }
  const { id, status, error } = answer;
  if (!id) {
    throw new ProcessorError(error?.message ?? '', error?.type === 'card_error');
  }
  return { id, status };
};

/** Stripe's SDK makes tokens only of its own fields. The account must allow raw card data. */
export const createCardToken: Processor['createCardToken'] = async card => {
  const { id } = await postToStripe('tokens', {
    'card[number]': card.number,
    'card[exp_month]': card.expMonth,
    'card[exp_year]': card.expYear,
    'card[cvc]': card.cvc,
  });
  return { id };
};
