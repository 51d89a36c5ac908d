import { AppState } from 'react-native';
import { captureException } from '@/platform/errorReporting/report';
import { keychain } from '@/platform/keychain';
import type { Secret } from '@/platform/keychain/types';
import { isEquals } from '@/utils/equality';

/** Milliseconds before each new try. Android's KeyStore fails in passing when it is busy. */
const PAUSES = [100, 200, 400];

const waitUntilOpened = () =>
  new Promise<void>(resolve => {
    const subscription = AppState.addEventListener('change', state => {
      if (state === 'active') {
        subscription.remove();
        resolve();
      }
    });
  });

/**
 * What the keychain holds. An entry that stays unreadable counts as none, and is left alone: it may
 * be readable at the next start. In the background, where an upload's end can start the app behind
 * the lock, a failure says nothing: the customer is only known once the app is opened.
 */
export const readSecret = async (): Promise<Secret | null> => {
  const pauses = [...PAUSES];
  while (true) {
    try {
      return await keychain.read();
    } catch (error) {
      if (AppState.currentState !== 'active') {
        await waitUntilOpened();
        continue;
      }
      const pause = pauses.shift();
      if (pause === undefined) {
        captureException(error);
        return null;
      }
      await new Promise(resolve => setTimeout(resolve, pause));
    }
  }
};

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
