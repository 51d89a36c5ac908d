import { t } from '@/i18n/t';
import { getErrorMessage } from '@/utils/errors';
import type { Outcome } from './types';

type Failure = Extract<Outcome<never>, { kind: 'failed' }>;

/** An unexpected error. The customer gets the default message unless another is given. */
export const fail = (error: unknown, notice: string = t('defaultError')): Failure => ({
  kind: 'failed',
  message: getErrorMessage(error),
  notice,
  unexpected: error,
});

export const getCode = (error: unknown) => String((error as { code?: unknown } | null)?.code ?? '');
