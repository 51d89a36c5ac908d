import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A light tick under the finger: the app did what was asked. */
export const tick = () => {
  // Rejects on a phone without haptics, which is harmless.
  impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
};
