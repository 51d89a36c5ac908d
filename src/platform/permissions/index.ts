import { Linking } from 'react-native';
import { captureException } from '../errorReporting/report';
import { type ExpoPermission, toPermissionStatus } from './toPermissionStatus';
import type { Permission, PermissionService } from './types';

// Each library is loaded when its permission is first looked at.
const camera = (): typeof import('expo-camera') => require('expo-camera');
const library = (): typeof import('expo-media-library') => require('expo-media-library');
// Importing `expo-notifications` itself would also start its registration for push.
const notifications = (): typeof import('expo-notifications/build/NotificationPermissions') =>
  require('expo-notifications/build/NotificationPermissions');

const WRITE_ONLY = true;
/** From Android 13 on, these stand in for the permission to read the storage. */
const READ_MEDIA: ('photo' | 'video')[] = ['photo', 'video'];

const CALLS: Record<Permission, Record<'check' | 'request', () => Promise<ExpoPermission>>> = {
  photo: {
    check: () => library().getPermissionsAsync(!WRITE_ONLY, READ_MEDIA),
    request: () => library().requestPermissionsAsync(!WRITE_ONLY, READ_MEDIA),
  },
  save: {
    check: () => library().getPermissionsAsync(WRITE_ONLY),
    request: () => library().requestPermissionsAsync(WRITE_ONLY),
  },
  camera: {
    check: () => camera().Camera.getCameraPermissionsAsync(),
    request: () => camera().Camera.requestCameraPermissionsAsync(),
  },
  record_audio: {
    check: () => camera().Camera.getMicrophonePermissionsAsync(),
    request: () => camera().Camera.requestMicrophonePermissionsAsync(),
  },
  notifications: {
    check: () => notifications().getPermissionsAsync(),
    request: () => notifications().requestPermissionsAsync(),
  },
};

export const permissionService: PermissionService = {
  check: async permission => toPermissionStatus(await CALLS[permission].check()),
  request: async permission => toPermissionStatus(await CALLS[permission].request()),
  openSettings: () => void Linking.openSettings().catch(captureException),
};
