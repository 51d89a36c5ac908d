import { ImpactFeedbackStyle, impactAsync } from 'expo-haptics';

/** A light tick under the finger: the app did what was asked. */
export const tick = () => {
  // A phone without the motor refuses, which nobody needs to know.
  impactAsync(ImpactFeedbackStyle.Light).catch(() => {});
};
