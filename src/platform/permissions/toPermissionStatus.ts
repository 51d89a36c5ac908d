import type { PermissionStatus } from './types';

export type ExpoPermission = { granted: boolean; canAskAgain: boolean; accessPrivileges?: string };

/** What an Expo package says of a permission, in the app's words. */
export const toPermissionStatus = ({
  granted,
  canAskAgain,
  accessPrivileges,
}: ExpoPermission): Exclude<PermissionStatus, 'unavailable'> => {
  if (granted) {
    return accessPrivileges === 'limited' ? 'limited' : 'granted';
  }
  return canAskAgain ? 'denied' : 'blocked';
};
