/*
 * Fills the same record in a browser, from `app.json`, a stored random id and the user agent.
 */
import app from '@/config/app.json';
import { browserId } from './browserId';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  bundleId: app.id,
  version: app.version,
  buildNumber: String(app.build),
  deviceId: browserId('deviceId'),
  brand: '',
  model: '',
  systemVersion: navigator.userAgent.match(/Android ([\d.]+)/)?.[1] ?? '',
};
