import { captureException } from '@/platform/errorReporting/report';
import { keychain } from '@/platform/keychain';
import type { Secret } from '@/platform/keychain/types';
import { isEquals } from '@/utils/equality';

/**
 * Keeps the keychain entry in step with what it is told. One write runs at a time, and of those that
 * wait only the last: a late one must not bring a signed-out customer back. `found` is what the entry
 * holds now, as far as it could be read.
 */
export const createSecretKeeper = (found: Secret | null) => {
  let stored = found;
  let wanted = found;
  let isWriting = false;

  return async (secret: Secret | null) => {
    wanted = secret;
    if (isWriting) {
      return;
    }
    isWriting = true;
    while (!isEquals(wanted, stored)) {
      const next = wanted;
      try {
        await keychain.write(next);
      } catch (error) {
        captureException(error);
      }
      // A failed write is not tried again: it would fail the same way until the next change.
      stored = next;
    }
    isWriting = false;
  };
};
