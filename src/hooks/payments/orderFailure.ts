import { getApiErrorCode } from '@/api/responses';
import { t } from '@/i18n/t';
import { getErrorMessage } from '@/utils/errors';

export const getFailureCode = (failure: unknown) => getApiErrorCode({ data: failure }) ?? '';

/** For a failed order that no screen can mend. */
export const toFailureNotice = (failure: unknown) => ({
  title: t('confirmOrderSummary.error', { code: getFailureCode(failure) }),
  body: getErrorMessage(failure, ''),
});
