/** What the platform says about the device and the installed app; unknown texts are empty. */
export type DeviceInfo = {
  bundleId: string;
  version: string;
  buildNumber: string;
  /** Stays the same between runs of the app. */
  deviceId: string;
  brand: string;
  model: string;
  systemVersion: string;
};
