import {
  Asset,
  getPermissionsAsync,
  type PermissionResponse,
  requestPermissionsAsync,
} from 'expo-media-library';
import type { MediaLibrary, SavePermission } from './types';

const WRITE_ONLY = true;

const toPermission = ({
  granted,
  canAskAgain,
  accessPrivileges,
}: PermissionResponse): SavePermission => {
  if (granted) {
    return accessPrivileges === 'limited' ? 'limited' : 'granted';
  }
  return canAskAgain ? 'denied' : 'blocked';
};

export const mediaLibrary: MediaLibrary = {
  getSavePermission: async () => toPermission(await getPermissionsAsync(WRITE_ONLY)),
  requestSavePermission: async () => toPermission(await requestPermissionsAsync(WRITE_ONLY)),
  saveVideo: async ({ uri }) => {
    await Asset.create(uri);
  },
};
