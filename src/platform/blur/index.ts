/** Blurs what lies under it. The app uses it on iOS only. */
export { BlurView } from 'expo-blur';
