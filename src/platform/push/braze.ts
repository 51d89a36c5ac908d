import { Config, IS_IOS } from '@/config/build';

type Braze = typeof import('@braze/react-native-sdk');

let braze: Braze | undefined;

/** Started at its first use. A build without an account at Braze never loads it. */
export const getBraze = () => {
  const key = IS_IOS ? Config.BRAZE_IOS_KEY : Config.BRAZE_ANDROID_KEY;
  if (!braze && key && Config.BRAZE_ENDPOINT) {
    const sdk: { default: Braze } = require('@braze/react-native-sdk');
    braze = sdk.default;
    braze.initialize(key, Config.BRAZE_ENDPOINT);
  }
  return braze;
};
