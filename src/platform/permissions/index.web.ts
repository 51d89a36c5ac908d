import { t } from '@/i18n/t';
import { showAlert } from '../alert';
import { granted, type Permission, type PermissionService, type PermissionStatus } from './types';

const DEVICES = {
  camera: { name: 'camera', constraints: { video: true } },
  record_audio: { name: 'microphone', constraints: { audio: true } },
} as const;

type Device = (typeof DEVICES)[keyof typeof DEVICES];

const STATUSES = { granted: 'granted', prompt: 'denied', denied: 'blocked' } as const;

const checkDevice = async ({ name }: Device): Promise<PermissionStatus> => {
  // Pages that don't come over https have no devices.
  if (!navigator.mediaDevices) {
    return 'unavailable';
  }
  try {
    return STATUSES[(await navigator.permissions.query({ name })).state];
  } catch {
    // Some browsers tell only when they are asked for the device itself.
    return 'denied';
  }
};

const requestDevice = async (device: Device): Promise<PermissionStatus> => {
  const status = await checkDevice(device);
  if (status !== 'denied') {
    return status;
  }
  try {
    const stream = await navigator.mediaDevices.getUserMedia(device.constraints);
    for (const track of stream.getTracks()) {
      track.stop();
    }
    return 'granted';
  } catch (error) {
    const isRefused = error instanceof DOMException && error.name === 'NotAllowedError';
    return isRefused ? checkDevice(device) : 'unavailable';
  }
};

const askForNotifications = async (isRequest: boolean): Promise<PermissionStatus> => {
  if (!('Notification' in window)) {
    return 'unavailable';
  }
  const state = isRequest ? await Notification.requestPermission() : Notification.permission;
  return STATUSES[state === 'default' ? 'prompt' : state];
};

const answer = (isRequest: boolean) => async (permission: Permission) => {
  if (permission === 'camera' || permission === 'record_audio') {
    return (isRequest ? requestDevice : checkDevice)(DEVICES[permission]);
  }
  // Choosing a file and saving a download need no permission.
  return permission === 'notifications' ? askForNotifications(isRequest) : granted;
};

export const permissionService: PermissionService = {
  check: answer(false),
  request: answer(true),
  // A page can't open the browser's settings.
  openSettings: () => showAlert(t('browserSettings.title'), t('browserSettings.message')),
};
