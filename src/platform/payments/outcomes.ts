import { ProcessorError } from './ProcessorError';
import type { PaymentOutcome } from './types';

export const toFailure = (error: unknown): PaymentOutcome => ({
  kind: 'failed',
  error: { message: error instanceof Error ? error.message : undefined },
  isDeclined: error instanceof ProcessorError && error.isCardError,
});
