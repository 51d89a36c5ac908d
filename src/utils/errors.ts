import { t } from '@/i18n/t';

type Failure = { data?: { message?: unknown } | null; message?: unknown; error?: unknown };

/** What to tell the customer about an error or about the body of a failed answer. */
export function getErrorMessage(error?: unknown, fallback = t('defaultError')): string {
  const { data, message, error: code } = (error ?? {}) as Failure;
  const texts = [data?.message, message, code];
  return texts.find((text): text is string => typeof text === 'string' && text !== '') ?? fallback;
}
