import { Asset, getPermissionsAsync, requestPermissionsAsync } from 'expo-media-library';
import { toPermissionStatus } from '../permissions/toPermissionStatus';
import type { MediaLibrary } from './types';

const WRITE_ONLY = true;

export const mediaLibrary: MediaLibrary = {
  getSavePermission: async () => toPermissionStatus(await getPermissionsAsync(WRITE_ONLY)),
  requestSavePermission: async () => toPermissionStatus(await requestPermissionsAsync(WRITE_ONLY)),
  saveVideo: async ({ uri }) => {
    await Asset.create(uri);
  },
};
