import { uuid } from 'expo-modules-core';
import * as SecureStore from 'expo-secure-store';

const KEY = 'deviceId';

/**
 * iOS tells its own id only asynchronously, and the first request needs one. So this is a random
 * id in the keychain, which also outlives a new installation of the app.
 */
export function keptDeviceId(): string {
  const options = { keychainAccessible: SecureStore.AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY };
  try {
    const kept = SecureStore.getItem(KEY, options);
    if (kept) {
      return kept;
    }
    const id = uuid.v4();
    SecureStore.setItem(KEY, id, options);
    return id;
  } catch {
    // The keychain is closed until the phone was unlocked once after it started.
    return uuid.v4();
  }
}
