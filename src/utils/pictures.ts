import { IS_IOS } from '@/config/build';

const variant =
  (suffix: string) =>
  (address: string | null | undefined): string =>
    address ? `${address}${suffix}` : '';

// The service keeps each picture once, in three sizes and two formats.
const getJpgImage = variant('.jpg');
const getJpgThumbImage = variant('.thumb.jpg');
const getJpgTinyImage = variant('.tiny.jpg');
const getWebPImage = variant('.webp');
export const getWebPThumbImage = variant('.thumb.webp');
export const getWebPTinyImage = variant('.tiny.webp');

export const getImage = IS_IOS ? getJpgImage : getWebPImage;
export const getThumbImage = IS_IOS ? getJpgThumbImage : getWebPThumbImage;
export const getTinyImage = IS_IOS ? getJpgTinyImage : getWebPTinyImage;

/** Video stills come with their whole address; everything else without its file extension. */
export const getIsWholeAddress = (address: string) => /\.(jpg|webp)/.test(address);
