type InstallOutcome =
  | { kind: 'nothingNew' }
  /** It runs from the next start on; a mandatory one should not wait for that. */
  | { kind: 'installed'; isMandatory: boolean };

/** Over-the-air updates of the JavaScript bundle. */
export type OverTheAir = {
  /** Names the update that runs. None while the app runs as it was built. */
  label: string | undefined;
  getIsAvailable(): Promise<boolean>;
  install(): Promise<InstallOutcome>;
  /** Starts the app again, with the installed update. */
  restart(): Promise<void>;
};

/** What the store offers. */
export type StoreEntry = { latestVersion?: string; storeUrl?: string };
