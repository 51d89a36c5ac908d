export type SavePermission =
  | 'granted'
  /** Only for the pictures that the customer chose, which is enough to add one. */
  | 'limited'
  /** The customer can still be asked. */
  | 'denied'
  /** Only the phone's settings can change it. */
  | 'blocked';

/** The phone's gallery, as far as the app adds to it. */
export type MediaLibrary = {
  getSavePermission(): Promise<SavePermission>;
  requestSavePermission(): Promise<SavePermission>;
  saveVideo(file: { uri: string; name: string }): Promise<void>;
};
