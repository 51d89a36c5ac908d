import { IS_ANDROID } from '@/config/build';
import { deviceInfo } from './deviceInfo';

export const BUILD_NUMBER = deviceInfo.buildNumber;
export const BUNDLE_ID = deviceInfo.bundleId;
export const VERSION = deviceInfo.version;
export const DEVICE_ID = deviceInfo.deviceId;
export const SYSTEM_VERSION = deviceInfo.systemVersion;

/**
 * A crawler that poses as a phone. It gets plain pictures and no video: it cannot run the players.
 */
export const isBrokenGoogleBot =
  IS_ANDROID && deviceInfo.brand === 'google' && deviceInfo.systemVersion.includes('6.0.1');

export const IS_EMULATOR = deviceInfo.model.includes('Android SDK');
