import { requireOptionalNativeModule } from 'expo-modules-core';

/** Our own, in modules/app-utils. Only iOS has it. */
type AppUtils = { setAnimationsEnabled(isEnabled: boolean): void };

/** Switches UIKit's view animations. The setting outlives a restart of the app's script. */
export const setAnimationsEnabled = (isEnabled: boolean) =>
  requireOptionalNativeModule<AppUtils>('AppUtils')?.setAnimationsEnabled(isEnabled);
