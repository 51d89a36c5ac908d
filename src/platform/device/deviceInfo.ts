/*
 * Gathers the facts about the app and the phone once, while the module loads, with an empty text
 * for what is missing. Android supplies its own id; elsewhere `keptDeviceId` does.
 */
import * as Application from 'expo-application';
import * as Device from 'expo-device';
import { Platform } from 'react-native';
import { keptDeviceId } from './keptDeviceId';
import type { DeviceInfo } from './types';

export const deviceInfo: DeviceInfo = {
  bundleId: Application.applicationId ?? '',
  version: Application.nativeApplicationVersion ?? '',
  buildNumber: Application.nativeBuildVersion ?? '',
  deviceId: Platform.OS === 'android' ? Application.getAndroidId() : keptDeviceId(),
  brand: Device.brand ?? '',
  model: Device.modelName ?? '',
  systemVersion: Device.osVersion ?? '',
};
