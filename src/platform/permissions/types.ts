/** After "denied" the customer may be asked again; after "blocked" only the phone's settings help. */
export type PermissionStatus = 'granted' | 'limited' | 'denied' | 'blocked' | 'unavailable';

export const granted = 'granted';
/** Only for the pictures, or the contacts, that the customer chose. */
export const limited = 'limited';
export const denied = 'denied';
export const blocked = 'blocked';

export const getIsAllowed = (status: PermissionStatus | null | undefined) =>
  status === granted || status === limited;

/** What the app asks for, by purpose. The phone book asks for its own: see `platform/contacts`. */
export const permissions = {
  photo: 'photo',
  save: 'save',
  camera: 'camera',
  record_audio: 'record_audio',
  notifications: 'notifications',
} as const;

export type Permission = keyof typeof permissions;

export type PermissionService = {
  /** Never asks the customer. */
  check(permission: Permission): Promise<PermissionStatus>;
  /** Asks the customer if the system still lets the app, and answers at once otherwise. */
  request(permission: Permission): Promise<PermissionStatus>;
  /** Leads to where a blocked permission can be given. */
  openSettings(): void;
};
