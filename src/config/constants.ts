import { IS_TESTING } from './build';
import { screenWidth } from './screen';

/** Opacity of a touchable while it is pressed. */
export const activeOpacity = 0.7;
/** Opacity of a pressed touchable that is disabled or must not fade. */
export const disabledOpacity = 1;

export const getHitSlop = (size: number) => ({
  top: size,
  bottom: size,
  left: size,
  right: size,
});
/** Touch area added around small controls. */
export const hitSlop = getHitSlop(15);

/** Touch modes of views that let touches through to what lies below. */
export const pointerEvents = { auto: 'auto', boxNone: 'box-none' } as const;

/** Milliseconds without a tap after which a debounced control answers again. */
export const DEBOUNCE_TIME = IS_TESTING ? 0 : 1000;

/** Milliseconds after which the server lists an order that it has taken. */
export const ORDER_LISTING_TIME = 15_000;

export const NUMBER_OF_POST_COLUMNS = 2;
export const FETCH_POSTS_LIMIT = 20;

/** Pixels; larger pictures are made smaller before they are sent. */
export const MAX_IMAGE_WIDTH = 1920;
export const IMAGE_QUALITY = 0.8;

export const breakpoints = { small: screenWidth <= 360 };

/** Points between the keyboard and the focused field on iOS. */
export const DEFAULT_KEYBOARD_OFFSET = 10;

export const appVersionHeaderName = 'App-Version';
export const codePushVersionHeaderName = 'CodePush-Version';
export const appPlatformName = 'App-Platform';
