import { Config, IS_IOS } from '@/config/build';
import { BUNDLE_ID } from '../device';
import { openURL } from '../links/openURL';

export const openStorePage = () =>
  openURL(
    IS_IOS
      ? `https://apps.apple.com/app/id${Config.IOS_APP_ID}?action=write-review`
      : `https://play.google.com/store/apps/details?id=${BUNDLE_ID}`,
  );
