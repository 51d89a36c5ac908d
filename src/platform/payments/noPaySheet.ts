import { t } from '@/i18n/t';
import { toFailure } from './outcomes';
import type { Processor } from './types';

export const noPaySheet: Pick<Processor, 'canUsePaySheet' | 'payOnSheet'> = {
  canUsePaySheet: async () => false,
  payOnSheet: async () => toFailure(new Error(t('payments.unavailable'))),
};
